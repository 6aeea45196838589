import type { InPart, Operation, Service, Shape, Use } from './notation.ts';

/** The TypeScript types of the values that go into and come out of a service's operations, read off its definition. */

interface Scalars {
  string: string;
  boolean: boolean;
  integer: number;
  /** A `bigint` only where a number would not be exact: from 2^53 on. */
  long: number | bigint;
  float: number;
  double: number;
  timestamp: Date;
  blob: Uint8Array;
  document: unknown;
}

type Side = 'input' | 'output';
type Nothing = Record<string, never>;
type Anything = { readonly [name: string]: unknown };

/** `Open`: the records that may have more members than are known here, beside those that say so themselves. */
type Value<Of, On extends Side, Open> =
  Of extends Use<infer Used, infer Traits>
    ? Traits extends { jsonvalue: true }
      ? unknown
      : Value<Used, On, Open>
    : Of extends Shape<infer Type, infer Inner>
      ? Type extends 'stream'
        ? AsyncIterable<Uint8Array> | (On extends 'input' ? Uint8Array : never)
        : Type extends keyof Scalars
          ? Scalars[Type]
          : { [key: string]: Value<Inner, On, Open> }
      : Of extends () => infer Later
        ? Value<Later, On, Open>
        : Of extends readonly (infer Element)[]
          ? Value<Element, On, Open>[]
          : Of extends InPart | Open
            ? Structure<Of, On, Open> & Anything
            : keyof Of extends never
              ? Nothing
              : Structure<Of, On, Open>;

type Has<Of, Trait> = Of extends () => infer Later
  ? Has<Later, Trait>
  : Of extends Use<infer Used, infer Traits>
    ? Traits extends Trait
      ? true
      : Has<Used, Trait>
    : false;

type NamesWith<Of, Trait> = { [Name in keyof Of]: Has<Of[Name], Trait> extends true ? Name : never }[keyof Of];

/** The idempotency tokens that are made up where the caller gives none. Those of other names also say what the call is about. */
type MadeUp<Name> = Name extends string ? (Lowercase<Name> extends `${string}${'token' | 'request'}${string}` ? Name : never) : never;

type RequiredNames<Of> = Exclude<NamesWith<Of, { required: true }>, MadeUp<NamesWith<Of, { idempotencyToken: true }>>>;

/** Every member of an answer may be missing: devices of other versions leave some out. */
type Structure<Of, On extends Side, Open> = On extends 'output'
  ? { [Name in keyof Of as Name & string]?: Value<Of[Name], On, Open> }
  : { -readonly [Name in RequiredNames<Of>]: Value<Of[Name], On, Open> } & {
      -readonly [Name in Exclude<keyof Of, RequiredNames<Of> | symbol>]?: Value<Of[Name], On, Open> | undefined;
    };

export type OperationName<Of extends Service> = keyof Of['operations'] & string;

/** `Of` is the input or output of an operation: undefined where there is none, unknown where the definition keeps no types. */
type End<Of, On extends Side, Open> = unknown extends Of ? Anything : undefined extends Of ? Nothing : Value<Of, On, Open>;

type OpenIn<Of extends Service> = Of['head'] extends { inPart: true } ? unknown : never;

export type Input<Of extends Service, Name extends OperationName<Of>> =
  Of['operations'][Name] extends Operation<infer Given, unknown> ? End<Given, 'input', OpenIn<Of>> : never;

export type Output<Of extends Service, Name extends OperationName<Of>> =
  Of['operations'][Name] extends Operation<unknown, infer Got> ? End<Got, 'output', OpenIn<Of>> : never;
