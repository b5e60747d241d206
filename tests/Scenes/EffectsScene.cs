/*
 * Lays out each blueprint under Particles/, save those in /parts/, in a grid over grass, and gives
 * it an Again that restarts its particle systems on a fixed beat.
 */
using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>All effects made of particles, again and again.</summary>
public sealed class EffectsScene : TestScene
{
    private const float SecondsBetween = 3.5f;

    protected override void Build()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.Size, camera.Transform.LocalPosition) = (5.5f, new Vector3(0, 0, -20));
        var ground = new SceneObject("ground").Add<MeshRenderer>();
        ground.SharedMesh = Mesh.Quad(new Rect(-20, -10, 20, 10), new Rect(0, 0, 2.5f, 2.5f));
        ground.SharedMaterial = new Material { Texture = Assets.Get<Texture>("ground-grass"), Queue = 2000 };

        string[] effects =
            [.. Assets.Aliases<SceneObject>()
                .Where(alias => alias.StartsWith("Particles/", StringComparison.Ordinal)
                    && !alias.Contains("/parts/", StringComparison.Ordinal))];
        for (int i = 0; i < effects.Length; i++)
        {
            var effect = Blueprint.Create(effects[i]);
            // Four to a row: effect 5 stands at x = 1 * 4.5 - 6.75 = -2.25, y = 3 - 3.5 = -0.5 and
            // z = -5.
            effect.Transform.LocalPosition = new Vector3(i % 4 * 4.5f - 6.75f, 3 - i / 4 * 3.5f, -i);
            effect.Add<Again>();
        }
    }

    private sealed class Again : SceneScript
    {
        private double next = SecondsBetween;

        protected override void OnUpdate()
        {
            if (Time.Now < next)
                return;
            // Counting from the planned time, not from now, keeps the delays of late frames from
            // adding up.
            next += SecondsBetween;
            foreach (var system in Object.GetAllBelow<ParticleSystem>())
            {
                // Looping systems need no restart. The loop already visits the systems further
                // down, hence below: false.
                if (!system.Loops)
                    system.Play(below: false);
            }
        }
    }
}
