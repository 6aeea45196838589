import type { ReactNode } from 'react';
import { CheckboxGlyph } from '../checkbox/checkbox-glyph.tsx';
import type { Option } from '../options-list/options.ts';
import type { RowState } from '../options-list/options-list.tsx';
import selectStyles from '../select/select.module.css';

/** Makes of choices of which one is taken such of which several are: each row has a checkbox, and a second press takes its option back. */
export const chooseSeveral = (value: readonly string[], onChange: (value: string[]) => void) => ({
  multiple: true,
  selected: value,
  onChoose(options: readonly Option[]) {
    const values = options.map((option) => option.value);
    const others = value.filter((known) => !values.includes(known));
    const areChosen = values.every((wanted) => value.includes(wanted));
    onChange(areChosen ? others : [...others, ...values]);
  },
  renderRow: (content: ReactNode, { isSelected, isDisabled }: RowState) => (
    <span className={selectStyles.item}>
      <span className={selectStyles.checkbox}>
        <CheckboxGlyph checked={isSelected} disabled={isDisabled} />
      </span>
      {content}
    </span>
  ),
});
