import Check from 'lucide-react-native/icons/check';
import { Pressable, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { OWN_LEAVE_COLOR, OWN_LEAVE_TYPES, type OwnLeaveType } from './ownLeaveTypes';

const TYPES = Object.keys(OWN_LEAVE_TYPES) as OwnLeaveType[];

/** The kinds of leave, one of them to be chosen. */
export function TypeChoice({ chosen, onChosen }: { chosen?: OwnLeaveType; onChosen: (type: OwnLeaveType) => void }) {
  const { t } = useAppTranslation();
  const styles = createStyles(useTheme().colors);
  return (
    <View role="radiogroup" style={styles.list}>
      {TYPES.map((type) => (
        <Pressable
          key={type}
          role="radio"
          aria-checked={type === chosen}
          onPress={() => onChosen(type)}
          style={({ pressed }) => [styles.type, (type === chosen || pressed) && styles.marked]}
        >
          <AppText look="label" style={styles.label}>
            {t(OWN_LEAVE_TYPES[type].labelKey)}
          </AppText>
          {type === chosen ? <Check size={moderateScale(18)} color={OWN_LEAVE_COLOR} /> : null}
        </Pressable>
      ))}
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  list: { overflow: 'hidden', borderRadius: Radius.md, borderWidth: 1, borderColor: colors.border },
  type: { flexDirection: 'row', alignItems: 'center', gap: Spacing.sm, minHeight: moderateScale(46), padding: 12 },
  marked: { backgroundColor: `${OWN_LEAVE_COLOR}1F` },
  label: { flex: 1 },
}));
