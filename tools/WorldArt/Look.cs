namespace WorldArt;

/// <summary>How somebody is dressed.</summary>
internal sealed record Look(Paint Clothes, Paint Hair, Paint? Hat = null, bool Skirt = false)
{
    public Paint Skin { get; init; } = 0xFFCFA0;

    public Paint Trousers { get; init; } = Colors.Slate.To(Colors.Timber, 0.4f);

    public Paint? Apron { get; init; }

    public bool Moustache { get; init; }

    /// <summary>For who is so large that a face of four pixels does not do.</summary>
    public bool BigEyes { get; init; }

    /// <summary>The hat is a headscarf.</summary>
    public bool Scarf { get; init; }

    /// <summary>The hat is a porter's cap.</summary>
    public bool Cap { get; init; }

    public Paint? Beard { get; init; }

    /// <summary>Grow in the hair of who has stood still for long.</summary>
    public bool Flowers { get; init; }
}
