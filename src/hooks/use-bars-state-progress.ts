import { needBars } from '@/resources/catalogues/need-bars'
import { useTotemProgressState } from './current-user'

export const useTotemProgressBarsConfigs = () => needBars

const fractionOf = (max: number, points = 0) => (max > 0 ? points / max : 0)

/** How full the totem's need bars are: 1 is full, and more is possible. */
export const useBarsStateProgress = () => {
  const { appetite, communication, leisure } = useTotemProgressState()
  const bars = useTotemProgressBarsConfigs()
  return {
    appetiteProgress: fractionOf(bars.appetite.max, appetite),
    communicationProgress: fractionOf(bars.communication.max, communication),
    leisureProgress: fractionOf(bars.leisure.max, leisure),
  }
}
