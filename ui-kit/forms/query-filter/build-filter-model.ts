/*
 * Turns the public query, properties and options into the form that the filter works with.
 * Properties are indexed by key first; options and query entries are then linked to them through
 * that index, and groups are converted recursively. A token whose key finds no property still
 * carries the key, so that it can be written back later. Defaults for operators and labels are
 * filled in on the way.
 */
import {
  type Entry,
  type ExtendedOperator,
  type FilteringOption,
  type FilteringProperty,
  type FreeTextSettings,
  isTokenGroup,
  type Operation,
  type Query,
  type TokenType,
} from './query.ts';

export interface InternalProperty {
  propertyKey: string;
  propertyLabel: string;
  groupValuesLabel: string;
  propertyGroup?: string;
  operators: readonly string[];
  defaultOperator: string;
  /**
   * Type, format and form depend on the operator as well as the property, so these three are asked
   * with an operator.
   */
  getTokenType: (operator?: string) => TokenType;
  getValueFormatter: (operator?: string) => ExtendedOperator['format'] | null;
  getValueFormRenderer: (operator?: string) => ExtendedOperator['form'] | null;
  externalProperty: FilteringProperty;
}

export interface InternalOption {
  property: InternalProperty | null;
  value: string;
  label: string;
  tags: readonly string[];
  filteringTags: readonly string[];
}

export interface InternalToken {
  /** Its place in the query, if it stands there alone and not in a group. */
  standaloneIndex?: number;
  /**
   * Null both for a token without a key and for one whose key is unknown; unknownKey tells them
   * apart.
   */
  property: InternalProperty | null;
  /** The key that no property has, for example because the properties are still loading. The query keeps it. */
  unknownKey?: string;
  operator: string;
  value: unknown;
}

export interface InternalTokenGroup {
  operation: Operation;
  tokens: readonly InternalEntry[];
}

export type InternalEntry = InternalToken | InternalTokenGroup;

export interface InternalQuery {
  operation: Operation;
  tokens: readonly InternalEntry[];
}

export interface InternalFreeText {
  disabled: boolean;
  operators: readonly string[];
  defaultOperator: string;
}

interface Inputs {
  filteringProperties: readonly FilteringProperty[];
  filteringOptions?: readonly FilteringOption[];
  query: Query;
  freeTextFiltering?: FreeTextSettings;
  disableFreeTextFiltering?: boolean;
  enableTokenGroups?: boolean;
}

/** What the caller gave, with all defaults and with each property in the place of its key. */
export function buildFilterModel({
  filteringProperties,
  filteringOptions = [],
  query,
  freeTextFiltering = {},
  disableFreeTextFiltering = false,
  enableTokenGroups = false,
}: Inputs) {
  // A Map keeps the place of the first entry with a key but the value of the last: size, name,
  // size gives size, name, with the settings of the second size.
  const properties = new Map(filteringProperties.map((property) => [property.key, internalProperty(property)]));
  const propertyOf = (key?: string) => (key && properties.get(key)) || null;

  const internalEntry = (entry: Entry, standaloneIndex?: number): InternalEntry => {
    // The inner call passes the token alone. Handing internalEntry itself to map would also pass
    // the index, and nested tokens would then claim a place in the query.
    if (isTokenGroup(entry)) return { operation: entry.operation, tokens: entry.tokens.map((token) => internalEntry(token)) };
    const { propertyKey, operator, value } = entry;
    const property = propertyOf(propertyKey);
    // The key is added just when it is set and no property was found for it.
    return { standaloneIndex, property, operator, value, ...(propertyKey && !property && { unknownKey: propertyKey }) };
  };

  const internalOptions = filteringOptions.map(
    ({ propertyKey, value, label, tags = [], filteringTags = [] }): InternalOption => ({
      property: propertyOf(propertyKey),
      value,
      label: label || value || '',
      tags,
      filteringTags,
    }),
  );
  // Here map does pass the index on purpose: it becomes the standaloneIndex of tokens at the top
  // level.
  const internalQuery: InternalQuery = {
    operation: query.operation,
    tokens: entriesOf(query, enableTokenGroups).map(internalEntry),
  };
  const internalFreeText: InternalFreeText = {
    disabled: disableFreeTextFiltering,
    operators: freeTextFiltering.operators ?? [':', '!:'],
    defaultOperator: freeTextFiltering.defaultOperator ?? ':',
  };
  return { internalProperties: [...properties.values()], internalOptions, internalQuery, internalFreeText };
}

export type FilterModel = ReturnType<typeof buildFilterModel>;

/**
 * An empty list of groups is truthy and is therefore used; the tokens are the fallback where
 * tokenGroups is missing or grouping is off.
 */
export const entriesOf = (query: Query, enableTokenGroups: boolean): readonly Entry[] =>
  (enableTokenGroups && query.tokenGroups) || query.tokens;

function internalProperty(property: FilteringProperty): InternalProperty {
  const { key, propertyLabel = '', groupValuesLabel = '', group, operators = [], defaultOperator = '=' } = property;
  // Operators given as plain strings yield no record. The pair is wrapped in a second array
  // because flatMap removes one level.
  const records = new Map(operators.flatMap((item) => (typeof item === 'string' ? [] : [[item.operator, item]])));
  const recordOf = (operator?: string) => (operator ? records.get(operator) : undefined);
  return {
    propertyKey: key,
    propertyLabel,
    groupValuesLabel,
    propertyGroup: group,
    operators: operators.map((item) => (typeof item === 'string' ? item : item.operator)),
    defaultOperator,
    getTokenType: (operator) => recordOf(operator)?.tokenType ?? 'value',
    getValueFormatter: (operator) => recordOf(operator)?.format ?? null,
    getValueFormRenderer: (operator) => recordOf(operator)?.form ?? null,
    externalProperty: property,
  };
}
