/*
 * Keeps no state of its own: what is typed and the error texts both live in the caller's
 * `Addressing`, and changes go back as parts to merge into it. A single field is checked alone,
 * shortly after the last key or on leaving it. What `useAddressCheck` gives checks the parts
 * together; `StaticAddressFields` also runs it on each change, but only to reword or take back
 * errors already shown. `assignmentOf` turns the state into what is sent.
 */
import { useEffect, useEffectEvent } from 'react';
import { FieldWrapper } from '../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../ui-kit/forms/input/input.tsx';
import { Select } from '../../ui-kit/forms/select/select.tsx';
import { ColumnLayout } from '../../ui-kit/layout/column-layout/column-layout.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../messages/text.tsx';
import { checkAddressing, checkDeviceAddress, checkSubnetMask, type Objection } from './check-address.ts';

/** How an interface gets its address. */
export const addressAssignmentMethods = ['DHCP', 'STATIC'] as const;

export interface Addressing {
  /** Undefined where the device does not tell it. */
  selectedAddressAssignmentMethod: (typeof addressAssignmentMethods)[number] | undefined;
  /**
   * As typed, spaces included; `assignmentOf` trims it.
   */
  staticIpAddress?: string | undefined;
  subnetMask?: string | undefined;
  /** It may stay empty. Where it is undefined, none is asked for. */
  gateway?: string | undefined;
  staticIpErrorText?: string | undefined;
  subnetMaskErrorText?: string | undefined;
  gatewayErrorText?: string | undefined;
}

/** The addressing as devices take it. */
export const assignmentOf = ({ selectedAddressAssignmentMethod, staticIpAddress = '', subnetMask = '', gateway = '' }: Addressing) => ({
  IpAddressAssignment: selectedAddressAssignmentMethod ?? '',
  StaticIpAddressConfiguration:
    selectedAddressAssignmentMethod === 'STATIC'
      ? { IpAddress: staticIpAddress.trim(), Netmask: subnetMask.trim(), DefaultGateway: gateway.trim() || undefined }
      : undefined,
});

export type AddressAssignment = ReturnType<typeof assignmentOf>;

/** Gives what checks an addressing as a whole, before it is sent. Its answer goes to `onChange`; without an error it can be sent. */
export function useAddressCheck() {
  const text = useText();
  const say = (objection: Objection | undefined) => objection && text(objection.id, objection.values);
  return ({ selectedAddressAssignmentMethod, staticIpAddress = '', subnetMask = '', gateway = '' }: Addressing) => {
    const isStatic = selectedAddressAssignmentMethod === 'STATIC';
    // DHCP and an unknown method leave nothing to object to, so both count as fine. An undefined
    // gateway is taken as empty, which `checkAddressing` allows.
    const objections = isStatic ? checkAddressing(staticIpAddress, subnetMask, gateway) : {};
    return {
      staticIpErrorText: say(objections.address),
      subnetMaskErrorText: say(objections.mask),
      gatewayErrorText: say(objections.gateway),
      isFine: !Object.values(objections).some(Boolean),
    };
  };
}

interface FieldsProps {
  value: Addressing;
  /**
   * Gets only what changed, so the caller must merge it. A key that is there with undefined counts
   * too: it takes an error away.
   */
  onChange: (changed: Partial<Addressing>) => void;
}

/** Asks how an interface gets its address, and for a static one. */
export function AddressFields(props: FieldsProps) {
  return (
    <SpacingStack size="l">
      <AssignmentField {...props} />
      {props.value.selectedAddressAssignmentMethod === 'STATIC' && <StaticAddressFields {...props} />}
    </SpacingStack>
  );
}

/**
 * Passes on the method alone, so a caller that merges it keeps the static values while DHCP is
 * chosen, and they are back after a switch to STATIC.
 */
export function AssignmentField({ value, onChange }: FieldsProps) {
  const text = useText();
  return (
    <FieldWrapper label={text('Address.assignment')}>
      <Select
        options={addressAssignmentMethods.map((method) => ({ value: method, label: text(`Address.assignment.${method}`) }))}
        value={value.selectedAddressAssignmentMethod}
        placeholder={text('State.notKnown')}
        onChange={(method) => onChange({ selectedAddressAssignmentMethod: method as Addressing['selectedAddressAssignmentMethod'] })}
      />
    </FieldWrapper>
  );
}

export function StaticAddressFields({ value, onChange: give }: FieldsProps) {
  const text = useText();
  const check = useAddressCheck();
  // What did not fit in one field may be right now that another has changed.
  const onChange = (changed: Partial<Addressing>) => {
    // `value` is from before the change, so both are merged first. As long as one part is wrong
    // alone, `checkAddressing` does not compare them: a gateway error about the network goes as
    // soon as the mask is incomplete, and is back only when the caller checks the whole again.
    const { staticIpErrorText, subnetMaskErrorText, gatewayErrorText } = check({ ...value, ...changed });
    // None appears here in a field that had none. `changed` comes last, so that the edited field's
    // own verdict wins.
    give({
      staticIpErrorText: value.staticIpErrorText && staticIpErrorText,
      subnetMaskErrorText: value.subnetMaskErrorText && subnetMaskErrorText,
      gatewayErrorText: value.gatewayErrorText && gatewayErrorText,
      ...changed,
    });
  };
  return (
    <ColumnLayout columns={2}>
      <AddressField
        label={text('Address.address')}
        value={value.staticIpAddress}
        error={value.staticIpErrorText}
        check={checkDeviceAddress}
        onChange={(staticIpAddress, staticIpErrorText) => onChange({ staticIpAddress, staticIpErrorText })}
      />
      <AddressField
        label={text('Address.mask')}
        value={value.subnetMask}
        error={value.subnetMaskErrorText}
        check={checkSubnetMask}
        onChange={(subnetMask, subnetMaskErrorText) => onChange({ subnetMask, subnetMaskErrorText })}
      />
      {value.gateway !== undefined && (
        <AddressField
          label={text('Address.gateway')}
          constraint={text('Address.gatewayHint')}
          value={value.gateway}
          error={value.gatewayErrorText}
          check={checkDeviceAddress}
          onChange={(gateway, gatewayErrorText) => onChange({ gateway, gatewayErrorText })}
        />
      )}
    </ColumnLayout>
  );
}

interface AddressFieldProps {
  label: string;
  constraint?: string;
  value: string | undefined;
  error: string | undefined;
  check: (typed: string) => Objection | undefined;
  /**
   * Without `error` the one that is shown is cleared, as each key does.
   */
  onChange: (value: string, error?: string) => void;
}

/** Milliseconds after the last key at which what was typed is looked at. */
const pause = 500;

/** What is typed is checked when the operator pauses or leaves the field, never before. */
function AddressField({ label, constraint, value = '', error, check, onChange }: AddressFieldProps) {
  const text = useText();
  const look = () => {
    // An empty field is left alone here; that an address or a mask is missing comes up in the
    // check of the whole.
    const objection = value ? check(value) : undefined;
    // Gives the same value back with the error added. One that is shown already stays, so leaving
    // the field before the timer ends does not report twice.
    if (objection && !error) onChange(value, text(objection.id, objection.values));
  };
  // Sees the `error` and `onChange` of the latest render when the timer ends, so that the effect
  // can depend on the value alone and other renders don't restart the pause.
  const lookLater = useEffectEvent(look);
  // Runs on the first render too: a value that is filled in from the start is checked after the
  // pause as well.
  useEffect(() => {
    if (!value) return;
    const timer = setTimeout(() => lookLater(), pause);
    return () => clearTimeout(timer);
  }, [value]);
  return (
    <FieldWrapper label={label} constraint={constraint} error={error}>
      <Input value={value} inputMode="decimal" autoComplete="off" onChange={({ target }) => onChange(target.value)} onBlur={look} />
    </FieldWrapper>
  );
}
