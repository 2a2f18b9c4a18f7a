import type { SharedValue } from 'react-native-reanimated'
import { BehaviorSubject } from 'rxjs'

const createMotion = <Props extends object>(initialProps: Props) => {
  const subject = new BehaviorSubject(initialProps)
  const props$ = subject.asObservable()
  return {
    setAnimatedProps: (props: Partial<Props>) => subject.next({ ...subject.value, ...props }),
    onGetAnimatedProps: () => props$,
  }
}

// How far the lists are scrolled that the 3D view makes room for.

const onTotemScreen = createMotion({
  totemCustomizationScrollYOffset: null as SharedValue<number> | null,
  isTotemCustomizationOutfitsActive: false,
  /** How much lower the scene stands among the outfits. */
  outfitsShift: 0,
})

export const unityTotemScreenAnimationController = {
  ...onTotemScreen,
  setTotemCustomizationOutfits: () => onTotemScreen.setAnimatedProps({ isTotemCustomizationOutfitsActive: true }),
  resetTotemCustomizationOutfits: () => onTotemScreen.setAnimatedProps({ isTotemCustomizationOutfitsActive: false }),
}

export const unityShopTotemCustomizationAnimationController = createMotion({
  scrollYOffset: null as SharedValue<number> | null,
})
