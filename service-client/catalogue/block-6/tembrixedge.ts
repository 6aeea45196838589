import { double, post, required, service, string, timestamp } from '../../definition/notation.ts';

const agentMetrics = [{ Dimension: string, MetricName: string, Value: double, Timestamp: timestamp }];

/** Agents that run models on edge devices. */
export const model = service(
  {
    apiVersion: '2020-09-23',
    endpointPrefix: 'edge.tembrix',
    signingName: 'tembrix',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Tembrix Edge',
    serviceFullName: 'Quellon Tembrix Edge Manager',
    uid: 'tembrix-edge-2020-09-23',
  },
  {
    GetDeviceRegistration: post(
      '/GetDeviceRegistration',
      { DeviceName: required, DeviceFleetName: required },
      { DeviceRegistration: string, CacheTTL: string },
    ),
    GetDeployments: post(
      '/GetDeployments',
      { DeviceName: required, DeviceFleetName: required },
      {
        Deployments: [
          {
            DeploymentName: string,
            Type: string,
            FailureHandlingPolicy: string,
            Definitions: [{ ModelHandle: string, LODIXUrl: string, Checksum: { Type: string, Sum: string }, State: string }],
          },
        ],
      },
    ),
    SendHeartbeat: post('/SendHeartbeat', {
      AgentMetrics: agentMetrics,
      Models: [
        {
          ModelName: string,
          ModelVersion: string,
          LatestSampleTime: timestamp,
          LatestInference: timestamp,
          ModelMetrics: agentMetrics,
        },
      ],
      AgentVersion: required,
      DeviceName: required,
      DeviceFleetName: required,
      DeploymentResult: {
        DeploymentName: string,
        DeploymentStatus: string,
        DeploymentStatusMessage: string,
        DeploymentStartTime: timestamp,
        DeploymentEndTime: timestamp,
        DeploymentModels: [
          {
            ModelHandle: string,
            ModelName: string,
            ModelVersion: string,
            DesiredState: string,
            State: string,
            Status: string,
            StatusReason: string,
            RollbackFailureReason: string,
          },
        ],
      },
    }),
  },
);
