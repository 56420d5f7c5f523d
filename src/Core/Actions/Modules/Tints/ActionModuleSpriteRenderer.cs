namespace Framework.Actions;

/// <summary>
/// An effect on the sprites at and below its target. Sprites that a <see cref="FlatLightReceiver"/> lights darken at night, so their
/// colours must be changed through that receiver. This class finds it for each sprite.
/// </summary>
public abstract class ActionModuleSpriteRenderer : ActionModule
{
    public bool recursive; // all sprites below the target, not only the first
    public bool forceInit; // look for the sprites again at every run

    protected Transform? target;
    protected SpriteRenderer[] renderers = [];

    private readonly List<FlatLightReceiver?> _nearestReceivers = []; // for each renderer, the nearest receiver above, or null
    private FlatLightController? _lights;

    /// <summary>Finds the sprites of a target, hidden ones too.</summary>
    /// <returns>Whether there is any.</returns>
    public bool Init(Transform? target)
    {
        _lights = ManagerRunner.Find<EnvironmentManager>()?.flatLightManager;
        this.target = target;
        List<SpriteRenderer> found = target.OrNone()?.GetComponentsBelow<SpriteRenderer>(includeInactive: true) ?? [];
        renderers = [.. recursive ? found : found.Take(1)];
        GetFlightReceivers();
        return renderers.Length > 0;
    }

    /// <summary>Finds the light receivers above the sprites.</summary>
    public void GetFlightReceivers()
    {
        _nearestReceivers.Clear();
        foreach (SpriteRenderer renderer in renderers)
            _nearestReceivers.Add(renderer.OrNone()?.GetComponentAbove<FlatLightReceiver>(includeInactive: true));
    }

    /// <summary>Whether a sprite still exists and belongs to the target. A child may have taken it away since.</summary>
    public bool IsRendererStillChild(SpriteRenderer? renderer) => renderer != null && renderer.Transform.IsChildOf(target);

    protected void InitIfNeeded(Transform target)
    {
        if (renderers.Length == 0 || forceInit || target != this.target) Init(target);
    }

    /// <summary>Finds the receiver that lights a sprite.</summary>
    /// <param name="index">The index of the sprite in <see cref="renderers"/>.</param>
    /// <param name="receiver">Null if the sprite is not lit, and its colour can be changed directly.</param>
    /// <returns>False if the sprite must be left alone: it lies below a receiver, but none lights it.</returns>
    protected bool TryFindReceiver(int index, out FlatLightReceiver? receiver)
    {
        SpriteRenderer renderer = renderers[index];
        receiver = _nearestReceivers[index].OrNone();
        if (receiver is null || receiver.IsItMyRenderersTransform(renderer.Transform)) return true;
        receiver = renderer.GetLightReceiver() ?? _lights?.FindReceiverOfRenderer(renderer);
        return receiver is not null;
    }
}
