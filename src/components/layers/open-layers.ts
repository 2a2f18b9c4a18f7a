import { BehaviorSubject } from 'rxjs'

/** What stands over the screens, from the bottom up. The banner follows, and alerts are above everything. */
export const layers = ['sheets', 'menus'] as const
export type Layer = (typeof layers)[number]

const open = new BehaviorSubject<readonly Layer[]>([])

export const openLayers$ = open.asObservable()

/** Takes what lies below a layer from the Tab key and from screen readers; the returned function gives it back. */
export const coverBelow = (layer: Layer) => {
  open.next([...open.value, layer])
  return () => open.next(open.value.toSpliced(open.value.lastIndexOf(layer), 1))
}
