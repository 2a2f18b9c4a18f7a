import type * as native from './window-insets'

export const areWindowInsetsKnown: typeof native.areWindowInsetsKnown = () => true

export const useAreWindowInsetsKnown: typeof native.useAreWindowInsetsKnown = areWindowInsetsKnown
