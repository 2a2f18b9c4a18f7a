import type * as native from './window-insets'

export const hasWindowInsets: typeof native.hasWindowInsets = () => true

export const useHasWindowInsets: typeof native.useHasWindowInsets = hasWindowInsets
