import { TotemProgressType, TotemTemperature } from '@/core/enums'

const needBar = (type: TotemProgressType) => ({
  type,
  max: 100,
  temperature: [
    { name: TotemTemperature.Red, minValue: 0 },
    { name: TotemTemperature.Yellow, minValue: 30 },
    { name: TotemTemperature.Green, minValue: 60 },
  ],
})

/** Where each need of a totem is fulfilled, and from where on it feels better. */
export const needBars = {
  [TotemProgressType.Appetite]: needBar(TotemProgressType.Appetite),
  [TotemProgressType.Communication]: needBar(TotemProgressType.Communication),
  [TotemProgressType.Leisure]: needBar(TotemProgressType.Leisure),
}
