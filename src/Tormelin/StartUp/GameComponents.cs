namespace Tormelin;

/// <summary>The assemblies whose components blueprints may name.</summary>
public static class GameComponents
{
    public static void Register()
    {
        ComponentTypes.Register(typeof(Playfield).Assembly);
        ComponentTypes.Register(typeof(GameComponents).Assembly);
    }
}
