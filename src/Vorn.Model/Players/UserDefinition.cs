/*
 * Gives users a definition class of their own, without further properties.
 */
namespace Vorn.Model;

public sealed class UserDefinition : RootDefinition;
