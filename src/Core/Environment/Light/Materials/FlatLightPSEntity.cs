namespace Framework.Extensions;

/// <summary>The smoke and steam of the particle entities on and below it darken with the room, whenever they are built.</summary>
[Saved]
public class FlatLightPSEntity : FlatLightMaterialBase
{
    /// <summary>For each entity: its system, then each of its sub-systems. Empty until it has one.</summary>
    public OrderedDictionary<ParticleSystemEntity, Module?[]> modules { get; } = [];

    private IEnumerable<Module> AllModules => modules.Values.SelectMany(ofEntity => ofEntity).OfType<Module>();

    protected override void WhenDestroyed()
    {
        foreach (ParticleSystemEntity entity in modules.Keys)
        {
            entity.onCreated -= PSCreated;
            entity.onDestroyed -= PSDestroyed;
        }
        base.WhenDestroyed();
    }

    public void PSCreated(ParticleSystemEntity? entity, ParticleSystem? ps, ParticleSystem[]? pss)
    {
        if (entity == null || ps == null) return;
        if (modules.ContainsKey(entity)) modules[entity] = [ModuleOf(ps), .. (pss ?? []).Select(ModuleOf)];
        else Debug.LogError($"{Name}.Modules doesn't contain a ParticleSystemEntity named {entity.Name}", ps.GameObject);
        manager?.RefreshLighting();
    }

    /// <summary>The modules stay: those of a system that is gone are skipped.</summary>
    public void PSDestroyed(ParticleSystemEntity? entity, ParticleSystem? ps, ParticleSystem[]? pss) { }

    /// <summary>Clear for a system that it does not light.</summary>
    public Color GetOriginalColor(ParticleSystem ps) =>
        AllModules.FirstOrDefault(module => module.ps == ps)?.original ?? Color.Clear;

    public Color GetOriginalColor(int entityIndex, int moduleIndex) =>
        ModuleAt(entityIndex, moduleIndex)?.original ?? Color.Clear;

    /// <param name="color">None takes the material's.</param>
    public void SetOriginalColor(ParticleSystem ps, Color? color = null, bool refresh = true)
    {
        bool hasChanged = false;
        foreach (Module module in AllModules.Where(module => module.ps == ps)) hasChanged |= SetOriginalColor(module, color);
        if (hasChanged && refresh) Refresh();
    }

    public void SetOriginalColor(int entityIndex, int moduleIndex, Color color, bool refresh = true)
    {
        if (SetOriginalColor(ModuleAt(entityIndex, moduleIndex), color) && refresh) Refresh();
    }

    /// <summary>Shows at the next change of light, whatever <paramref name="refresh"/> says.</summary>
    public bool SetOriginalColor(Module? module, Color? color = null, bool refresh = false)
    {
        module?.original = color ?? module.MaterialColor;
        return module is not null;
    }

    protected override void FindModules()
    {
        if (modules.Count > 0) return;
        foreach (ParticleSystemEntity entity in GetComponentsBelow<ParticleSystemEntity>(includeInactive: true))
        {
            modules[entity] = [];
            entity.onCreated += PSCreated;
            entity.onDestroyed += PSDestroyed;
            // One that was created first has told of its system already.
            if (entity.HasSystem) PSCreated(entity, entity.GeneratedParticleSystem, entity.LoadSubParticleSystems());
        }
    }

    protected override void Paint(Color light)
    {
        foreach (Module?[] ofEntity in modules.Values)
        {
            foreach (Module? module in ofEntity) module?.Show(Lit(module.original, light));
        }
    }

    private static Module? ModuleOf(ParticleSystem? ps) =>
        ps != null && ps.GetComponent<Renderer>() is { } renderer && LitMaterial.PropertyOf(renderer) is { } property
            ? new Module(ps, renderer, property)
            : null;

    private Module? ModuleAt(int entityIndex, int moduleIndex) =>
        modules.Values.ElementAtOrDefault(entityIndex)?.ElementAtOrDefault(moduleIndex);

    public sealed class Module(ParticleSystem ps, Renderer renderer, string colorProperty) : LitMaterial(renderer, colorProperty)
    {
        public ParticleSystem ps { get; } = ps;
    }
}
