namespace Framework.Actions;

/// <summary>An effect on the sprites at and below its target, which knows who lights each of them.</summary>
public abstract class ActionModuleSpriteRenderer : ActionModule
{
    public bool recursive; // all sprites, not only the first
    public bool forceInit; // it looks for them anew at every run

    protected Transform? target;
    protected SpriteRenderer[] renderers = [];

    private readonly List<FlatLightReceiver?> flatLightReceivers = []; // the nearest above each renderer
    private FlatLightController? flatLightManager;

    private bool inited => renderers.Length > 0;

    /// <returns>Whether it found a sprite.</returns>
    public bool Init(Transform? target)
    {
        flatLightManager = ManagerRunner.Find<EnvironmentManager>()?.flatLightManager;
        this.target = target;
        List<SpriteRenderer> found = target.OrNone()?.GetComponentsBelow<SpriteRenderer>(includeInactive: true) ?? [];
        renderers = [.. recursive ? found : found.Take(1)];
        GetFlightReceivers();
        return inited;
    }

    public void GetFlightReceivers()
    {
        flatLightReceivers.Clear();
        foreach (SpriteRenderer renderer in renderers)
            flatLightReceivers.Add(renderer.OrNone()?.GetComponentAbove<FlatLightReceiver>(includeInactive: true));
    }

    public bool IsRendererStillChild(SpriteRenderer? renderer) => renderer != null && renderer.Transform.IsChildOf(target);

    protected void InitIfNeeded(Transform target)
    {
        if (!inited || forceInit || target != this.target) Init(target);
    }

    /// <summary>Finds who lights a renderer: none if it lies under no receiver.</summary>
    /// <returns>False for one that lies under a receiver and is lit by nobody: that is to be left alone.</returns>
    protected bool TryFindReceiver(int index, out FlatLightReceiver? receiver)
    {
        receiver = flatLightReceivers[index].OrNone();
        if (receiver is null || receiver.IsItMyRenderersTransform(renderers[index].Transform)) return true;
        receiver = renderers[index].GetLightReceiver() ?? flatLightManager?.FindReceiverOfRenderer(renderers[index]);
        return receiver is not null;
    }
}
