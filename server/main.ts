import { parseArgs } from 'node:util'
import { startBackEnd } from './back-end'
import { isScenarioName, scenarios } from './scenarios'

const { values } = parseArgs({
  options: { scenario: { type: 'string', default: 'default' }, port: { type: 'string', default: '4000' } },
})
const names = Object.keys(scenarios).join(', ')

const start = async (scenario: string, port: number) => {
  if (!isScenarioName(scenario)) throw new Error(`No scenario "${scenario}". There are: ${names}`)
  const { domain, world } = await startBackEnd({ scenario, port })
  world.isLively = true

  console.log(`Stand-in server on http://${domain}, scenario "${scenario}" of: ${names}`)
  for (const { name, email, password } of world.users.values()) {
    if (password) console.log(`  sign in as ${name}: ${email}, password ${password}`)
  }
}

start(values.scenario, Number(values.port)).catch((error: Error) => {
  console.error(error.message)
  process.exitCode = 1
})
