namespace Vorn.Scenic;

/// <summary>The input of one frame, on its way from the topmost window down. Only valid while it is handed around.</summary>
public sealed class InputEventArgs : EventArgs
{
    public ScenicInputHandler InputHandler { get; internal set; } = null!;

    /// <summary>In seconds.</summary>
    public float DeltaTime { get; internal set; }

    public bool IsUsed { get; internal set; }

    /// <summary>Keeps it from the windows below.</summary>
    public void Use() => IsUsed = true;
}
