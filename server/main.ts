import { parseArgs } from 'node:util'
import { startBackEnd } from './back-end'
import { isScenarioName, scenarios } from './scenarios'

const { values } = parseArgs({
  options: { scenario: { type: 'string', default: 'default' }, port: { type: 'string', default: '4000' } },
})

if (!isScenarioName(values.scenario)) {
  console.error(`No scenario "${values.scenario}". There are: ${Object.keys(scenarios).join(', ')}`)
  process.exit(1)
}

const { domain, world } = await startBackEnd({ scenario: values.scenario, port: Number(values.port) })

console.log(`Back end on http://${domain}, scenario "${values.scenario}" of: ${Object.keys(scenarios).join(', ')}`)
for (const { name, email, password } of world.users.values()) {
  if (password) console.log(`  sign in as ${name || 'a newcomer'}: ${email}, password ${password}`)
}
