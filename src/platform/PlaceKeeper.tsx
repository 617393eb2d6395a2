import type { ReactNode } from 'react';
import type { PlaceKeeperProps } from './placeKeeperTypes';

/** Stands beside a list, and keeps what is being read in its place when new rows come before it. A phone does so by itself. */
export const PlaceKeeper = <Row,>(_props: PlaceKeeperProps<Row>): ReactNode => null;
