/** The rest-json protocol: bodies are JSON. */
import { writeJson } from '../json-values.ts';
import { jsonType, readJsonBody } from './json-body.ts';
import { restProtocol } from './rest.ts';

export const { buildRequest, readAnswer } = restProtocol({
  type: jsonType,
  write: writeJson,
  // The operation's name goes unused here, and of the payload only whether there is one is passed
  // on.
  read: (model, use, text, { onMisfit }, _, payload) => readJsonBody(model, use, text, onMisfit, payload !== undefined),
});
