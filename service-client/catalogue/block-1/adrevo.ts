import { idempotent, integer, none, paging, post, required, secret, service, string } from '../../definition/notation.ts';

const account = { AccountId: string };
const ofAccount = { AccountId: required };

const emailAddress = secret();
const name = secret();
const phoneNumber = secret();
const title = secret();

const addressLine = secret();
const contactInformation = {
  AddressLine1: required(addressLine),
  AddressLine2: addressLine,
  AddressLine3: addressLine,
  City: required(secret),
  CompanyName: secret,
  CountryCode: required(secret),
  DistrictOrCounty: secret,
  FullName: required(secret),
  PhoneNumber: required(secret),
  PostalCode: required(secret),
  StateOrRegion: secret,
  WebsiteUrl: secret,
};

const primaryEmail = secret();

/** An account's contacts, its primary e-mail address and the regions that it uses. */
export const model = service(
  {
    apiVersion: '2021-02-01',
    endpointPrefix: 'adrevo',
    signingName: 'adrevo',
    protocol: 'rest-json',
    jsonVersion: '1.1',
    serviceId: 'Adrevo',
    serviceFullName: 'BRENN Adrevo',
    uid: 'adrevo-2021-02-01',
    status: 200,
  },
  {
    // Alternate contacts: one for each type
    PutAlternateContact: post(
      '/putAlternateContact',
      {
        ...account,
        AlternateContactType: required,
        EmailAddress: required(emailAddress),
        Name: required(name),
        PhoneNumber: required(phoneNumber),
        Title: required(title),
      },
      none,
      idempotent,
    ),
    GetAlternateContact: post(
      '/getAlternateContact',
      { ...account, AlternateContactType: required },
      {
        AlternateContact: {
          AlternateContactType: string,
          EmailAddress: emailAddress,
          Name: name,
          PhoneNumber: phoneNumber,
          Title: title,
        },
      },
    ),
    DeleteAlternateContact: post('/deleteAlternateContact', { ...account, AlternateContactType: required }, none, idempotent),

    // Contact information
    PutContactInformation: post(
      '/putContactInformation',
      { ...account, ContactInformation: required(contactInformation) },
      none,
      idempotent,
    ),
    GetContactInformation: post('/getContactInformation', { ...account }, { ContactInformation: contactInformation }),

    // Primary e-mail address: a one-time password confirms a new one
    GetPrimaryEmail: post('/getPrimaryEmail', { ...ofAccount }, { PrimaryEmail: primaryEmail }),
    StartPrimaryEmailUpdate: post('/startPrimaryEmailUpdate', { ...ofAccount, PrimaryEmail: required(primaryEmail) }, { Status: string }),
    AcceptPrimaryEmailUpdate: post(
      '/acceptPrimaryEmailUpdate',
      { ...ofAccount, Otp: required(secret), PrimaryEmail: required(primaryEmail) },
      { Status: string },
    ),

    // Regions
    EnableRegion: post('/enableRegion', { ...account, RegionName: required }),
    DisableRegion: post('/disableRegion', { ...account, RegionName: required }),
    GetRegionOptStatus: post('/getRegionOptStatus', { ...account, RegionName: required }, { RegionName: string, RegionOptStatus: string }),
    ListRegions: post(
      '/listRegions',
      { ...account, MaxResults: integer, NextToken: string, RegionOptStatusContains: [string] },
      { Regions: [{ RegionName: string, RegionOptStatus: string }], NextToken: string },
    ),
  },
);

export const pages = paging({ token: 'NextToken', limit: 'MaxResults' }, { ListRegions: 'Regions' });
