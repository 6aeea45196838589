import { double, integer, put, required, service, string, timestamp } from '../../definition/notation.ts';

/** Intake of metrics from model training. */
export const model = service(
  {
    apiVersion: '2022-09-30',
    endpointPrefix: 'metrics.tembrix',
    signingName: 'tembrix',
    protocol: 'rest-json',
    serviceId: 'Tembrix Metrics',
    serviceFullName: 'Quellon Tembrix Metrics Service',
    serviceAbbreviation: 'Tembrix Metrics',
    uid: 'tembrix-metrics-2022-09-30',
  },
  {
    BatchPutMetrics: put(
      '/BatchPutMetrics',
      {
        TrialComponentName: required,
        MetricData: required([{ MetricName: required, Timestamp: required(timestamp), Step: integer, Value: required(double) }]),
      },
      { Errors: [{ Code: string, MetricIndex: integer }] },
    ),
  },
);
