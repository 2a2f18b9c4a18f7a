import { requireNativeComponent, type ViewProps } from 'react-native'

/** The native view of the 3D engine. */
export const EngineView = requireNativeComponent<ViewProps>('UnityView')
