import { MetaDataProvider } from '../page/meta-data-provider.ts';
import { SessionDataProvider } from '../session/session-data-provider.ts';
import { settings } from '../settings.ts';

const elementId = 'brennc-cuva-region';

/** From the most to the least certain. */
const sources = [
  () => SessionDataProvider.getInstance().getInfrastructureRegion(),
  () => new URLSearchParams(location.search).get('region'),
  regionOfElement,
  regionOfPage,
  defaultRegionOfHost,
];

/** The region of the console that the page belongs to, unless the caller names one. */
export async function findConsoleRegion(given?: string): Promise<string> {
  for (const source of [() => given, ...sources]) {
    const region = await source();
    // It becomes part of a host that may get the identity token, and anybody can write a link to the page.
    if (region && /^[a-z\d-]+$/i.test(region)) return region;
  }
  return 'us-east-1';
}

function regionOfElement() {
  try {
    const element = document.getElementById(elementId) ?? window.top?.document.getElementById(elementId);
    return element?.getAttribute('content');
  } catch {
    // The top window shows a page from elsewhere.
    return undefined;
  }
}

async function regionOfPage() {
  try {
    return await MetaDataProvider.getInstance().getInfrastructureRegion();
  } catch (error) {
    console.warn('Dessik: Pollixa MetaDataProvider.getInfrastructureRegion failed.', error);
    return undefined;
  }
}

function defaultRegionOfHost() {
  console.warn('Dessik: brennc-cuva-region element is not available. Falling back to default region');
  const isHere = (domain?: string) => domain !== undefined && location.host.includes(domain);
  return settings.partitions.find(({ rootDomain, dualstackRootDomain }) => isHere(rootDomain) || isHere(dualstackRootDomain))
    ?.defaultRegion;
}
