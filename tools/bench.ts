import { benchActionBus, benchStorage } from './bench/framework'

/** Ratios measured in one run, so that they mean the same on any computer. */
const run = async () => {
  for (const bench of [benchActionBus, benchStorage]) {
    for (const line of await bench()) console.log(line)
  }
}

run()
