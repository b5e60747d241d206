namespace Common.Utility;

/// <summary>Makes an object from the arguments of its constructor.</summary>
public delegate object ObjectActivator(params object?[] args);
