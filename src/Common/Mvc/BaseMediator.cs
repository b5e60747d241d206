/*
 * Gives mediators their name, group and links to model, view and controller, with empty handlers
 * to override. The links are missing until the view's RegisterMediator sets them, just before it
 * calls OnRegister; reading one earlier throws.
 */
using System.Runtime.CompilerServices;

namespace Common.Mvc;

/// <summary>A mediator with a name of its maker's choice.</summary>
public abstract class BaseMediator(string mediatorName) : IViewMediator
{
    private IModel? model;
    private IView? view;
    private IController? controller;

    public IModel Model
    {
        get => model ?? throw NotSetYet();
        set => model = value;
    }

    public IView View
    {
        get => view ?? throw NotSetYet();
        set => view = value;
    }

    public IController Controller
    {
        get => controller ?? throw NotSetYet();
        set => controller = value;
    }

    public virtual string MediatorName { get; } = mediatorName;

    /// <summary>
    /// Registration overwrites this with the group name passed to the view.
    /// </summary>
    public string? MediatorGroup { get; set; }

    public virtual void HandleNotification(IViewNotification notification) { }

    /// <inheritdoc/>
    public virtual void OnRegister() { }

    /// <inheritdoc/>
    public virtual void OnRemove() { }

    /// <summary>
    /// The compiler fills in the name of the calling property, so an early read of View gives "View
    /// was not set yet, ...".
    /// </summary>
    private static InvalidOperationException NotSetYet([CallerMemberName] string accessor = "") => new(
        $"{accessor} was not set yet, do not use this accessor in constructor, use OnRegister() instead.");
}
