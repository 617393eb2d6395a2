import { FieldBox, type FieldBoxProps } from './FieldBox';
import { Touchable } from './Touchable';

type FieldButtonProps = Omit<FieldBoxProps, 'placeholder'> & {
  label: string;
  /** Stands in the field while nothing is chosen; without it the label does. */
  placeholder?: string;
  isOpen: boolean;
  onPress: () => void;
};

/** A field that opens what there is to choose from. */
export function FieldButton({ label, placeholder = '', onPress, ...box }: FieldButtonProps) {
  return (
    <Touchable
      aria-label={[label, box.value || placeholder].filter(Boolean).join(': ')}
      aria-expanded={box.isOpen}
      aria-busy={box.isBusy}
      disabled={box.isBusy}
      onPress={onPress}
    >
      <FieldBox placeholder={placeholder || label} {...box} />
    </Touchable>
  );
}
