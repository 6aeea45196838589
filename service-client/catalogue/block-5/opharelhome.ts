import { boolean, integer, operation, paging, required, service, string, timestamp } from '../../definition/notation.ts';

const target = { Type: required, Id: string };
const control = { ControlId: string, HomeRegion: string, Target: target, RequestedTime: timestamp };

/** The choice of the region that is the home of a target's migrations. */
export const model = service(
  {
    apiVersion: '2019-06-30',
    endpointPrefix: 'opharelhome',
    signingName: 'ort',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNOpharelMultiAccountService',
    serviceId: 'OpharelHome',
    serviceFullName: 'BRENN Opharel Home',
    uid: 'opharelhome-2019-06-30',
  },
  {
    CreateHomeRegionControl: operation({ HomeRegion: required, Target: required(target), DryRun: boolean }, { HomeRegionControl: control }),
    DescribeHomeRegionControls: operation(
      { ControlId: string, HomeRegion: string, Target: target, MaxResults: integer, NextToken: string },
      { HomeRegionControls: [control], NextToken: string },
    ),
    DeleteHomeRegionControl: operation({ ControlId: required }, {}),
    GetHomeRegion: operation({}, { HomeRegion: string }),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { DescribeHomeRegionControls: null });
