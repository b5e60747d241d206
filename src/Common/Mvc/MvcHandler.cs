/*
 * Creates or accepts a model, view and controller and links them, so that the view reaches both
 * others while the model knows the view and the controller knows the model.
 */
namespace Common.Mvc;

/// <inheritdoc/>
public class MvcHandler : IMvcHandler
{
    /// <summary>Joins the three; what is not given is made.</summary>
    public MvcHandler(Model? model = null, View? view = null, Controller? controller = null)
    {
        Model = model ?? new Model();
        View = view ?? new View();
        Controller = controller ?? new Controller();

        // Proxies and mediators copy these links when they are registered, so register them after
        // this point.
        Model.View = View;
        View.Controller = Controller;
        View.Model = Model;
        Controller.Model = Model;
    }

    public Controller Controller { get; }

    public Model Model { get; }

    public View View { get; }
}
