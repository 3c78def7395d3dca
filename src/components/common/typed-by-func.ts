interface FuncProps<Request, Result> {
  func: (request: Request) => Promise<Result>
  params?: Partial<NoInfer<Request>>
  value?: Result
  onInput?: (result: Result | undefined) => unknown
  checkEmpty?: (result: NoInfer<Result>) => boolean
}

type Props<Own, Request, Result> = Omit<Own, keyof FuncProps<Request, Result>> &
  Pick<FuncProps<Request, Result>, keyof Own & keyof FuncProps<Request, Result>>

/** Types a component that loads with a `func` prop: `params` and the result are inferred from it. */
export type TypedByFunc<Component extends { $props: object }> = new <Request, Result>(
  props: Props<Component['$props'], Request, Result>,
) => Omit<Component, '$props'> & { $props: Props<Component['$props'], Request, Result> }
