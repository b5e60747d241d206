namespace Common.Mvc;

/// <summary>A mediator that is named after its class unless it is given a name.</summary>
/// <typeparam name="T">The concrete mediator class.</typeparam>
public abstract class CustomMediator<T>(string? mediatorName = null) : BaseMediator(mediatorName ?? ID)
{
    /// <summary>The name of a mediator of this class that was given none.</summary>
    public static readonly string ID = CustomMediatorHelper.GetMediatorName(typeof(T));
}
