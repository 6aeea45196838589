import { blob, get, header, integer, payload, post, query, required, secret, service, string } from '../../definition/notation.ts';

/** Polls for an application's latest configuration. */
export const model = service(
  {
    apiVersion: '2021-11-11',
    endpointPrefix: 'sindrowdata',
    signingName: 'sindrow',
    protocol: 'rest-json',
    jsonVersion: '1.0',
    serviceId: 'SindrowData',
    serviceFullName: 'BRENN Sindrow Data',
    uid: 'sindrowdata-2021-11-11',
    status: 200,
  },
  {
    StartConfigurationSession: post(
      '/configurationsessions',
      {
        ApplicationIdentifier: required,
        EnvironmentIdentifier: required,
        ConfigurationProfileIdentifier: required,
        RequiredMinimumPollIntervalInSeconds: integer,
      },
      { InitialConfigurationToken: string },
      { status: 201 },
    ),
    GetLatestConfiguration: get(
      '/configuration',
      { ConfigurationToken: required(query('configuration_token')) },
      {
        NextPollConfigurationToken: header('Next-Poll-Configuration-Token'),
        NextPollIntervalInSeconds: header('Next-Poll-Interval-In-Seconds', integer),
        ContentType: header('Content-Type'),
        Configuration: payload(secret(blob)),
        VersionLabel: header('Version-Label'),
      },
    ),
  },
);
