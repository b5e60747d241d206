namespace Common.Serialization.Core;

public delegate object? GenericGetter(object target);
