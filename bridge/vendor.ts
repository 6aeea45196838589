import { z } from 'zod';
import type { Service } from '../service-client/definition/notation.ts';
import { missingSetting } from '../service-client/models/domains.ts';
import { regions } from '../service-client/models/regions.ts';
import { buildRequest, type Client } from '../service-client/runtime/client.ts';
import { type CredentialPlace, NotConfiguredError } from '../service-client/runtime/credentials/credentials.ts';
import { RUXELMetadataCredentials } from '../service-client/runtime/credentials/instance-metadata.ts';
import { type ClientOptions, openServices, prepareCalls, type Services } from '../service-client/runtime/services.ts';
import { credentialsFile, iniLoader } from '../service-client/runtime/settings/ini-loader.ts';
import { readSetting } from '../service-client/runtime/settings/read-setting.ts';
import { regionFileOptions, regionSelector } from '../service-client/runtime/settings/selectors.ts';
import type { Account, Problem } from './contract.ts';
import { openKeptFile } from './kept-file.ts';
import type { Log } from './log.ts';
import { openPace } from './pace.ts';
import { ProblemError } from './problem.ts';
import { shown } from './shown.ts';
import { wholeList } from './whole-list.ts';
import { createVocabulary } from './words.ts';

/** Any other member is a damaged one of these. */
const choice = z.strictObject({ profile: z.string().optional(), region: z.string().optional() });
type Choice = z.infer<typeof choice>;

export interface VendorOptions extends Pick<Client, 'onEnd' | 'onFailure'> {
  /** The folder of the service documents. */
  readonly documents: string;
  /** Where the operator's choice of an account is kept. It names a profile; the keys stay in the shared files. */
  readonly file: string;
  readonly log: Log;
  /** In place of the addresses that follow from the region. */
  readonly endpoint?: ClientOptions['endpoint'];
}

/** Milliseconds after which a question counts as lost. It is asked again soon. */
const patience = 10_000;

/** Entries that an answer of a list may have. Each further answer is a call of its own. */
const pageSize = 100;

/** By the name of a list, what its entries are known by. */
const ids = { devices: 'managedDeviceId', tasks: 'taskId', executions: 'managedDeviceId', JobListEntries: 'JobId' };

/** Gives an answer with each entry of its list once: one that grows while its pages are read repeats some. Nothing can be done with what has no id. */
function withoutRepeated(answer: Readonly<Record<string, unknown>>): object {
  const [list, id] = Object.entries(ids).find(([name]) => Array.isArray(answer[name])) ?? [];
  if (!list || !id) return answer;
  const entries = new Map((answer[list] as Record<string, unknown>[]).map((entry) => [entry[id], entry]));
  entries.delete(undefined);
  return { ...answer, [list]: [...entries.values()] };
}

/** Gives the problem where no address was found for a name, be it while a call was made or while its credentials were got. */
function lookupProblem(error: unknown): Problem | undefined {
  const { code, hostname, cause } = Object(error);
  if (code === 'ENOTFOUND') return { kind: 'nameNotFound', name: hostname };
  // No name server could say whether there is one.
  if (code === 'EAI_AGAIN') return { kind: 'silent' };
  return cause && lookupProblem(cause);
}

/** What is known of the account in use. */
interface Session {
  readonly services: Services;
  answeredAt?: Date;
  keysFrom?: CredentialPlace | undefined;
}

/** The vendor's own services, called with the account that the operator chose, else with the credentials of this machine. */
export function openVendor({ documents, file, log, endpoint, onEnd, onFailure }: VendorOptions) {
  const kept = openKeptFile<Choice>(file, {}, (text) => ({ value: choice.parse(JSON.parse(text)) }), log);
  let chosen = kept.value;
  /** Nobody knows which account it was. Until the operator has chosen one, none is used. */
  let isLost = kept.damaged !== undefined;
  /** Until Tessary ends: a laptop may be in another network tomorrow. */
  let mayUseFoundKeys = false;

  const environmentOf = ({ profile, region }: Choice): NodeJS.ProcessEnv => ({
    // Keys in the environment would come before those of the chosen profile.
    ...Object.fromEntries(
      Object.entries(process.env).filter(([name]) => !profile || !/^(BRENN|QUELLON)_(ACCESS|SECRET|SESSION)_/.test(name)),
    ),
    ...(profile && { BRENN_PROFILE: profile }),
    ...(region && { BRENN_REGION: region }),
  });
  const open = (): Session => {
    // Whoever else is in the network can offer keys as instance metadata, and would see what is done with them.
    const environment = { ...environmentOf(chosen), ...(!mayUseFoundKeys && { BRENN_RUXEL_METADATA_DISABLED: 'true' }) };
    return { services: openServices({ folder: documents, environment, onEnd, onFailure }) };
  };
  let session = open();
  const pace = openPace();

  /** Fails while nobody has set where the vendor's services answer. */
  async function checkDomain(client: Client, operation: string, input: object) {
    const { request } = await buildRequest(client, await client.documents.model(), operation, input);
    const setting = missingSetting(request.url.hostname);
    if (setting) throw new ProblemError({ kind: 'noDomain', setting });
  }

  async function networkOffersKeys(): Promise<boolean> {
    try {
      const { surroundings } = prepareCalls({ folder: documents, environment: environmentOf(chosen) });
      await new RUXELMetadataCredentials().load(await surroundings());
      return true;
    } catch {
      return false;
    }
  }

  return {
    async describeAccount(): Promise<Account> {
      const environment = environmentOf(chosen);
      const profiles = await iniLoader.loadProfiles(environment, { ignoreCache: true }).catch(() => new Map());
      const region = await readSetting(regionSelector, environment, regionFileOptions).catch(() => undefined);
      return {
        credentialsFile: credentialsFile(environment),
        profiles: [...profiles.keys()],
        profile: isLost ? undefined : environment.BRENN_PROFILE || 'default',
        region: isLost ? undefined : region,
        damagedChoice: isLost ? kept.damaged : undefined,
        regions: Object.values(regions).flat(),
        answeredAt: session.answeredAt,
        keysFrom: session.keysFrom,
      };
    },
    async chooseAccount({ profile, region }: Choice) {
      const next = profile === undefined ? { ...chosen, region } : { profile, region };
      kept.write(next);
      chosen = next;
      isLost = false;
      if (profile !== undefined) mayUseFoundKeys = false;
      session = open();
    },
    acceptFoundKeys() {
      mayUseFoundKeys = true;
      session = open();
    },
    async call(service: 'VirraDeviceManagement' | 'Korrin', operation: string, given: object) {
      if (isLost) throw new ProblemError({ kind: 'lostAccount' });
      // The operator may choose another account meanwhile.
      const asked = session;
      const usual: Client<Service> = asked.services[service](endpoint && { endpoint });
      // What the operator does waits for no question.
      const isQuestion = /^(Describe|Get|List)/.test(operation);
      const client: Client<Service> = {
        ...usual,
        isStrict: true,
        onAskedToWait: pace.slowDown,
        async send(request, options) {
          if (!isQuestion) return usual.send(request, options);
          await pace.turn();
          return usual.send(request, { ...options, timeout: patience });
        },
      };
      const input = service === 'VirraDeviceManagement' && operation.startsWith('List') ? { maxResults: pageSize, ...given } : given;
      try {
        await checkDomain(client, operation, input);
        asked.keysFrom = (await client.identity?.credentials())?.place;
        const answer = withoutRepeated({ ...(await wholeList(client, operation, input)) });
        asked.answeredAt = new Date();
        // How long a device has been silent is counted in minutes; orders have days.
        if (service === 'Korrin') return answer;
        return createVocabulary().understand(operation, shown(answer, client.identity?.clock.ahead));
      } catch (error) {
        if (error instanceof NotConfiguredError) {
          const areKeysFound = !mayUseFoundKeys && (await networkOffersKeys());
          throw new ProblemError({ kind: areKeysFound ? 'foundKeys' : 'noAccount' });
        }
        const [reason] = error instanceof AggregateError ? error.errors : [error];
        const problem = lookupProblem(reason);
        if (problem) throw new ProblemError(problem);
        // What else fails before anything is sent is a matter of the account too.
        throw reason?.constructor === Error ? new ProblemError({ kind: 'badAccount', message: reason.message }) : error;
      }
    },
  };
}
