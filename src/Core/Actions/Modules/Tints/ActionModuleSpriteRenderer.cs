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
    public bool Init(Transform? newTarget)
    {
        _lights = ManagerRunner.Find<EnvironmentManager>()?.flatLightManager;
        target = newTarget;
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

    /// <summary>Returns whether a sprite still exists and belongs to the target. A child may have taken it away since.</summary>
    public bool IsRendererStillChild(SpriteRenderer? renderer) => renderer != null && renderer.Transform.IsChildOf(target);

    protected void InitIfNeeded(Transform wantedTarget)
    {
        if (renderers.Length == 0 || forceInit || wantedTarget != target) Init(wantedTarget);
    }

    /// <summary>Returns whether there is a receiver above a sprite. That receiver may light only other sprites.</summary>
    /// <param name="index">The index of the sprite in <see cref="renderers"/>.</param>
    protected bool IsBelowReceiver(int index) => _nearestReceivers[index] != null;

    /// <summary>
    /// Finds the receiver that lights a sprite. This is mostly the nearest one above the sprite, but code can also add the sprite to the
    /// list of another.
    /// </summary>
    /// <param name="index">The index of the sprite in <see cref="renderers"/>.</param>
    /// <returns>The receiver, or null if the sprite isn't lit.</returns>
    protected FlatLightReceiver? FindReceiver(int index)
    {
        if (!IsBelowReceiver(index)) return null;
        SpriteRenderer renderer = renderers[index];
        FlatLightReceiver nearest = _nearestReceivers[index]!;
        if (nearest.IsItMyRenderersTransform(renderer.Transform)) return nearest;
        return renderer.GetLightReceiver() ?? _lights?.FindReceiverOfRenderer(renderer);
    }
}
