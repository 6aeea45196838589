/*
 * Three POST operations call a model behind an endpoint, with EndpointName as a path label and
 * most other request members in headers. InvokeEndpoint sends its content as the request payload
 * and gets the answer back as the response payload. InvokeEndpointAsync has no Body: it requires
 * InputLocation, replies with status 202 and names output and failure locations instead of a
 * result. InvokeEndpointWithResponseStream sends a payload too, but its response Body is a stream
 * of parts and error events. The same member can use different headers: ContentType is
 * Content-Type in an InvokeEndpoint request and X-Qeln-Tembrix-Content-Type in an async one.
 */
import {
  blob,
  errorEvent,
  event,
  eventBytes,
  eventStream,
  header,
  integer,
  label,
  payload,
  post,
  required,
  secret,
  service,
  string,
} from '../../definition/notation.ts';

/**
 * Serves both request bodies and the InvokeEndpoint response. Only the secret mark is shared;
 * required and payload are added at each use. The streamed PayloadPart builds its own secret(blob)
 * inside eventBytes, so a change here does not reach it.
 */
const content = secret(blob);
/**
 * Binds one secret header for requests and responses alike. It is used in five places, because the
 * InvokeEndpointAsync response does not carry it.
 */
const customAttributes = header('X-Qeln-Tembrix-Custom-Attributes', secret(string));

/** Calls of hosted machine-learning models. */
export const model = service(
  {
    apiVersion: '2017-05-13',
    endpointPrefix: 'runtime.tembrix',
    signingName: 'tembrix',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Tembrix Runtime',
    serviceFullName: 'Quellon Tembrix Runtime',
    uid: 'runtime.tembrix-2017-05-13',
  },
  {
    InvokeEndpoint: post(
      '/endpoints/{EndpointName}/invocations',
      {
        EndpointName: label,
        Body: payload(required(content)),
        ContentType: header('Content-Type'),
        Accept: header,
        CustomAttributes: customAttributes,
        TargetModel: header('X-Qeln-Tembrix-Target-Model'),
        TargetVariant: header('X-Qeln-Tembrix-Target-Variant'),
        TargetContainerHostname: header('X-Qeln-Tembrix-Target-Container-Hostname'),
        InferenceId: header('X-Qeln-Tembrix-Inference-Id'),
        EnableExplanations: header('X-Qeln-Tembrix-Enable-Explanations'),
        InferenceComponentName: header('X-Qeln-Tembrix-Inference-Component'),
      },
      {
        Body: payload(required(content)),
        ContentType: header('Content-Type'),
        InvokedProductionVariant: header('x-Qeln-Invoked-Production-Variant'),
        CustomAttributes: customAttributes,
      },
    ),
    InvokeEndpointAsync: post(
      '/endpoints/{EndpointName}/async-invocations',
      {
        EndpointName: label,
        ContentType: header('X-Qeln-Tembrix-Content-Type'),
        Accept: header('X-Qeln-Tembrix-Accept'),
        CustomAttributes: customAttributes,
        InferenceId: header('X-Qeln-Tembrix-Inference-Id'),
        InputLocation: required(header('X-Qeln-Tembrix-InputLocation')),
        RequestTTLSeconds: header('X-Qeln-Tembrix-RequestTTLSeconds', integer),
        InvocationTimeoutSeconds: header('X-Qeln-Tembrix-InvocationTimeoutSeconds', integer),
      },
      {
        InferenceId: string,
        OutputLocation: header('X-Qeln-Tembrix-OutputLocation'),
        FailureLocation: header('X-Qeln-Tembrix-FailureLocation'),
      },
      { status: 202 },
    ),
    InvokeEndpointWithResponseStream: post(
      '/endpoints/{EndpointName}/invocations-response-stream',
      {
        EndpointName: label,
        Body: payload(required(content)),
        ContentType: header('Content-Type'),
        Accept: header('X-Qeln-Tembrix-Accept'),
        CustomAttributes: customAttributes,
        TargetVariant: header('X-Qeln-Tembrix-Target-Variant'),
        TargetContainerHostname: header('X-Qeln-Tembrix-Target-Container-Hostname'),
        InferenceId: header('X-Qeln-Tembrix-Inference-Id'),
        InferenceComponentName: header('X-Qeln-Tembrix-Inference-Component'),
      },
      {
        Body: payload(
          required(
            eventStream({
              PayloadPart: event({ Bytes: eventBytes(secret(blob)) }),
              ModelStreamError: errorEvent({ Message: string, ErrorCode: string }, { synthetic: true }),
              InternalStreamFailure: errorEvent({ Message: string }, { fault: true, synthetic: true }),
            }),
          ),
        ),
        ContentType: header('X-Qeln-Tembrix-Content-Type'),
        InvokedProductionVariant: header('x-Qeln-Invoked-Production-Variant'),
        CustomAttributes: customAttributes,
      },
    ),
  },
);
