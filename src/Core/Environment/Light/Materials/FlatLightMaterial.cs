namespace Framework.Core;

/// <summary>
/// Lights all components of one kind, such as particle systems, that lie on its object and below it when it is created.
/// </summary>
public abstract class FlatLightMaterial<T> : FlatLightMaterialBase where T : Component
{
    /// <summary>
    /// All components that were found, each with what lights it. This is null if the component has no renderer, or if its material has no
    /// colour.
    /// </summary>
    public Dictionary<T, Module?> modules { get; } = [];

    /// <summary>
    /// Finds the renderer of a component that is in <see cref="modules"/> already, and lights it from now on. <see cref="FindModules"/>
    /// calls this for all components that it finds.
    /// </summary>
    public void InitOne(T? component)
    {
        if (component == null) return;
        if (!modules.ContainsKey(component))
        {
            Debug.LogError($"{Name}.Modules doesn't contain a ParticleSystem named {component.Name}", this);
            return;
        }
        if (component.GetComponent<Renderer>() is not { } renderer) return;
        if (LitMaterial.FindColorProperty(renderer) is not { } colorProperty)
        {
            Debug.LogWarning(
                $"No suitable material found for the ParticleSystem {component.Name} to be affected by th FlatLightPSEntity!", this);
            return;
        }
        modules[component] = new Module(component, renderer, colorProperty);
    }

    protected override void FindModules()
    {
        if (modules.Count > 0) return;
        foreach (T component in GetComponentsBelow<T>(includeInactive: true))
        {
            modules[component] = null; // InitOne replaces this if the component can be lit
            InitOne(component);
        }
    }

    protected override void Paint(Color light)
    {
        foreach (Module? module in modules.Values) module?.Show(Lit(module.original, light));
    }

    /// <summary>One component and its renderer.</summary>
    public sealed class Module(T component, Renderer renderer, string colorProperty) : LitMaterial(renderer, colorProperty)
    {
        public T component { get; } = component;
    }
}
