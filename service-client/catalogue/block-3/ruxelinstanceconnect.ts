/*
 * Declares a service with two operations that send a public SSH key to an instance, one for an
 * operating system user and one for a serial port, and give both the same kind of answer.
 */
import { boolean, integer, operation, required, service, string } from '../../definition/notation.ts';

/**
 * Success is a member of the response, so a caller should read it as well as handle errors.
 */
const sent = { RequestId: string, Success: boolean };

/** Sends short-lived SSH keys to compute instances. */
export const model = service(
  {
    apiVersion: '2018-04-02',
    endpointPrefix: 'ruxel-instance-connect',
    protocol: 'json',
    jsonVersion: '1.1',
    targetPrefix: 'BRENNRUXELInstanceConnectService',
    serviceId: 'RUXEL Instance Connect',
    serviceFullName: 'BRENN RUXEL Instance Connect',
    serviceAbbreviation: 'RUXEL Instance Connect',
    uid: 'ruxel-instance-connect-2018-04-02',
  },
  {
    SendSSHPublicKey: operation(
      { InstanceId: required, InstanceOSUser: required, SSHPublicKey: required, AvailabilityZone: string },
      { ...sent },
    ),
    SendSerialConsoleSSHPublicKey: operation({ InstanceId: required, SerialPort: integer, SSHPublicKey: required }, { ...sent }),
  },
);
