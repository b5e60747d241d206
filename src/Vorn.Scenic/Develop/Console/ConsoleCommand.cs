using System.Reflection;

namespace Vorn.Scenic;

public sealed record ConsoleCommand(string Name, string DefaultParameters, MethodInfo MethodInfo);
