/*
 * Builds the whole island under one object and returns it. IslandMap says which picture or
 * building stands where, and Open works from the ground up: sea and lawn, streets, plants,
 * buildings with their guests, then boats, people and birds, and last a camera. Buildings must
 * stand before Bird.OnEveryRoof, which looks for its spots among the children of what has been
 * built. Add makes a plain sprite, AddWithShadow gives it a shadow, and Build is used where a look
 * has a blueprint.
 */
using System.Numerics;
using Engine;
using Vorn.Scenic;

namespace Tormelin.Scenes;

/// <summary>An island with all that moves on it: water, smoke, sails, birds, boats, and people in the streets.</summary>
internal static class Island
{
    /// <summary>
    /// Ground draws at 2700 to 2702, so flat pictures at 2800 cover it and shadows at 2900 fall on
    /// both.
    /// </summary>
    private const int FlatQueue = 2800, ShadowQueue = 2900;

    /// <summary>What belongs to a building and moves; a little nearer to the viewer.</summary>
    private static readonly Dictionary<string, (string Blueprint, Vector3 At)> Guests = new()
    {
        ["windmill01_level1"] = ("Tiles/Objects/windmill01_sails", new(0, 0, -1)),
        ["trading_post01"] = ("Samples/griffin", new(0.3f, -0.55f, -1)),
    };

    public static SceneObject Open()
    {
        var island = new SceneObject("island");
        var map = IslandMap.Create();
        Ground.Lay(island);
        // Streets and cliffs lie below every shadow.
        foreach (var (picture, at) in map.Ground)
            Add(island, picture, at).Queue = FlatQueue;
        foreach (var (picture, at) in map.Plants)
            AddWithShadow(island, picture, at);
        var blueprints = Assets.Aliases<SceneObject>().ToHashSet();
        foreach (var (look, at) in map.Buildings)
        {
            var building = blueprints.Contains($"Tiles/Objects/{look}") ? Build(island, look, at) : AddWithShadow(island, look, at);
            // Every building ends up with a collider; one that its blueprint brings along is kept.
            if (building.Get<ScenicColliderBase>() == null)
                building.Add<MeshBoundsCollider>();
            if (Guests.TryGetValue(look, out var guest))
                Blueprint.Create(guest.Blueprint, building).Transform.LocalPosition = guest.At;
        }
        Sail(Add(island, "boat", new Vector3(-3, -10, 1000)), -1);
        Sail(Add(island, "boat_fisher", new Vector3(6, -8.5f, 1000)), 1);
        Walker.OnEveryStreet(island);
        Bird.OnEveryRoof(island);

        var camera = new SceneObject("camera");
        camera.Transform.LocalPosition = new Vector3(0, 1, -20);
        camera.Add<Camera>().Size = 8;
        camera.Add<Traveller>();
        return island;
    }

    private static SceneObject Build(SceneObject island, string name, Vector3 middle)
    {
        var building = Blueprint.Create($"Tiles/Objects/{name}", island);
        building.Name = name;
        // It stands on the lower corner of its footprint.
        building.Transform.LocalPosition = middle - new Vector3(building.Get<SpriteRenderer>()!.Offset, 0);
        return building;
    }

    /// <summary>Along the coast, again and again.</summary>
    private static void Sail(SpriteRenderer boat, int side)
    {
        var way = boat.Object.Add<TweenPosition>();
        // side sets the direction: the boat at (-3, -10) with side -1 sails to (-21, -1) in 60
        // seconds.
        var from = boat.Transform.LocalPosition;
        (way.From, way.To, way.Duration, way.Style) = (from, from + new Vector3(side * 18, 9, 0), 60, TweenStyle.Loop);
        // Only the boat that sails to the right is mirrored.
        boat.Transform.LocalScale = new Vector3(-side, 1, 1);
        way.Sample(0.4f, finished: false);
    }

    private static SceneObject AddWithShadow(SceneObject parent, string picture, Vector3 at)
    {
        var body = Add(parent, picture, at);
        // The shadow is a second renderer on the same object, so it moves with the body; its
        // picture has the same name in the shadows atlas.
        var shadow = body.Object.Add<SpriteRenderer>();
        (shadow.Atlas, shadow.Queue, shadow.Picture) = ("shadows", ShadowQueue, UiSkin.Find(picture, "shadows"));
        return body.Object;
    }

    private static SpriteRenderer Add(SceneObject parent, string picture, Vector3 at)
    {
        var thing = new SceneObject(picture, parent);
        thing.Transform.LocalPosition = at;
        var body = thing.Add<SpriteRenderer>();
        body.Sprite = picture;
        return body;
    }
}
