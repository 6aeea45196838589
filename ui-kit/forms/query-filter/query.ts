import type { ReactNode } from 'react';

export type Operation = 'and' | 'or';

/** One condition, like "State equals Unlocked". */
export interface Token {
  /** A token without it looks for its value in all properties. */
  propertyKey?: string;
  operator: string;
  value: unknown;
}

export interface TokenGroup {
  operation: Operation;
  tokens: readonly Entry[];
}

export type Entry = Token | TokenGroup;

/** What the operator looks for. */
export interface Query {
  operation: Operation;
  tokens: readonly Token[];
  /** Stands in the place of `tokens` where tokens can be grouped. */
  tokenGroups?: readonly Entry[];
}

/** What can be looked for, like the state of a device. */
export interface FilteringProperty {
  key: string;
  propertyLabel?: string;
  /** Stands over the list of its values. */
  groupValuesLabel?: string;
  group?: string;
  operators?: readonly (string | ExtendedOperator)[];
  defaultOperator?: string;
}

export interface ExtendedOperator {
  operator: string;
  /** With `enum` the value is a list of texts, chosen from the property's options. */
  tokenType?: TokenType;
  format?(value: unknown): string;
  /** Lets the operator give the value. It is `null` as long as there is none. */
  form?(form: { value: unknown; onChange: (value: unknown) => void }): ReactNode;
}

export type TokenType = 'value' | 'enum';

/** A value that a property is known to have. */
export interface FilteringOption {
  propertyKey: string;
  value: string;
  label?: string;
  tags?: readonly string[];
  filteringTags?: readonly string[];
}

export interface FreeTextSettings {
  operators?: readonly string[];
  defaultOperator?: string;
}

export interface CustomGroupText {
  group: string;
  /** Stands over the properties of the group. */
  properties: string;
}

export const isTokenGroup = <Group extends { operation: Operation }>(entry: Group | { operator: string }): entry is Group =>
  'operation' in entry;

/** For properties and values that are fetched while the operator looks for them. */
export interface LoadingProps {
  /** How the lists stand, said at their end, like "Loading devices". */
  asyncProps?: { footer?: ReactNode };
  /** Called whenever other items are wanted: values of the property, or properties if there is none. */
  onLoadItems?: (wanted: { filteringProperty?: FilteringProperty; filteringText: string }) => void;
  /** Whether the properties, too, are fetched. */
  asyncProperties?: boolean;
}
