namespace WorldArt;

/// <summary>How somebody is built and dressed.</summary>
internal sealed record Look(Paint Clothes, Paint Hair, Paint? Hat = null, bool Skirt = false)
{
    public Paint Skin { get; init; } = 0xFFCFA0;

    public Paint Trousers { get; init; } = Colors.Slate.To(Colors.Timber, 0.4f);

    /// <summary>Above 1 for the stout, below for the thin.</summary>
    public float Girth { get; init; } = 1;

    /// <summary>How much longer than usual they are.</summary>
    public float Legs { get; init; }

    /// <summary>Its size; children have large ones.</summary>
    public float Head { get; init; } = 1;

    /// <summary>Degrees by which the back is bent.</summary>
    public float Stoop { get; init; }

    /// <summary>Degrees by which the face is raised towards the player.</summary>
    public float Chin { get; init; } = 6;

    /// <summary>How far a foot swings forward.</summary>
    public float Pace { get; init; } = 0.075f;

    /// <summary>Unless set, long with a skirt and else short.</summary>
    public Hairdo? Hairdo { get; init; }

    public bool Glasses { get; init; }

    public Paint? Stripes { get; init; }

    public Paint? Collar { get; init; }

    /// <summary>A thing in one hand.</summary>
    public Action<Kit>? Holds { get; init; }

    /// <summary>A thing on the body, measured from the waist.</summary>
    public Action<Kit>? Carries { get; init; }

    /// <summary>A thing on top of the head.</summary>
    public Action<Kit>? Wears { get; init; }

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
