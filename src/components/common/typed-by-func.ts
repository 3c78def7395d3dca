interface Typed<Request, Result> {
  func: (request: Request) => Promise<Result>
  params?: Partial<NoInfer<Request>>
  value?: Result
  onInput?: (result: Result | undefined) => unknown
  checkEmpty?: (result: NoInfer<Result>) => boolean
}

type Props<Own, Request, Result> = Omit<Own, keyof Typed<Request, Result>> &
  Pick<Typed<Request, Result>, keyof Own & keyof Typed<Request, Result>>

/**
 * The type of a component that loads with `func`: that function gives their types to its parameters
 * and to the result that the component hands back.
 */
export type TypedByFunc<Component extends { $props: object }> = new <Request, Result>(
  props: Props<Component['$props'], Request, Result>,
) => Omit<Component, '$props'> & { $props: Props<Component['$props'], Request, Result> }
