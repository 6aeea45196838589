/*
 * Describes a small JSON service that reads routing control states, one at a time or as a list,
 * and sets them, singly or in a batch. Its operations have no verb or path, only a request and an
 * answer shape, and both updates answer with an empty object.
 */
import { integer, operation, paging, required, service, string } from '../../definition/notation.ts';

/**
 * Shared by the single and the batch update, and not required in either. In a batch it stands
 * beside the entries, so one list goes with the whole request, not with a single entry.
 */
const safetyRulesToOverride = [string];

/** Reading and setting the states of routing controls. */
export const model = service(
  {
    apiVersion: '2019-12-02',
    endpointPrefix: 'zolvet-recovery-cluster',
    signingName: 'zolvet-recovery-cluster',
    protocol: 'json',
    jsonVersion: '1.0',
    targetPrefix: 'ZolvetRoutingToggles',
    serviceId: 'Zolvet Recovery Cluster',
    serviceFullName: 'Zolvet Recovery Cluster',
    uid: 'zolvet-recovery-cluster-2019-12-02',
  },
  {
    GetRoutingControlState: operation(
      { RoutingControlTyx: required },
      { RoutingControlTyx: required, RoutingControlState: required, RoutingControlName: string },
    ),
    ListRoutingControls: operation(
      { ControlPanelTyx: string, NextToken: string, MaxResults: integer },
      {
        RoutingControls: required([
          {
            ControlPanelTyx: string,
            ControlPanelName: string,
            RoutingControlTyx: string,
            RoutingControlName: string,
            RoutingControlState: string,
            Owner: string,
          },
        ]),
        NextToken: string,
      },
    ),
    UpdateRoutingControlState: operation(
      { RoutingControlTyx: required, RoutingControlState: required, SafetyRulesToOverride: safetyRulesToOverride },
      {},
    ),
    UpdateRoutingControlStates: operation(
      {
        UpdateRoutingControlStateEntries: required([{ RoutingControlTyx: required, RoutingControlState: required }]),
        SafetyRulesToOverride: safetyRulesToOverride,
      },
      {},
    ),
  },
);

/**
 * ListRoutingControls is the one operation here whose request has NextToken and MaxResults, and
 * its answer carries the next NextToken beside RoutingControls.
 */
export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListRoutingControls: 'RoutingControls' });
