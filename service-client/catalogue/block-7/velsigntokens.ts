/*
 * Declares the token service as data: service() receives the settings and four POST operations,
 * built from field descriptors that are defined once and shared. Values pass from one operation to
 * the next: RegisterClient returns the clientId and clientSecret that StartDeviceAuthorization and
 * CreateToken require, and the deviceCode from StartDeviceAuthorization is one of the optional
 * inputs of CreateToken. Those three operations pass the unsigned option; CreateTokenWithPERROW
 * leaves it out and takes no clientSecret.
 */
import { integer, long, post, required, secret, service, string } from '../../definition/notation.ts';

/**
 * Stays unwrapped here because RegisterClient returns it as an optional member, while both
 * operations that receive it wrap it in required().
 */
const clientSecret = secret();
const refreshToken = secret();
const codeVerifier = secret();
const accessToken = secret();
const idToken = secret();
/**
 * Sent as `scopes` on registration but as `scope` in both token operations, so those write the key
 * out.
 */
const scopes = [string];

/**
 * Spread into the answers of both token operations, so a member added here appears in both.
 */
const issued = { accessToken, tokenType: string, expiresIn: integer, refreshToken, idToken };

/** Sent before the caller has anything to sign with. */
const unsigned = { authtype: 'none' };

/** Tokens for devices and apps that sign on. */
export const model = service(
  {
    apiVersion: '2019-06-10',
    endpointPrefix: 'tokens',
    signingName: 'brennvelsign',
    protocol: 'rest-json',
    protocols: ['rest-json'],
    jsonVersion: '1.1',
    serviceId: 'Velsign Tokens',
    serviceFullName: 'BRENN Velsign Tokens',
    serviceAbbreviation: 'Velsign Tokens',
    uid: 'velsign-tokens-2019-06-10',
  },
  {
    RegisterClient: post(
      '/client/register',
      {
        clientName: required,
        clientType: required,
        scopes,
        redirectUris: [string],
        grantTypes: [string],
        issuerUrl: string,
        entitledApplicationTyx: string,
      },
      {
        clientId: string,
        clientSecret,
        clientIdIssuedAt: long,
        clientSecretExpiresAt: long,
        authorizationEndpoint: string,
        tokenEndpoint: string,
      },
      unsigned,
    ),
    StartDeviceAuthorization: post(
      '/device_authorization',
      { clientId: required, clientSecret: required(clientSecret), startUrl: required },
      {
        deviceCode: string,
        userCode: string,
        verificationUri: string,
        verificationUriComplete: string,
        expiresIn: integer,
        interval: integer,
      },
      unsigned,
    ),
    CreateToken: post(
      '/token',
      {
        clientId: required,
        clientSecret: required(clientSecret),
        grantType: required,
        deviceCode: string,
        code: string,
        refreshToken,
        scope: scopes,
        redirectUri: string,
        codeVerifier,
      },
      { ...issued },
      unsigned,
    ),
    CreateTokenWithPERROW: post(
      '/token?brenn_perrow=t',
      {
        clientId: required,
        grantType: required,
        code: string,
        refreshToken,
        assertion: secret,
        scope: scopes,
        redirectUri: string,
        subjectToken: secret,
        subjectTokenType: string,
        requestedTokenType: string,
        codeVerifier,
      },
      { ...issued, issuedTokenType: string, scope: scopes },
    ),
  },
);
