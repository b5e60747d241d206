namespace Tormelin;

/// <summary>An offer and the cell that shows it.</summary>
public sealed class OfferItemBridge(OfferItem offerItem) : IDisposable
{
    public OfferItem OfferItem => offerItem;

    public DialogueOfferItemContainer? View { get; private set; }

    /// <returns>The new cell, which has yet to be loaded.</returns>
    public DialogueOfferItemContainer Initialize(SceneObject parent, SceneObject? blueprint, string name)
    {
        var cell = ScenicUIHelper.CreateChild(parent, blueprint);
        cell.Name = name;
        View = cell.Get<DialogueOfferItemContainer>()
            ?? throw new InvalidOperationException($"{blueprint}: a cell needs a {nameof(DialogueOfferItemContainer)}.");
        View.SetOfferItem(offerItem);
        return View;
    }

    public void Dispose()
    {
        View?.Object.SetActive(false);
        View?.Object.Destroy();
        View = null;
    }
}
