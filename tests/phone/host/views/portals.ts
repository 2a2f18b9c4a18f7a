import type { NativeView, ViewRenderer } from '../drawing/native-view'

const hosts = new Map<string, HTMLElement>()
/** The portals of each portal host, by the host's name. A portal may be rendered before its host. */
const waiting = new Map<string, Set<NativeView>>()

/** Whether the view is displayed in a layer above the screens, not inside its React parent. */
export const isInPortal = ({ name, props }: NativeView) => name === 'PortalView' && !!props.hostName

/** A layer above the screens, in which portals are displayed. */
export const portalHostView: ViewRenderer = {
  draw: (family, { name }, before) => {
    if (name !== before.name) {
      hosts.set(name, family.element)
      for (const portal of waiting.get(name) ?? []) family.element.append(portal.element)
    }
    return ''
  },
}

const wholeScreen = { position: 'absolute', inset: undefined, left: 0, top: 0, width: innerWidth, height: innerHeight }

export const portalView: ViewRenderer = {
  layout: (props) => (props.hostName ? { ...props, ...wholeScreen } : props),
  draw: (family, { hostName }) => {
    if (!hostName) return ''
    const portals = waiting.get(hostName) ?? new Set()
    waiting.set(hostName, portals.add(family))
    const host = hosts.get(hostName)
    if (host && family.element.parentElement !== host) queueMicrotask(() => host.append(family.element))
    return ''
  },
}
