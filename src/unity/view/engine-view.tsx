import { requireNativeComponent, type ViewProps } from 'react-native'

/** What the 3D engine draws. It fills the view around it. */
export const EngineView = requireNativeComponent<ViewProps>('UnityView')
