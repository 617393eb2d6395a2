import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import type { IconDrawing } from '@/components/IconDrawing';
import { moderateScale, useTheme } from '@/theme';

/** A fact behind the icon that says what it is. */
export function IconLine({ Icon, text }: { Icon: IconDrawing; text: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.line}>
      <View>
        <Icon size={moderateScale(15)} color={colors.textMuted} />
      </View>
      <AppText look="detail" style={styles.text}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
});
