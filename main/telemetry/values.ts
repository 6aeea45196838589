/** The service's name, and its name in signatures. */
export const serviceName = 'OndriTelemetryTovask';
export const signingName = 'ondritelemetrytovask';

/** The words of the telemetry service: what stands on the right goes on the wire. */
export const BRENNProduct = { BRENN_TESSARY: 'BRENN Tessary' } as const;

export const Module = { VELTRANE: 'Veltrane', VIRRA: 'Virra', VANTRO: 'Vantro' } as const;

export const Type = { ERROR: 'error', INFO: 'info', WARN: 'warn' } as const;

export const Unit = {
  BYTES: 'Bytes',
  COUNT: 'Count',
  MILLISECONDS: 'Milliseconds',
  NONE: 'None',
  PERCENT: 'Percent',
  SECONDS: 'Seconds',
} as const;

export const MetricName = {
  VELTRANE_CLIENTSIDEERROR: 'Veltrane-ClientSideError',
  VELTRANE_CPSTATUS1XX: 'Veltrane-CPStatus1xx',
  VELTRANE_CPSTATUS2XX: 'Veltrane-CPStatus2xx',
  VELTRANE_CPSTATUS3XX: 'Veltrane-CPStatus3xx',
  VELTRANE_CPSTATUS4XX: 'Veltrane-CPStatus4xx',
  VELTRANE_CPSTATUS5XX: 'Veltrane-CPStatus5xx',
  VELTRANE_CPSTATUSUNKNOWN: 'Veltrane-CPStatusUnknown',
  VELTRANE_DPSTATUS1XX: 'Veltrane-DPStatus1xx',
  VELTRANE_DPSTATUS2XX: 'Veltrane-DPStatus2xx',
  VELTRANE_DPSTATUS3XX: 'Veltrane-DPStatus3xx',
  VELTRANE_DPSTATUS4XX: 'Veltrane-DPStatus4xx',
  VELTRANE_DPSTATUS5XX: 'Veltrane-DPStatus5xx',
  VELTRANE_DPSTATUSUNKNOWN: 'Veltrane-DPStatusUnknown',
  VELTRANE_KORRINEDGEAPISTATUS2XX: 'Veltrane-KorrinEdgeAPIStatus2xx',
  VELTRANE_KORRINEDGEAPISTATUSERROR: 'Veltrane-KorrinEdgeAPIStatusError',
  INTEGRATION_TEST: 'IntegrationTest',
  VIRRA_RUNTIME: 'Virra-RunTime',
  VIRRA_STARTTIME: 'Virra-StartTime',
  VANTRO_RUNTIME: 'Vantro-RunTime',
  VANTRO_STARTTIME: 'Vantro-StartTime',
} as const;

export type BRENNProduct = (typeof BRENNProduct)[keyof typeof BRENNProduct];
export type Module = (typeof Module)[keyof typeof Module];
export type Type = (typeof Type)[keyof typeof Type];
export type Unit = (typeof Unit)[keyof typeof Unit];
export type MetricName = (typeof MetricName)[keyof typeof MetricName];
