/*
 * Checks both directions of a vocabulary: `understand` turns a device's words into the
 * application's, and `say` picks the device's words by what the same vocabulary has understood
 * before. Each case creates its own, because what was heard stays in it.
 */
import { expect, test } from 'vitest';
import { createVocabulary } from './words.ts';

const port = (IpAddressAssignment: string) => ({ PhysicalNetworkInterfaces: [{ IpAddressAssignment, MtuSize: 1500 }] });

// The place decides, not the word alone: "running" is ACTIVE for DescribeService but ENABLED for
// DescribeLogsExport, and `UnlockStatus.State` has no list, so its word stays.
test.each([
  ['DescribeService', { Status: { State: 'Running ' } }, { Status: { State: 'ACTIVE' } }],
  ['DescribeService', { Status: { State: 'DEGRADED' } }, { Status: { State: 'DEGRADED' } }],
  ['DescribeLogsExport', { Status: { State: 'running' } }, { Status: { State: 'ENABLED' } }],
  ['ListAlerts', { Alerts: [{ State: 'ACTIVE', Level: 'critical' }] }, { Alerts: [{ State: 'ACTIVE', Level: 'CRITICAL' }] }],
  ['DescribeDevice', { UnlockStatus: { State: 'ACTIVE' } }, { UnlockStatus: { State: 'ACTIVE' } }],
  [
    'DescribeInstances',
    { Reservations: [{ Instances: [{ State: { Name: 'Running' } }] }] },
    { Reservations: [{ Instances: [{ State: { Name: 'running' } }] }] },
  ],
  [
    'DescribeInstances',
    { Reservations: [{ Instances: [{ State: { Name: 'shutting-down' } }] }] },
    { Reservations: [{ Instances: [{ State: { Name: 'shutting-down' } }] }] },
  ],
  ['DescribeDevice', { ClusterAssociation: { State: 'NotAssociated' } }, { ClusterAssociation: { State: 'NOT_ASSOCIATED' } }],
  ['DescribeDevice', { deviceState: 'Unlocked' }, { deviceState: 'UNLOCKED' }],
  ['ListTasks', { tasks: [{ state: 'Cancelled' }] }, { tasks: [{ state: 'CANCELED' }] }],
  ['ListExecutions', { executions: [{ state: 'Completed' }] }, { executions: [{ state: 'SUCCEEDED' }] }],
])('%s with %j is understood as %j', (operation, answer, expected) => {
  expect(createVocabulary().understand(operation, answer)).toEqual(expected);
});

// AUTOMATIC is heard as DHCP; its pair gives MANUAL, which is listed under STATIC, so MANUAL is
// said. A word heard for STATIC itself goes before any pair and is repeated exactly, even with its
// space. HUMMING is in no list and teaches nothing.
test.each([
  [[], 'STATIC'],
  [['AUTOMATIC'], 'MANUAL'],
  [['Dynamic'], 'Static'],
  [['dhcp'], 'static'],
  [['AUTOMATIC', 'fixed '], 'fixed '],
  [['AUTOMATIC', 'MANUAL', 'STATIC'], 'STATIC'],
  [['HUMMING'], 'STATIC'],
])('a device that has said %j is told %s', (said, expected) => {
  const vocabulary = createVocabulary();
  for (const word of said) vocabulary.understand('DescribeDevice', port(word));
  const input = { PhysicalNetworkInterfaceId: 'port-1', IpAddressAssignment: 'STATIC' };
  expect(vocabulary.say('CreateVirtualNetworkInterface', input)).toEqual({ ...input, IpAddressAssignment: expected });
});

test('a device that calls its channels otherwise is understood, and told of them in its way', () => {
  const vocabulary = createVocabulary();
  const answer = { Alerts: [{ Subscription: { State: 'SUBSCRIBED', Channels: ['Email', 'Pager'] } }] };
  const understood = { Alerts: [{ Subscription: { State: 'SUBSCRIBED', Channels: ['email', 'Pager'] } }] };
  expect(vocabulary.understand('ListAlerts', answer)).toEqual(understood);
  // "Email" was heard, "Pager" is in no list, and "Display" comes from the pair of EMAIL, in the
  // case of "Email". This works across operations because both places share one `channels` object,
  // the key of what was said.
  const said = vocabulary.say('SetAlertSubscription', { Channels: ['email', 'Pager', 'display'] });
  expect(said).toEqual({ Channels: ['Email', 'Pager', 'Display'] });
});
