namespace Common.Serialization.Core;

/// <returns>The object written into; a boxed structure is changed in its box.</returns>
public delegate object GenericSetter(object target, object? value);
