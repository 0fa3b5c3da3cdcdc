/** Stands where a name is wrong. Nothing fits it, so the type check fails and prints the text. */
export interface Mistake<Text extends string> {
  readonly mistake: Text;
}

type NoSuchStatePath = Mistake<'the state has no such path'>;

/** What "__uconcat" takes: rows to append, and the field by which those already there are known. */
interface Concat<Row> {
  field: keyof Row & string;
  list: readonly Row[];
}

type Field<Holder, Name> = Name extends keyof Holder ? Holder[Name] : NoSuchStatePath;

type Step<Holder, Name> = Name extends `${infer List}[${number}]`
  ? NonNullable<Field<Holder, List>> extends readonly (infer Row)[]
    ? Row
    : NoSuchStatePath
  : Name extends `${infer List}__uconcat`
    ? NonNullable<Field<Holder, List>> extends readonly (infer Row)[]
      ? Concat<Row>
      : NoSuchStatePath
    : Field<Holder, Name>;

/**
 * The type at "tabs[0].count". Only the path that is written gets walked: listing all paths of a state instead would
 * grow with every record in it.
 */
export type ValueAt<Holder, Path> = Path extends `${infer Name}.${infer Rest}`
  ? ValueAt<NonNullable<Step<Holder, Name>>, Rest>
  : Step<Holder, Path>;

/** What a commit may write to "state.tabs[0].count". */
export type CommitValue<State, Path> = string extends Path
  ? Mistake<'a computed path is committed with commitAt'>
  : Path extends `state.${infer Rest}`
    ? ValueAt<State, Rest>
    : Mistake<'a path begins with state.'>;

export type HasPath<State, Path> = [Extract<ValueAt<State, Path>, NoSuchStatePath>] extends [never]
  ? true
  : unknown extends ValueAt<State, Path>
    ? true
    : false;
