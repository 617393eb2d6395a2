import type { ComponentType } from 'react';
import { type TextProps, View } from 'react-native';
import { FontFamily, FontSize, Spacing, styleFactory, useTheme } from '@/theme';
import type { LegalDocumentBlock, LegalDocumentSection } from './legalDocument';

const MARK = '•';

type LegalDocumentContentProps = {
  sections: LegalDocumentSection[];
  /** Draws all texts. */
  TextComponent: ComponentType<TextProps>;
};

/** The sections of a document one after the other; whoever draws them lets them scroll. */
export function LegalDocumentContent({ sections, TextComponent }: LegalDocumentContentProps) {
  const styles = createStyles(useTheme().colors);
  const renderBlock = (block: LegalDocumentBlock, key: string) => {
    if (block.type !== 'bullets') {
      const space = block.type === 'spaced' && block.spaceAbove !== undefined && { marginTop: block.spaceAbove };
      return (
        <TextComponent key={key} style={[styles.text, styles[block.type], space]}>
          {block.text}
        </TextComponent>
      );
    }
    return (
      <View key={key} style={styles.list}>
        {block.items.map((item) => (
          <View key={item} style={styles.item}>
            <TextComponent style={[styles.text, styles.mark]}>{MARK}</TextComponent>
            <TextComponent style={[styles.text, styles.itemText]}>{item}</TextComponent>
          </View>
        ))}
      </View>
    );
  };
  return sections.map(({ title, blocks }) => (
    <View key={title}>
      <TextComponent role="heading" style={styles.title}>
        {title}
      </TextComponent>
      {blocks.map((block, index) => renderBlock(block, `${title}-${index}`))}
    </View>
  ));
}

const createStyles = styleFactory((colors) => ({
  title: {
    marginTop: Spacing.xl,
    marginBottom: 12,
    color: colors.text,
    fontFamily: FontFamily.sfProDisplay.bold,
    fontSize: FontSize.xl,
  },
  text: {
    color: colors.textPrimary,
    fontFamily: FontFamily.sfProText.regular,
    fontSize: FontSize.md,
    lineHeight: 24,
  },
  paragraph: { marginBottom: 12 },
  spaced: { marginTop: 12, marginBottom: 12 },
  subheading: { marginBottom: 4, fontFamily: FontFamily.sfProText.semibold },
  closing: { marginTop: 24, fontFamily: FontFamily.sfProText.semibold },
  list: { gap: Spacing.sm, marginBottom: 12 },
  item: { flexDirection: 'row', gap: 12, paddingLeft: Spacing.xs },
  mark: { color: colors.primary, fontFamily: FontFamily.sfProText.bold },
  itemText: { flex: 1 },
}));
