namespace Vorn.Scenic;

/// <summary>
/// Shows objects of a window as long as something is true. It looks when the dialogue's data is in place, when the window is
/// refreshed and, with an interval, while it is shown itself: one that hides its own object cannot look by itself.
/// </summary>
public abstract class ConditionBase : RefreshableBase
{
    /// <summary>Without any its own object.</summary>
    public SceneObject[] Children = [];

    /// <summary>Decides for this condition and others together.</summary>
    public ConditionLinker? ParentConditionLinker;

    public bool? Result
    {
        get;
        private set
        {
            field = value;
            ParentConditionLinker?.Notify(this);
        }
    } = false;

    public virtual void Enable()
    {
        Result = true;
        if (ParentConditionLinker == null)
            EnableAllChildren();
    }

    public virtual void Disable()
    {
        Result = false;
        if (ParentConditionLinker == null)
            DisableAllChildren();
    }

    public virtual void EnableAllChildren() => SetChildren(true);

    public virtual void DisableAllChildren() => SetChildren(false);

    public override void Refresh() => Evaluate();

    protected override void OnInitialize()
    {
        if (Children.Length == 0)
            Children = [Object];
        ParentConditionLinker?.RegisterCondition(this);
    }

    protected override void OnPreloadComplete()
    {
        Evaluate();
        InitialTimer();
    }

    protected override void OnUpdate()
    {
        if (CheckTimer())
            Evaluate();
    }

    protected void Evaluate()
    {
        if (ParentContent is not { HasFacade: true } || Test() is not { } result)
            return;

        if (result)
            Enable();
        else
            Disable();
    }

    /// <returns>None if there is nothing to decide; then all stays as it is.</returns>
    protected abstract bool? Test();

    /// <summary>A value of the dialogue. Those that all texts know win.</summary>
    protected object? GetPlaceholder(string name)
    {
        var global = ParentContent!.Facade.I18nManager.GlobalPlaceholders;
        return global.Contains(name) ? global[name] : ParentContent.I18nPlaceholders[name];
    }

    private void SetChildren(bool state)
    {
        foreach (var child in Children)
            ScenicUIHelper.SetActive(child, state);
    }
}
