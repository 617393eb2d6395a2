import { StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { useTheme } from '@/theme';
import { DECISIONS, type Decision, type DecisionAction, decisionColor } from './decisions';

type DecisionButtonsProps = {
  id: string;
  /** Who asks: read out with each answer. */
  name: string;
  /** The request whose decision is on its way: until it has come, there is no other. */
  decidingId?: string;
  onDecide: (decision: Decision) => void;
};

/** The two answers to a request, to stand in a row. */
export function DecisionButtons({ id, name, decidingId, onDecide }: DecisionButtonsProps) {
  const { colors } = useTheme();
  const renderButton = (action: DecisionAction) => (
    <Button
      variant={action === 'reject' ? 'outlined' : 'filled'}
      color={decisionColor(action, colors)}
      Icon={DECISIONS[action].Icon}
      label={DECISIONS[action].label}
      description={`${DECISIONS[action].label} ${name}`}
      isBusy={decidingId === id}
      disabled={decidingId !== undefined}
      onPress={() => onDecide({ id, name, action })}
      style={styles.button}
    />
  );
  return (
    <>
      {renderButton('reject')}
      {renderButton('approve')}
    </>
  );
}

const styles = StyleSheet.create({ button: { flex: 1 } });
