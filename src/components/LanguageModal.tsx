import Check from 'lucide-react-native/icons/check';
import { View } from 'react-native';
import type { LanguageCode } from '@/i18n/languageCode';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import { AppText } from './AppText';
import { Dialog } from './Dialog';
import { ChinaFlag, MyanmarFlag, UnitedKingdomFlag } from './flags';
import { Touchable } from './Touchable';

const LANGUAGES = [
  { code: 'en', nameKey: 'settings.english', nativeName: 'English', Flag: UnitedKingdomFlag },
  { code: 'mm', nameKey: 'settings.myanmar', nativeName: 'မြန်မာ', Flag: MyanmarFlag },
  { code: 'zh', nameKey: 'settings.chinese', nativeName: '中文', Flag: ChinaFlag },
] as const;

type LanguageModalProps = {
  visible: boolean;
  selectedLanguage?: string;
  closedBy?: 'tapBeside' | 'closeButton';
  onClose: () => void;
  /** Called for the language in force too. */
  onSelectLanguage: (code: LanguageCode) => void;
};

/** Asks for a language and leaves the change to its caller. */
export function LanguageModal({ selectedLanguage, closedBy = 'closeButton', ...props }: LanguageModalProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const choose = (code: LanguageCode) => {
    props.onSelectLanguage(code);
    props.onClose();
  };
  return (
    <Dialog visible={props.visible} title={t('settings.selectLanguage')} closedBy={closedBy} onClose={props.onClose}>
      <View style={styles.rows}>
        {LANGUAGES.map(({ code, nameKey, nativeName, Flag }) => {
          const isSelected = code === selectedLanguage;
          return (
            <Touchable
              key={code}
              aria-label={t(nameKey)}
              aria-selected={isSelected}
              onPress={() => choose(code)}
              style={[styles.row, isSelected && styles.selected]}
            >
              <View style={styles.flag}>
                <Flag />
              </View>
              <View style={styles.texts}>
                <AppText look="label">{t(nameKey)}</AppText>
                <AppText look="detail">{nativeName}</AppText>
              </View>
              {isSelected ? <Check size={moderateScale(20)} color={colors.primary} /> : null}
            </Touchable>
          );
        })}
      </View>
    </Dialog>
  );
}

const createStyles = styleFactory((colors) => ({
  rows: { gap: Spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.md,
    minHeight: moderateScale(60),
    paddingVertical: Spacing.sm,
    paddingHorizontal: Spacing.md,
    borderRadius: Radius.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
  selected: { borderColor: colors.primary, backgroundColor: `${colors.primary}10` },
  flag: {
    width: moderateScale(32),
    height: moderateScale(32),
    overflow: 'hidden',
    borderRadius: Radius.sm,
    borderWidth: 1,
    borderColor: colors.border,
  },
  texts: { flex: 1, gap: 2 },
}));
