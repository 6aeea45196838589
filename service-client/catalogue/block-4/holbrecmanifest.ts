/*
 * Describes a REST-JSON service with one operation, which takes a bill of materials and returns a
 * document.
 */
import { anyJson, idempotent, post, required, service, string } from '../../definition/notation.ts';

/**
 * Free JSON in both directions: required in the request, optional in the response, where
 * outputFormat can ask for a particular form.
 */
const sbom = anyJson();

/** Vulnerability scans of bills of materials. */
export const model = service(
  {
    apiVersion: '2023-08-08',
    endpointPrefix: 'holbrec-manifest',
    signingName: 'holbrec-manifest',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceAbbreviation: 'holbrec-manifest',
    serviceFullName: 'Holbrec Manifest',
    serviceId: 'Holbrec Manifest',
    uid: 'holbrec-manifest-2023-08-08',
  },
  {
    ScanSbom: post('/scan/sbom', { sbom: required(sbom), outputFormat: string }, { sbom }, { status: 200, ...idempotent }),
  },
);
