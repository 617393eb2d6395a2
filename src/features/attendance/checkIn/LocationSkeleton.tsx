import { StyleSheet, View } from 'react-native';
import { SkeletonBase } from '@/components/SkeletonBase';
import { Radius } from '@/theme';
import { AttendanceLocationRow } from './AttendanceLocationRow';

const ANY_PLACE = {
  id: '',
  name: ' ',
  latitude: 0,
  longitude: 0,
  attendance_allow_range: 0,
  distanceMeters: null,
  isNearest: false,
  isWithinRange: false,
};

/** Stands for the school's place until it is known, as high as its row: that depends on the language. */
export const LocationSkeleton = ({ isDistanceAwaited }: { isDistanceAwaited: boolean }) => (
  <View aria-hidden>
    <View style={styles.unseen}>
      <AttendanceLocationRow location={ANY_PLACE} position={1} isDistanceAwaited={isDistanceAwaited} />
    </View>
    <SkeletonBase borderRadius={Radius.md} style={styles.cover} />
  </View>
);

const styles = StyleSheet.create({
  unseen: { opacity: 0 },
  cover: { position: 'absolute', height: '100%' },
});
