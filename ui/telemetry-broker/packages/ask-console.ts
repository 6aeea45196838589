/** An answer of the console. */
export interface Answer {
  readonly status: number;
  readonly headers: { readonly apiGatewayRequestId?: string | undefined };
  readonly body: string;
}

export type RequestHandler = (address: string, headers: Readonly<Record<string, string>>) => Promise<Answer>;

/**
 * An HTTP error status does not make `fetch` reject, so a 404 comes back as an answer for the
 * caller to judge. A missing header becomes undefined instead of null.
 */
export const askConsole: RequestHandler = async (address, headers) => {
  const response = await fetch(address, { headers });
  const apiGatewayRequestId = response.headers.get('x-api-gateway-request-id') ?? undefined;
  return { status: response.status, headers: { apiGatewayRequestId }, body: await response.text() };
};
