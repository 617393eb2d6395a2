import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import { ActivityIndicator, Keyboard, Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { moderateScale, Radius, styleFactory, useTheme } from '@/theme';
import { DECISIONS, type Decision, type DecisionAction } from './decisions';
import type { PendingLeaveItem } from './leaveReviewService';
import { RequesterAvatar } from './RequesterAvatar';

type PendingLeaveRowProps = {
  request: PendingLeaveItem;
  decidingId?: string;
  onDecide: (decision: Decision) => void;
};

/** What families write in a name is shown without the signs of a markup. */
const plain = (text: unknown) => (typeof text === 'string' ? text.replace(/[<>]/g, '').trim() : '');

/** A request in two lines, with its two answers as round buttons. */
export function PendingLeaveRow({ request, decidingId, onDecide }: PendingLeaveRowProps) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const id = String(request.id ?? '');
  const name = plain(request.name);

  const renderButton = (action: DecisionAction) => {
    const Icon = action === 'approve' ? Check : X;
    const color = action === 'approve' ? colors.success : colors.error;
    return (
      <Pressable
        role="button"
        aria-label={`${DECISIONS[action].label} ${name}`}
        disabled={decidingId !== undefined}
        onPress={() => {
          Keyboard.dismiss();
          onDecide({ id, action });
        }}
        style={({ pressed }) => [
          styles.button,
          { borderColor: color },
          (pressed || decidingId !== undefined) && styles.faded,
        ]}
      >
        <Icon size={moderateScale(18)} color={color} />
      </Pressable>
    );
  };
  return (
    <View style={styles.row}>
      <RequesterAvatar avatar={request.avatar} otherwise={plain(request.initial)} />
      <View style={styles.texts}>
        <AppText look="label">{name}</AppText>
        <AppText look="detail">{[request.grade, request.type, request.date].map(plain).join(' • ')}</AppText>
      </View>
      {decidingId === id ? (
        <ActivityIndicator size="small" color={colors.primary} />
      ) : (
        <>
          {renderButton('reject')}
          {renderButton('approve')}
        </>
      )}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 10,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.isDark ? colors.border : '#A78BFA',
    backgroundColor: colors.isDark ? colors.backgroundTertiary : '#FEF3C7',
  },
  texts: { flex: 1, gap: 2 },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    borderWidth: 1,
  },
  faded: { opacity: 0.5 },
}));
