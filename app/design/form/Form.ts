export type Validator<Value = never> = (value: Value) => boolean;

export type FormElement = {
  value: unknown;
  /** The field's input, for screens that move the focus. */
  element: unknown;
  validator?: Validator;
  /** Whether every new value is validated. */
  validateOnChange: boolean;
  /** Absent until the field is first validated. */
  valid?: boolean;
  error?: unknown;
};

/** `data` holds the values of the fields that pass, `errors` an entry for each one that fails. */
export type ValidationResult<Values> = { errors: Record<string, unknown> } & (
  | { valid: true; data: Values }
  | { valid: false; data: Partial<Values> }
);

/** Holds the values and the validity of one screen's fields, which register themselves under an id. */
export class Form<Values = Record<string, unknown>> {
  readonly elements: Record<string, FormElement> = {};

  /** Registering an id again resets its value and validity. */
  register(id: string, element?: unknown, validator?: Validator | null, validateOnChange = false) {
    this.elements[id] = { value: '', element, validator: validator ?? undefined, validateOnChange };
  }

  setElement(id: string, element: unknown) {
    this.elements[id].element = element;
  }

  getElementValue(id: string): unknown {
    return this.elements[id] ? this.elements[id].value : '';
  }

  setValue(id: string, value: unknown) {
    const record = this.elements[id];
    record.value = value;
    if (record.validateOnChange) {
      this.onBlur(id);
    }
  }

  /** Validates the current value. */
  onBlur(id: string) {
    const record = this.elements[id];
    record.valid = record.validator ? record.validator(record.value as never) : true;
  }

  elementValid(id: string): boolean | undefined {
    return this.elements[id] ? this.elements[id].valid : true;
  }

  /** Doesn't run the validators: a field with a validator that has never run counts as invalid. */
  validate(): ValidationResult<Values> {
    const data: Record<string, unknown> = {};
    const errors: Record<string, unknown> = {};
    for (const [id, { value, validator, valid, error }] of Object.entries(this.elements)) {
      if (!validator || valid) {
        data[id] = value;
      } else {
        errors[id] = error;
      }
    }
    return { valid: Object.keys(errors).length === 0, data, errors } as ValidationResult<Values>;
  }
}
