/*
 * Builds the storeys once in OnStart by cloning the tagged middle sprites of the parent object and
 * lifting the top ones by the same amount. The scaffolding sprites are gathered in
 * constructionPieces on the way and hidden. From then on OnUpdate compares the item's view state
 * with the last one and switches those pieces when it changes.
 */
using System.Numerics;

namespace Vorn.Scenic;

/// <summary>
/// Stands below a tile object that grows with its level: a middle segment for each storey, and the scaffolding while it is
/// being built.
/// </summary>
public sealed class TileObjectDisplayObjectStackable : SceneScript
{
    /// <summary>From one middle segment to the next.</summary>
    public Vector3 Size = new(0, 0.6f, 0);

    private readonly List<SceneObject> constructionPieces = [];
    private TileObjectDisplayObject parentDisplayObject = null!;
    private TileObjectViewState lastViewState;

    protected override void OnStart()
    {
        parentDisplayObject = Object.Parent!.Get<TileObjectDisplayObject>()!;
        // The sprite that is already there is the first storey, so level 3 needs 2 copies. Level 0
        // gives -1, which clones nothing and moves nothing.
        int copies = parentDisplayObject.Model!.Definition.BuildingLevel - 1;
        // A middle segment is required, since First throws without one; the top segment may be
        // missing.
        Stack(parentDisplayObject.GetTransformsByTag("segment-middle").First(), copies);
        Move(parentDisplayObject.GetTransformsByTag("segment-top").Take(1), copies);

        constructionPieces.AddRange(parentDisplayObject.GetTransformsByTag("construct-bottom").Take(1).Select(piece => piece.Object));
        // Kept as a list because the tops are walked twice, to lift them and to collect them.
        // Without a middle piece of scaffolding they stay where they are.
        var tops = parentDisplayObject.GetTransformsByTag("construct-top").ToList();
        if (parentDisplayObject.GetTransformsByTag("construct-middle").FirstOrDefault() is { } middle)
        {
            constructionPieces.Add(middle.Object);
            constructionPieces.AddRange(Stack(middle, copies));
            Move(tops, copies);
        }

        constructionPieces.AddRange(tops.Select(piece => piece.Object));
        EnableConstruction(false);
    }

    protected override void OnUpdate()
    {
        var viewState = parentDisplayObject.Model!.ViewState;
        if (viewState == lastViewState)
            return;

        lastViewState = viewState;
        EnableConstruction(viewState == TileObjectViewState.Constructing);
    }

    private void EnableConstruction(bool enable)
    {
        foreach (var piece in constructionPieces)
            piece.SetActive(enable);
    }

    private List<SceneObject> Stack(Transform template, int copies)
    {
        var pieces = new List<SceneObject>();
        for (int i = 1; i <= copies; i++)
        {
            var copy = template.Object.Clone(parentDisplayObject.Object);
            // With the default Size the second copy sits 1.2 above the template.
            copy.Transform.LocalPosition += Size * i;
            pieces.Add(copy);
        }

        return pieces;
    }

    private void Move(IEnumerable<Transform> pieces, int copies)
    {
        foreach (var piece in pieces.ToList())
            piece.LocalPosition += Size * Math.Max(copies, 0);
    }
}
