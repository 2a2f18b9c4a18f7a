import type { builtInConfig } from './built-in-config'

/** The type of the configuration after its conditional values are resolved. */
type Resolved<Value> = Value extends readonly unknown[]
  ? Value
  : Value extends object
    ? keyof Value extends `@${string}`
      ? Value[keyof Value]
      : { [Key in keyof Value]: Resolved<Value[Key]> }
    : Value

/** Settings without a default value. Only the server can set them. */
interface RemoteOnly {
  features: { showPrideTheme?: boolean }
}

export type Configuration = Resolved<typeof builtInConfig> & RemoteOnly

type PathsOf<Value> = Value extends readonly unknown[]
  ? never
  : Value extends object
    ? { [Key in keyof Value & string]-?: Key | `${Key}.${PathsOf<Value[Key]>}` }[keyof Value & string]
    : never

/** All paths of the configuration, such as "features.show-logout". */
export type ConfigPath = PathsOf<Configuration>

type ValueIn<Value, Path> = Path extends keyof Value
  ? Value[Path]
  : Path extends `${infer Key}.${infer Rest}`
    ? Key extends keyof Value
      ? ValueIn<Value[Key], Rest>
      : never
    : never

export type ConfigValue<Path extends ConfigPath> = ValueIn<Configuration, Path>
