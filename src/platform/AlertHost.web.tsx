import { useState, useSyncExternalStore } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Touchable } from '@/components/Touchable';
import { WindowShield } from '@/components/WindowShield';
import { isRecent } from '@/dates/isRecent';
import { FontFamily, FontSize, Radius, styleFactory, useTheme } from '@/theme';
import { alertQueue, type OpenAlert } from './alert.web';
import { DOUBLE_TAP_MS } from './repeatedAlert';

/** Stands above the navigation, since an alert may outlive the screen that showed it. */
export function AlertHost() {
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.first, alertQueue.first);
  return alert ? <AlertCard key={alert.id} alert={alert} /> : null;
}

function AlertCard({ alert }: { alert: OpenAlert }) {
  const { colors } = useTheme();
  const styles = createStyles(colors);
  const [openedAt] = useState(Date.now);
  const cancelButton = alert.buttons.find((button) => button.style === 'cancel');
  const dismiss = () => alert.cancelable && alertQueue.close(alert, cancelButton);
  /** Whoever goes on tapping where it has opened must not close it unread. */
  const dismissByTap = () => !isRecent(openedAt, DOUBLE_TAP_MS) && dismiss();
  return (
    <Modal transparent animationType="fade" onRequestClose={dismiss}>
      <View style={styles.backdrop}>
        <View role="alertdialog" aria-label={alert.title} style={styles.card}>
          <AppText look="heading" style={styles.title}>
            {alert.title}
          </AppText>
          {alert.message ? (
            <ScrollView style={styles.message}>
              <AppText look="body" style={styles.messageText}>
                {alert.message}
              </AppText>
            </ScrollView>
          ) : null}
          <View style={styles.buttons}>
            {alert.buttons.map((button) => (
              <Touchable key={button.text} onPress={() => alertQueue.close(alert, button)} style={styles.button}>
                <AppText style={[styles.buttonText, button.style === 'destructive' && styles.destructive]}>
                  {button.text}
                </AppText>
              </Touchable>
            ))}
          </View>
        </View>
        {/* The browser gives the focus to what comes first, which has to be a button of the alert. */}
        <Pressable style={StyleSheet.absoluteFill} onPress={dismissByTap} accessible={false} tabIndex={-1} />
      </View>
      <WindowShield />
    </Modal>
  );
}

const createStyles = styleFactory((colors) => ({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    backgroundColor: colors.modalBackdrop,
  },
  card: {
    zIndex: 1,
    width: '100%',
    maxWidth: 340,
    maxHeight: '100%',
    borderRadius: Radius.lg,
    paddingTop: 20,
    paddingHorizontal: 20,
    paddingBottom: 8,
    backgroundColor: colors.surface,
  },
  title: { fontSize: FontSize.lg, lineHeight: 26 },
  message: { flexGrow: 0, marginTop: 6 },
  messageText: { fontSize: 15, lineHeight: 22 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: 12 },
  button: { minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  buttonText: {
    color: colors.isDark ? colors.link : colors.primaryDark,
    fontFamily: FontFamily.bold,
    fontSize: 15,
  },
  destructive: { color: colors.error },
}));
