import { subscribeToViewEvents } from '../drawing/events'
import { fabricRenderer, nativeDomModule } from '../drawing/fabric'
import type { Props, ShadowNode } from '../drawing/native-view'
import { setViewProps } from '../drawing/tree'
import { animationRealm, appRealm } from '../realm'
import { cssAnimations } from './css-animations'
import { createValueInRealm } from './transferables'

/** Installs the native code of the animation library Reanimated, which changes views without React. */
export const installAnimations = (guarded: (work: () => unknown) => unknown) => {
  const handlers = new Map<number, { name: string; tag: number; worklet: (time: number, event: object) => void }>()
  let lastId = 0
  subscribeToViewEvents((tag, name, event) => {
    for (const handler of handlers.values()) {
      if (handler.name !== name || (handler.tag !== tag && handler.tag !== -1)) continue
      const copy = Object.assign(new animationRealm.Object(), structuredClone(event), { eventName: name })
      guarded(() => handler.worklet(performance.now(), copy))
    }
  })

  appRealm.__reanimatedModuleProxy = {
    registerEventHandler: (worklet: object, name: string, tag: number) => {
      handlers.set(++lastId, {
        name,
        tag,
        worklet: createValueInRealm(worklet, animationRealm) as (time: number, event: object) => void,
      })
      return lastId
    },
    unregisterEventHandler: (id: number) => handlers.delete(id),
    getViewProp: async () => undefined,
    registerSensor: () => -1,
    unregisterSensor: () => {},
    getStaticFeatureFlag: () => false,
    setDynamicFeatureFlag: () => {},
    subscribeForKeyboardEvents: () => 0,
    unsubscribeFromKeyboardEvents: () => {},
    configureLayoutAnimationBatch: () => {},
    setShouldAnimateExitingForTag: () => {},
    setViewStyle: () => {}, // does nothing, because React renders these styles, too
    setCSSEventHandler: () => {},
    markNodeAsRemovable: () => {},
    unmarkNodeAsRemovable: () => {},
    unregisterCSSKeyframes: () => {},
    ...cssAnimations,
    runCSSTransition: () => {},
    unregisterCSSTransition: () => {},
    getSettledUpdates: () => [],
    registerPseudoStyles: () => {},
    unregisterPseudoStyles: () => {},
  }
  Object.assign(animationRealm, {
    _getAnimationTimestamp: () => performance.now(),
    _updateProps: (changes: { shadowNodeWrapper: ShadowNode; updates: Props }[]) => {
      for (const { shadowNodeWrapper, updates } of changes) setViewProps(shadowNodeWrapper.family, updates)
    },
    _maybeFlushUIUpdatesQueue: () => {},
    _measure: (node: ShadowNode) => {
      const [pageX, pageY, width, height] = nativeDomModule.getBoundingClientRect(node)
      return { x: node.family.layout.left, y: node.family.layout.top, width, height, pageX, pageY }
    },
    _dispatchCommand: (node: ShadowNode, name: string, values: unknown[]) =>
      fabricRenderer.dispatchCommand(node, name, values),
    _obtainProp: () => '',
    _notifyAboutProgress: () => {},
    _notifyAboutEnd: () => {},
    _setGestureState: () => {},
    _registriesLeakCheck: () => '',
  })
}
