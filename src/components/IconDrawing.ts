import type { ComponentType } from 'react';

/** An icon whose size and colour the part around it decides: each icon of lucide is one. */
export type IconDrawing = ComponentType<{ size?: number; color?: string }>;
