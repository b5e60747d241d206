using System.Numerics;
using Common.Math;

namespace Engine;

/// <summary>
/// Sends out many small pictures: smoke, sparks, leaves. Where a field is a range, each particle takes a value of its own from it.
/// Lengths are in units of the object, angles in degrees, times in seconds.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    /// <summary>Names of pictures; each particle takes one of them.</summary>
    public string[] Sprites = ["puff"];

    public string Atlas = "world";

    /// <summary>Begins by itself whenever the object is activated.</summary>
    public bool PlayOnEnable = true;

    /// <summary>Goes on until it is stopped, not only for <see cref="Duration"/>.</summary>
    public bool Loops = true;

    /// <summary>How long particles are sent out.</summary>
    public float Duration = 1;

    /// <summary>Per second.</summary>
    public float Rate = 10;

    /// <summary>At once when it begins.</summary>
    public int Burst;

    /// <summary>At the same time; while so many are alive, no more are sent out.</summary>
    public int Max = 100;

    public FloatRange Life = new(1, 1);

    public FloatRange Speed = new(1, 1);

    /// <summary>0 is to the right, 90 up.</summary>
    public FloatRange Direction = new(0, 360);

    /// <summary>Width and height of the rectangle in which particles appear.</summary>
    public Vector2 Area;

    /// <summary>Speed gained per second.</summary>
    public Vector2 Gravity;

    /// <summary>The part of the speed that is lost per second.</summary>
    public float Drag;

    /// <summary>Height of the picture.</summary>
    public FloatRange Size = new(0.2f, 0.2f);

    /// <summary>How many times as large it is in the end.</summary>
    public float Growth = 1;

    /// <summary>In the beginning.</summary>
    public FloatRange Turn;

    /// <summary>Per second.</summary>
    public FloatRange Spin;

    public Color32 Color = Color32.White, EndColor = Color32.White;

    /// <summary>Parts of the life in which it appears and vanishes.</summary>
    public float FadeIn = 0.1f, FadeOut = 0.3f;

    /// <summary>Adds light and hides nothing.</summary>
    public bool Glows;

    private bool sending, paused;
    private float sentFor, due;

    [field: Kept] public override int Queue { get; set; } = Material.DefaultQueue;

    /// <summary>Until the last particle is gone.</summary>
    public bool Playing => sending || Alive > 0;

    public int Alive { get; private set; }

    /// <param name="below">Also the systems of all objects below.</param>
    public void Play(bool below = true) => ForAll(below, static system => system.Begin());

    public void Pause(bool below = true) => ForAll(below, static system => system.paused = true);

    /// <summary>Sends out no more; what flies ends its life.</summary>
    public void Stop(bool below = true) => ForAll(below, static system => system.sending = false);

    public void Emit(int number)
    {
        for (int i = 0; i < number && Alive < Max; i++)
            Send();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Systems.Add(this);
        if (PlayOnEnable)
            Begin();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Systems.Remove(this);
        (sending, Alive) = (false, 0);
    }

    private void Begin()
    {
        if (paused)
        {
            paused = false;
            return;
        }
        (sending, sentFor, due) = (true, 0, 0);
        Emit(Burst);
    }

    private void ForAll(bool below, Action<ParticleSystem> act)
    {
        act(this);
        if (!below)
            return;
        foreach (var system in Object.GetAllBelow<ParticleSystem>())
        {
            if (system != this)
                act(system);
        }
    }
}
