/**
 * The rest-xml protocol: bodies are XML. A payload is the element of its name. Else the root of a request has the name and the
 * namespace that the document gives it, and the root of an answer the name of the operation and "Response".
 */
import { type ModelDocument, resolve, type ShapeNode } from '../documents.ts';
import { XmlText } from '../xml-text.ts';
import { readXml, writeXmlMembers } from '../xml-values.ts';
import { restProtocol } from './rest.ts';
import { parseRoot } from './xml-body.ts';

const rootName = (model: ModelDocument, use: ShapeNode | undefined, usual: string) => resolve(model, use).locationName ?? usual;

export const { buildRequest, readAnswer } = restProtocol({
  type: () => 'application/xml',
  write(model, use, value, operation, payload) {
    const shape = resolve(model, use);
    const name = rootName(model, use, payload ?? `${operation}Request`);
    const namespace = shape.xmlNamespace ? ` xmlns="${new XmlText(shape.xmlNamespace.uri)}"` : '';
    return `<${name}${namespace}>${writeXmlMembers(model, shape, value)}</${name}>`;
  },
  read(model, use, text, rules, operation, payload) {
    const isBodiless = Object.values(resolve(model, use).members ?? {}).every(({ location }) => location);
    if (text === '' && isBodiless) return {};
    const root = parseRoot(text, rootName(model, use, payload ?? `${operation}Response`));
    return readXml(model, use ?? { type: 'structure' }, root, rules, payload !== undefined) as object;
  },
});
