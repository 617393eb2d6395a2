import { StyleSheet, Text, View } from 'react-native';

/** Holds a name in a tab's stack that nothing opens there: the real screen lies above the tabs. */
export const PlaceholderScreen = () => (
  <View style={styles.screen}>
    <Text style={styles.text}>Coming Soon</Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#E8F4F8' },
  text: { fontSize: 18, fontWeight: '600', color: '#6B7280' },
});
