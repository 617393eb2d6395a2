import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import { View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { useIsOnItsWay } from '@/core/http/deliver';
import { useSending } from '@/core/http/useSending';
import { useAppTranslation } from '@/i18n/useAppTranslation';
import { FontFamily, inkOf, moderateScale, Radius, Spacing, styleFactory, useTheme } from '@/theme';
import type { Answer } from '../answers';
import type { AnswerChoice } from './answerChoices';
import { SheetSection } from './SheetSection';

type AnswerSectionProps = {
  choices: AnswerChoice[];
  given?: Answer;
  isChangeable?: boolean;
  color: string;
  /** Where an answer goes out from. */
  place: string;
  onAnswer: (answer: Answer) => Promise<void>;
};

/** Asks whether the reader comes, or says what was answered when that can no longer be changed. */
export function AnswerSection({ choices, given, isChangeable, color, place, onAnswer }: AnswerSectionProps) {
  const { t } = useAppTranslation();
  const { colors } = useTheme();
  const styles = createStyles(colors);
  // From the question whether it is meant to the server's reply: a second tap would ask and send again. Android may lose the
  // question, so that only the answer itself counts for other visits.
  const { isLoading: isAnswering, send } = useSending();
  const isOnItsWay = useIsOnItsWay(place);
  const recorded = isChangeable ? undefined : choices.find(({ answer }) => answer === given);

  return (
    <SheetSection Icon={CalendarCheck} title={t('announcement.willYouAttend')} color={color}>
      {recorded ? (
        <View style={[styles.choice, { borderColor: recorded.color, backgroundColor: `${recorded.color}1A` }]}>
          <Sign {...recorded} isFilled />
          <View style={styles.texts}>
            <AppText look="label" style={[styles.recorded, { color: inkOf(recorded.color, colors) }]}>
              {t(recorded.recordedKey ?? recorded.labelKey)}
            </AppText>
            <AppText look="detail">{t('announcement.responseRecorded')}</AppText>
          </View>
        </View>
      ) : (
        choices.map((choice) => {
          const isGiven = choice.answer === given;
          return (
            <Touchable
              key={choice.answer}
              aria-selected={isGiven}
              disabled={isAnswering || isOnItsWay}
              onPress={() => void send(() => onAnswer(choice.answer))}
              style={[styles.choice, isGiven && { borderColor: choice.color, backgroundColor: `${choice.color}1A` }]}
            >
              <Sign {...choice} />
              <AppText look="label" style={styles.texts}>
                {t(choice.labelKey)}
              </AppText>
            </Touchable>
          );
        })
      )}
    </SheetSection>
  );
}

function Sign({ sign, color, isFilled = false }: { sign: string; color: string; isFilled?: boolean }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  return (
    <View style={[styles.sign, { backgroundColor: isFilled ? color : `${color}1A` }]} aria-hidden>
      <AppText style={[styles.signText, { color: isFilled ? colors.white : inkOf(color, colors) }]}>{sign}</AppText>
    </View>
  );
}

const createStyles = styleFactory((colors) => ({
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: moderateScale(56),
    paddingVertical: Spacing.sm,
    paddingHorizontal: 12,
    borderRadius: Radius.md,
    borderWidth: 2,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1 },
  recorded: { fontFamily: FontFamily.bold },
  sign: {
    width: moderateScale(32),
    height: moderateScale(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: Radius.full,
  },
  signText: { fontFamily: FontFamily.bold, fontSize: moderateScale(16) },
}));
