import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FontFamily, FontSize, FontWeight, moderateScale, Radius } from '@/theme';
import { AppText } from './AppText';
import { HeaderPanel } from './HeaderPanel';
import type { IconDrawing } from './IconDrawing';

type HeaderSummaryProps = {
  Icon: IconDrawing;
  /** Colour of the bar that the panel stands in. */
  color: string;
  title?: string;
  detail: string;
  children?: ReactNode;
};

/** Says inside the coloured bar what a screen is about. */
export const HeaderSummary = ({ Icon, color, title, detail, children }: HeaderSummaryProps) => (
  <HeaderPanel style={styles.panel}>
    <View style={styles.row}>
      <View style={styles.disc}>
        <Icon size={moderateScale(22)} color={color} />
      </View>
      <View style={styles.texts}>
        {title ? <AppText style={styles.title}>{title}</AppText> : null}
        <AppText style={styles.detail}>{detail}</AppText>
      </View>
    </View>
    {children}
  </HeaderPanel>
);

const styles = StyleSheet.create({
  panel: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  disc: {
    width: moderateScale(40),
    height: moderateScale(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
    backgroundColor: '#FFFFFF',
  },
  texts: { flex: 1, gap: 2 },
  title: {
    color: '#FFFFFF',
    fontFamily: FontFamily.bold,
    fontWeight: FontWeight.bold,
    fontSize: moderateScale(FontSize.md),
  },
  detail: { color: '#FFFFFF', fontFamily: FontFamily.regular, fontSize: moderateScale(13) },
});
