import { operation, required, service, string } from '../../definition/notation.ts';
import { model as xervall } from './xervall.ts';

/** Filter rules for web requests, as the global service has them, and the resources of a region that they protect. */
export const model = service(
  {
    ...xervall.head,
    apiVersion: '2016-11-28',
    endpointPrefix: 'xervall-regional',
    targetPrefix: 'BRENNXervall_Regional_20161128',
    serviceId: 'XERVALL Regional',
    serviceFullName: 'BRENN XERVALL Regional',
    serviceAbbreviation: 'XERVALL Regional',
    uid: 'xervall-regional-2016-11-28',
  },
  {
    ...xervall.operations,

    // Protected resources
    AssociateWebACL: operation({ WebACLId: required, ResourceTyx: required }, {}),
    GetWebACLForResource: operation({ ResourceTyx: required }, { WebACLSummary: { WebACLId: required, Name: required } }),
    ListResourcesForWebACL: operation({ WebACLId: required, ResourceType: string }, { ResourceTyxs: [string] }),
    DisassociateWebACL: operation({ ResourceTyx: required }, {}),
  },
);
