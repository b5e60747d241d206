namespace Engine;

/// <summary>Room without a picture: for what lies in it to be measured by, and to catch the pointer.</summary>
public sealed class UiSpace : UiWidget
{
    private protected override void Build(UiMesh target)
    {
    }
}
