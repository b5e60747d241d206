namespace Vorn.Scenic;

/// <summary>Hands on what stands in a label.</summary>
public sealed class ButtonCustomEventLabel : ButtonCustomEvent
{
    public UiLabel? Label;

    public override void Trigger()
    {
        if (Label == null)
            return;

        ObjectParameter = Label.Text;
        base.Trigger();
    }
}
