namespace Framework.Extensions;

/// <summary>
/// Lights the smoke and steam on its object and below it: they are darker at night, and brighter near a lamp. Each
/// <see cref="ParticleSystemEntity"/> may create its particle systems at any time. They are lit from then on.
/// </summary>
[Saved]
public class FlatLightPSEntity : FlatLightMaterialBase
{
    /// <summary>
    /// The particle systems of each entity, in the order of their <c>moduleIndex</c>: 0 and 1 are both the main system, and those below it
    /// follow. The main system shows the colour of 1, which is painted after 0. There are no systems until the entity has created them. A
    /// system whose material has no colour is null.
    /// </summary>
    public OrderedDictionary<ParticleSystemEntity, Module?[]> modules { get; } = [];

    private IEnumerable<Module> AllModules => modules.Values.SelectMany(ofEntity => ofEntity).OfType<Module>();

    protected override void WhenDestroyed()
    {
        foreach (ParticleSystemEntity entity in modules.Keys) entity.onCreated -= PSCreated;
        base.WhenDestroyed();
    }

    /// <summary>Lights the systems that an entity has just created.</summary>
    /// <param name="allSystems">The main system once more, and all below it.</param>
    public void PSCreated(ParticleSystemEntity? entity, ParticleSystem? mainSystem, ParticleSystem[]? allSystems)
    {
        if (entity == null || mainSystem == null) return;
        if (modules.ContainsKey(entity)) modules[entity] = [CreateModule(mainSystem), .. (allSystems ?? []).Select(CreateModule)];
        else Debug.LogError($"{Name}.Modules doesn't contain a ParticleSystemEntity named {entity.Name}", mainSystem.GameObject);
        manager?.RefreshLighting();
    }

    /// <summary>Not used: destroyed systems can stay in <see cref="modules"/>, where they are skipped.</summary>
    public void PSDestroyed(ParticleSystemEntity? entity, ParticleSystem? mainSystem, ParticleSystem[]? allSystems) { }

    /// <summary>Returns the colour of a system by day, or <see cref="Color.Clear"/> if this doesn't light it.</summary>
    public Color GetOriginalColor(ParticleSystem ps) =>
        AllModules.FirstOrDefault(module => module.ps == ps)?.original ?? Color.Clear;

    /// <inheritdoc cref="GetOriginalColor(ParticleSystem)"/>
    public Color GetOriginalColor(int entityIndex, int moduleIndex) =>
        FindModule(entityIndex, moduleIndex)?.original ?? Color.Clear;

    /// <summary>Changes the colour that a system has by day.</summary>
    /// <param name="color">Null stands for the colour of the system's material.</param>
    /// <param name="refresh">Whether the new colour shows at once. If not, it shows when the light next changes.</param>
    public void SetOriginalColor(ParticleSystem ps, Color? color = null, bool refresh = true)
    {
        bool hasChanged = false;
        foreach (Module module in AllModules)
        {
            if (module.ps == ps) hasChanged |= SetOriginalColor(module, color);
        }
        if (hasChanged && refresh) Refresh();
    }

    /// <inheritdoc cref="SetOriginalColor(ParticleSystem, Color?, bool)"/>
    public void SetOriginalColor(int entityIndex, int moduleIndex, Color color, bool refresh = true)
    {
        bool hasChanged = SetOriginalColor(FindModule(entityIndex, moduleIndex), color);
        if (hasChanged && refresh) Refresh();
    }

    /// <summary>Changes the colour that a system has by day. It shows when the light next changes.</summary>
    /// <param name="color">Null stands for the colour of the system's material.</param>
    /// <param name="refresh">Not used.</param>
    /// <returns>Whether there was a system to colour.</returns>
    public bool SetOriginalColor(Module? module, Color? color = null, bool refresh = false)
    {
        if (module is null) return false;
        module.original = color ?? module.MaterialColor;
        return true;
    }

    protected override void FindModules()
    {
        if (modules.Count > 0) return;
        foreach (ParticleSystemEntity entity in GetComponentsBelow<ParticleSystemEntity>(includeInactive: true))
        {
            modules[entity] = []; // PSCreated only fills lists that are there
            entity.onCreated += PSCreated;

            // An entity that was created before this component has raised its event already.
            if (entity.HasSystem) PSCreated(entity, entity.GeneratedParticleSystem, entity.LoadSubParticleSystems());
        }
    }

    protected override void Paint(Color light)
    {
        foreach (Module?[] ofEntity in modules.Values) // not AllModules, which would allocate memory at each change of the light
        {
            foreach (Module? module in ofEntity) module?.Show(Lit(module.original, light));
        }
    }

    /// <returns>Null if the material of the system has no colour.</returns>
    private static Module? CreateModule(ParticleSystem? ps)
    {
        if (ps == null || ps.GetComponent<Renderer>() is not { } renderer) return null;
        return LitMaterial.FindColorProperty(renderer) is { } property ? new Module(ps, renderer, property) : null;
    }

    private Module? FindModule(int entityIndex, int moduleIndex) =>
        modules.Values.ElementAtOrDefault(entityIndex)?.ElementAtOrDefault(moduleIndex);

    /// <summary>One particle system and its renderer.</summary>
    public sealed class Module(ParticleSystem ps, Renderer renderer, string colorProperty) : LitMaterial(renderer, colorProperty)
    {
        public ParticleSystem ps { get; } = ps;
    }
}
