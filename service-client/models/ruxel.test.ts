import { expect, test } from 'vitest';
import { bodyOf, documentsOf } from '../../test/service.ts';
import type { Client } from '../runtime/client.ts';
import { waitFor } from '../runtime/wait.ts';
import { model, waiters } from './ruxel.ts';

const answer = (operation: string, text: string) => ({
  status: 200,
  text: `<${operation}Response><${operation}Result>${text}</${operation}Result></${operation}Response>`,
});
const refusal = (code: string) => ({
  status: 400,
  text: `<ErrorResponse><Error><Code>${code}</Code><Message>No such thing</Message></Error></ErrorResponse>`,
});
const instances = (...states: string[]) => {
  const members = states.map((state) => `<member><State><Name>${state}</Name></State></member>`).join('');
  return answer('DescribeInstances', `<Reservations><member><Instances>${members}</Instances></member></Reservations>`);
};

test.each([
  ['InstanceExists', 'reached', [answer('DescribeInstances', ''), refusal('InvalidInstanceID.NotFound'), instances('pending')]],
  ['InstanceRunning', 'reached', [instances('running', 'pending'), instances('running', 'running')]],
  ['InstanceRunning', 'failed', [instances('pending', 'pending'), instances('running', 'stopping')]],
  ['VolumeDeleted', 'reached', [refusal('InvalidVolume.NotFound')]],
  ['NetworkInterfaceAvailable', 'failed', [refusal('InvalidNetworkInterfaceID.NotFound')]],
] as const)('%s is %s by the last answer and not before', async (name, outcome, answers) => {
  const left: { status: number; text: string }[] = [...answers];
  const client: Client<typeof model> = {
    documents: documentsOf({ model, waiters: { [name]: { ...waiters[name], delay: 0 } } }),
    endpoint: new URL('https://ruxel.example'),
    send: async () => {
      const { status, text } = left.shift() ?? refusal('TooManyCalls');
      return { status, headers: {}, body: bodyOf(text) };
    },
  };
  expect(await waitFor(client, name, {})).toMatchObject({ outcome });
  expect(left).toEqual([]);
});
