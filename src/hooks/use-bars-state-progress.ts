import { useTotemProgressState } from './current-user'
import { useTotemProgressBarsConfigs } from './use-totem'

const fractionOf = ({ max = 0 } = {}, points = 0) => (max > 0 ? Math.max(0, points) / max : 0)

/** How full the totem's need bars are: 1 is full, and more is possible. */
export const useBarsStateProgress = () => {
  const { appetite, communication, leisure } = useTotemProgressState()
  const bars = useTotemProgressBarsConfigs()
  return {
    appetiteProgress: fractionOf(bars.appetite, appetite),
    communicationProgress: fractionOf(bars.communication, communication),
    leisureProgress: fractionOf(bars.leisure, leisure),
  }
}
