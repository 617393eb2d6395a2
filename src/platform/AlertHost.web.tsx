import { useSyncExternalStore } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useTheme } from '@/theme/ThemeProvider';
import { alertQueue } from './alert.web';

/** Stands above the navigation, since an alert may outlive the screen that showed it. */
export function AlertHost() {
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.first, alertQueue.first);
  const { colors } = useTheme();
  if (!alert) return null;

  const cancelButton = alert.buttons.find((button) => button.style === 'cancel');
  const dismiss = () => alert.cancelable && alertQueue.close(alert, cancelButton);
  return (
    <Modal key={alert.id} transparent animationType="fade" onRequestClose={dismiss}>
      <View style={[styles.backdrop, { backgroundColor: colors.modalBackdrop }]}>
        <View role="alertdialog" aria-label={alert.title} style={[styles.card, { backgroundColor: colors.surface }]}>
          <Text style={[styles.title, { color: colors.textPrimary }]}>{alert.title}</Text>
          {alert.message ? (
            <ScrollView style={styles.message}>
              <Text style={[styles.messageText, { color: colors.textSecondary }]}>{alert.message}</Text>
            </ScrollView>
          ) : null}
          <View style={styles.buttons}>
            {alert.buttons.map((button) => (
              <Pressable
                key={button.text}
                role="button"
                onPress={() => alertQueue.close(alert, button)}
                style={({ pressed }) => [styles.button, pressed && styles.pressed]}
              >
                <Text
                  style={[styles.buttonText, { color: button.style === 'destructive' ? colors.error : colors.link }]}
                >
                  {button.text}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
        {/* The browser gives the focus to what comes first, which has to be a button of the alert. */}
        <Pressable style={StyleSheet.absoluteFill} onPress={dismiss} accessible={false} tabIndex={-1} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  card: {
    zIndex: 1,
    width: '100%',
    maxWidth: 340,
    maxHeight: '100%',
    borderRadius: 16,
    paddingTop: 20,
    paddingHorizontal: 20,
    paddingBottom: 8,
  },
  title: { fontSize: 18, fontWeight: '700', lineHeight: 28 },
  message: { flexGrow: 0, marginTop: 4 },
  messageText: { fontSize: 15, lineHeight: 24 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: 12 },
  button: { minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  pressed: { opacity: 0.6 },
  buttonText: { fontSize: 15, fontWeight: '700' },
});
