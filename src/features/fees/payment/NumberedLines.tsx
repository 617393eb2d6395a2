import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { styleFactory, useTheme } from '@/theme';

/** Steps in their order, some with a line that explains them. */
export function NumberedLines({ lines }: { lines: { title: string; text?: string }[] }) {
  const styles = createStyles(useTheme().colors);
  return lines.map(({ title, text }, index) => (
    <View key={title} style={styles.line}>
      <AppText look="body" style={styles.number}>{`${index + 1}.`}</AppText>
      <View style={styles.texts}>
        <AppText look={text ? 'label' : 'body'}>{title}</AppText>
        {text ? <AppText look="body">{text}</AppText> : null}
      </View>
    </View>
  ));
}

const createStyles = styleFactory(() => ({
  line: { flexDirection: 'row', gap: 8 },
  number: { minWidth: 18 },
  texts: { flex: 1, gap: 2 },
}));
