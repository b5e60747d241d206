namespace Vorn.Scenic;

/// <summary>Looks whether a part of the game is there at all.</summary>
public sealed class ConditionMediator : ConditionBase
{
    public ConditionType Condition;

    /// <summary>The class that stands for the part.</summary>
    public string Mediator = "";

    public enum ConditionType
    {
        Registered = 0,
        Unregistered = 1,
    }

    protected override bool? Test() =>
        ParentContent!.Facade.View.RetrieveMediators(null)
            .Any(mediator => mediator.GetType().Name == Mediator) == (Condition == ConditionType.Registered);
}
