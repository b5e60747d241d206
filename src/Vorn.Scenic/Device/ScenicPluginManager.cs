using System.Collections;

namespace Vorn.Scenic;

/// <summary>Keeps one scene object for each kind of component that a plug-in needs, as long as somebody uses it.</summary>
public sealed class ScenicPluginManager
{
    public static readonly ScenicPluginManager Instance = new();

    private readonly Dictionary<Type, ComponentData> components = [];
    private readonly Lock syncRoot = new();
    private StepperWorker? worker;

    public StepperWorker Worker => worker is { Exists: true } ? worker : worker = RegisterComponent<StepperWorker>();

    public Routine StartStepper(IEnumerator routine) => Worker.StartRoutine(routine);

    public T RegisterComponent<T>()
        where T : Component => (T)RegisterComponent(typeof(T));

    public Component RegisterComponent(Type type)
    {
        lock (syncRoot)
        {
            // An object may have gone with its scene, and its users with it.
            if (!components.TryGetValue(type, out var data) || !data.ReferenceComponent.Exists)
                components[type] = data = new ComponentData(new SceneObject(type.Name).Add(type));
            data.ReferenceCount++;
            return data.ReferenceComponent;
        }
    }

    public void UnregisterComponent<T>()
        where T : Component => UnregisterComponent(typeof(T));

    public void UnregisterComponent(Component component) => UnregisterComponent(component.GetType());

    public void UnregisterComponent(Type type)
    {
        lock (syncRoot)
        {
            if (!components.TryGetValue(type, out var data) || --data.ReferenceCount > 0)
                return;

            components.Remove(type);
            // What is destroyed stays until the end of the frame; it must not act meanwhile.
            data.ReferenceComponent.Object.SetActive(false);
            data.ReferenceComponent.Object.Destroy();
        }
    }

    public sealed class StepperWorker : SceneScript;

    private sealed class ComponentData(Component referenceComponent)
    {
        public Component ReferenceComponent => referenceComponent;

        public int ReferenceCount { get; set; }
    }
}
