import { useEffect, useEffectEvent } from 'react';
import { FieldWrapper } from '../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../ui-kit/forms/input/input.tsx';
import { Select } from '../../ui-kit/forms/select/select.tsx';
import { ColumnLayout } from '../../ui-kit/layout/column-layout/column-layout.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../messages/text.tsx';
import { checkIpAddress, checkSubnetMask, type Objection } from './check-address.ts';

/** How an interface gets its address. */
export const addressAssignmentMethods = ['DHCP', 'STATIC'] as const;

export interface Addressing {
  selectedAddressAssignmentMethod: (typeof addressAssignmentMethods)[number];
  staticIpAddress?: string | undefined;
  subnetMask?: string | undefined;
  staticIpErrorText?: string | undefined;
  subnetMaskErrorText?: string | undefined;
}

/** The addressing as devices take it. */
export const assignmentOf = ({ selectedAddressAssignmentMethod, staticIpAddress = '', subnetMask = '' }: Addressing) => ({
  IpAddressAssignment: selectedAddressAssignmentMethod,
  StaticIpAddressConfiguration:
    selectedAddressAssignmentMethod === 'STATIC' ? { IpAddress: staticIpAddress.trim(), Netmask: subnetMask.trim() } : undefined,
});

/** Gives what checks an addressing as a whole, before it is sent. Its answer goes to `onChange`; without an error it can be sent. */
export function useAddressCheck() {
  const text = useText();
  const say = (objection: Objection | undefined) => objection && text(objection.id, objection.values);
  return ({ selectedAddressAssignmentMethod, staticIpAddress = '', subnetMask = '' }: Addressing) => {
    const isStatic = selectedAddressAssignmentMethod === 'STATIC';
    const staticIpErrorText = isStatic ? say(checkIpAddress(staticIpAddress)) : undefined;
    const subnetMaskErrorText = isStatic ? say(checkSubnetMask(subnetMask)) : undefined;
    return { staticIpErrorText, subnetMaskErrorText, isFine: !staticIpErrorText && !subnetMaskErrorText };
  };
}

/** Milliseconds after the last key at which what was typed is looked at. */
const pause = 500;

interface FieldsProps {
  value: Addressing;
  onChange: (changed: Partial<Addressing>) => void;
}

/** Asks how an interface gets its address. A static one is checked when the operator pauses or leaves the field, never before. */
export function AddressFields({ value, onChange }: FieldsProps) {
  const text = useText();
  return (
    <SpacingStack size="l">
      <FieldWrapper label={text('Address.assignment')}>
        <Select
          options={addressAssignmentMethods.map((method) => ({ value: method, label: text(`Address.assignment.${method}`) }))}
          value={value.selectedAddressAssignmentMethod}
          onChange={(method) => onChange({ selectedAddressAssignmentMethod: method as Addressing['selectedAddressAssignmentMethod'] })}
        />
      </FieldWrapper>
      {value.selectedAddressAssignmentMethod === 'STATIC' && (
        <ColumnLayout columns={2}>
          <AddressField
            label={text('Address.address')}
            value={value.staticIpAddress}
            error={value.staticIpErrorText}
            check={checkIpAddress}
            onChange={(staticIpAddress, staticIpErrorText) => onChange({ staticIpAddress, staticIpErrorText })}
          />
          <AddressField
            label={text('Address.mask')}
            value={value.subnetMask}
            error={value.subnetMaskErrorText}
            check={checkSubnetMask}
            onChange={(subnetMask, subnetMaskErrorText) => onChange({ subnetMask, subnetMaskErrorText })}
          />
        </ColumnLayout>
      )}
    </SpacingStack>
  );
}

interface AddressFieldProps {
  label: string;
  value: string | undefined;
  error: string | undefined;
  check: (typed: string) => Objection | undefined;
  onChange: (value: string, error?: string) => void;
}

function AddressField({ label, value = '', error, check, onChange }: AddressFieldProps) {
  const text = useText();
  const look = () => {
    const objection = value ? check(value) : undefined;
    if (objection && !error) onChange(value, text(objection.id, objection.values));
  };
  const lookLater = useEffectEvent(look);
  useEffect(() => {
    if (!value) return;
    const timer = setTimeout(() => lookLater(), pause);
    return () => clearTimeout(timer);
  }, [value]);
  return (
    <FieldWrapper label={label} error={error}>
      <Input value={value} inputMode="decimal" autoComplete="off" onChange={({ target }) => onChange(target.value)} onBlur={look} />
    </FieldWrapper>
  );
}
