/*
 * Moves the particles of each playing system once per frame and turns them into textured quads
 * when the system is drawn. The living ones fill the first Alive places of two arrays that run in
 * step, one for motion and one for pictures. MoveAll calls Move, which ages particles, drops the
 * dead and then sends out new ones through Emit and Send. Draw changes no particle; Fill works out
 * size, colour and fading from the age alone.
 */
using System.Numerics;
using Common.Math;

namespace Engine;

public sealed partial class ParticleSystem
{
    private const float Degree = MathF.PI / 180;

    /// <summary>
    /// Enabled systems only: OnEnable adds and OnDisable removes. MoveAll walks this list, so
    /// neither may happen during its loop, or the enumeration throws.
    /// </summary>
    private static readonly List<ParticleSystem> Systems = [];

    private readonly UiMesh mesh = new();
    private Particle[] particles = [];
    private AtlasSprite[] pictures = [];

    public override Box Bounds
    {
        get
        {
            if (Alive == 0)
                return Box.Around(Transform.Position, Vector3.Zero);
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (ref readonly var particle in particles.AsSpan(0, Alive))
            {
                // The full height at its largest, twice the half height that Fill uses, so a
                // square picture stays inside however it is turned. Growth below 1 counts as 1,
                // since the particle starts at full size.
                var reach = new Vector2(particle.Size * Math.Max(1, Growth));
                (min, max) = (Vector2.Min(min, particle.Position - reach), Vector2.Max(max, particle.Position + reach));
            }
            return new Box(new Vector3(min, 0), new Vector3(max, 0)).Within(Transform.World);
        }
    }

    /// <summary>Lets everything fly on, once per frame.</summary>
    internal static void MoveAll()
    {
        foreach (var system in Systems)
        {
            if (system.Playing && !system.paused)
            {
                system.Move();
                system.Changed();
            }
        }
    }

    private protected override void Measure(ref DrawItem item, Span<Vertex> corners)
    {
        item.Queue = Queue;
        item.Texture = null;
        var bounds = Bounds;
        item.Bounds = Alive == 0 ? default : new Rect(bounds.Min.X, bounds.Min.Y, bounds.Max.X, bounds.Max.Y);
    }

    private protected override void Draw(IBackend target)
    {
        mesh.Clear();
        ref readonly var world = ref Transform.World;
        for (int i = 0; i < Alive; i++)
            Fill(mesh.Add(pictures[i].Texture, 1), particles[i], pictures[i], world);
        mesh.Draw(target);
    }

    private static float OneOf(FloatRange range) => range.Lerp(Rnd.Value);

    private void Move()
    {
        // Held at 0 so that strong drag in a long frame stops a particle instead of reversing it:
        // Drag 5 and 0.3 seconds would give -0.5.
        float dt = Time.Delta, slower = Math.Max(0, 1 - Drag * dt);
        for (int i = 0; i < Alive; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += dt;
            if (particle.Age >= particle.Life)
            {
                // The order does not matter: the last one takes the place.
                (particle, pictures[i]) = (particles[--Alive], pictures[Alive]);
                // The particle moved into this place has not been aged yet, so the same index is
                // visited again.
                i--;
                continue;
            }
            particle.Speed = particle.Speed * slower + Gravity * dt;
            particle.Position += particle.Speed * dt;
            particle.Turn += particle.Spin * dt;
        }
        if (!sending)
            return;
        sentFor += dt;
        // Fractions are carried over: at Rate 10 and 0.05 seconds per frame, one particle leaves
        // every second frame. What Emit refuses because Max is reached is not made up later.
        due += Rate * dt;
        Emit((int)due);
        due -= (int)due;
        sending = Loops || sentFor < Duration;
    }

    private void Send()
    {
        var picture = UiSkin.Picture(Sprites[Rnd.Range(0, Sprites.Length)], Atlas);
        // Emit has checked Alive against Max, so after this there is a free place in both arrays.
        if (particles.Length < Max)
        {
            Array.Resize(ref particles, Max);
            Array.Resize(ref pictures, Max);
            // Room for all of them at once: later frames shall need no memory.
            mesh.Add(picture.Texture, Max);
        }
        var (sin, cos) = MathF.SinCos(OneOf(Direction) * Degree);
        pictures[Alive] = picture;
        particles[Alive++] = new Particle
        {
            Position = new Vector2(Rnd.Value - 0.5f, Rnd.Value - 0.5f) * Area,
            Speed = new Vector2(cos, sin) * OneOf(Speed),
            Life = OneOf(Life),
            Size = OneOf(Size),
            Turn = OneOf(Turn) * Degree,
            Spin = OneOf(Spin) * Degree,
        };
    }

    private void Fill(Span<Vertex> corners, in Particle particle, AtlasSprite picture, in Matrix4x4 world)
    {
        float age = particle.Age / particle.Life, half = particle.Size * float.Lerp(1, Growth, age) / 2;
        var (sin, cos) = MathF.SinCos(particle.Turn);
        var up = new Vector2(-sin, cos) * half;
        var right = new Vector2(cos, sin) * (half * picture.Pixels.Width / picture.Pixels.Height);
        // The lower of the two ramps wins. With FadeIn 0.1 and FadeOut 0.3, ages 0.05 and 0.85
        // both give one half; a fade of 0 is skipped, which also avoids dividing by it.
        float alpha = Math.Clamp(Math.Min(FadeIn <= 0 ? 1 : age / FadeIn, FadeOut <= 0 ? 1 : (1 - age) / FadeOut), 0, 1);
        var color = Color32.Lerp(Color, EndColor, age).Faded(alpha);
        var (paint, source) = (Glows ? color.Glowing : color.Premultiplied, picture.Source);
        // Corners go upper left, upper right, lower left, lower right as seen before turning.
        corners[0] = new Vertex(Vector2.Transform(particle.Position - right + up, world), new(source.Left, source.Top), paint);
        corners[1] = new Vertex(Vector2.Transform(particle.Position + right + up, world), new(source.Right, source.Top), paint);
        corners[2] = new Vertex(Vector2.Transform(particle.Position - right - up, world), new(source.Left, source.Bottom), paint);
        corners[3] = new Vertex(Vector2.Transform(particle.Position + right - up, world), new(source.Right, source.Bottom), paint);
    }
}
