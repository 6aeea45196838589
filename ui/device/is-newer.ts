import compareBuild from 'semver/functions/compare-build.js';
import valid from 'semver/functions/valid.js';

/** Whether a version of a device's software is newer than another one. Not every vendor's is a semantic version: "4.3" and "2026.05" are none. */
export function isNewer(version: string | undefined, other: string | undefined) {
  if (!version || !other) return false;
  const isSemantic = valid(version) && valid(other);
  return (isSemantic ? compareBuild(version, other) : version.localeCompare(other, 'en', { numeric: true })) > 0;
}
