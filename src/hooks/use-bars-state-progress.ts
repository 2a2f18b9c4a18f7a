import { useTotemProgressState } from './current-user'
import { useTotemProgressBarsConfigs } from './use-totem'

const fractionOf = ({ max = 0 } = {}, points = 0) => (max > 0 ? Math.max(0, points) / max : 0)

/** How full the bars for the totem's needs are, such as hunger. 1 is full, and higher values are possible. */
export const useBarsStateProgress = () => {
  const { appetite, communication, leisure } = useTotemProgressState()
  const bars = useTotemProgressBarsConfigs()
  return {
    appetiteProgress: fractionOf(bars.appetite, appetite),
    communicationProgress: fractionOf(bars.communication, communication),
    leisureProgress: fractionOf(bars.leisure, leisure),
  }
}
