namespace Framework.Core;

/// <summary>
/// Lights renderers through their colour. What they show is worked out anew from their <i>original</i> colours at every
/// change of light, so whoever recolours one changes its original.
/// </summary>
public abstract partial class FlatLightColor<T> : FlatLightBase where T : Component
{
    public T[] renderers = [];
    public Color[] originals = []; // one for each renderer

    private Draggable? _draggable;

    public override void Init(FlatLightController? controller = null)
    {
        base.Init(controller);
        if (_draggable is null && GetComponent<Draggable>() is { } draggable)
            (_draggable = draggable).onRespawned += Draggable_OnRespawned;
        CleanTargets();
        if (inited) return;

        GetRenderers(getColorsToo: true);
        inited = true;
        if (IsEnabled) WhenEnabled();
        else WhenDisabled();
        Refresh();
    }

    protected override void WhenEnabled()
    {
        if (!inited || manager is not { enabled: true }) return;
        manager.receivers.Add(this);
        base.WhenEnabled();
        Refresh();
        if (ambientOverride != EnvironmentType.None) manager.RefreshLighting(); // only a pass tells its two kinds apart
    }

    protected override void WhenDisabled()
    {
        if (!inited || manager is not { enabled: true }) return;
        manager.receivers.Remove(this);
        base.WhenDisabled();
    }

    protected override void WhenDestroyed()
    {
        _draggable?.onRespawned -= Draggable_OnRespawned;
        base.WhenDestroyed();
    }

    public override void OnLightChange(Color light)
    {
        base.OnLightChange(light);
        if (shouldLightChange && !suspend) Recolor(light, shareOfSources: 1);
    }

    /// <summary>Clear for a renderer that it does not light.</summary>
    public Color GetOriginalColor(T? renderer) =>
        RendererIndexInMyList(renderer) is >= 0 and var index ? originals[index] : Color.Clear;

    public override Color GetOriginalColor(int index) => Has(index) ? originals[index] : Color.White;

    /// <param name="color">None takes the colour that the renderer shows now.</param>
    public void SetOriginalColor(T? renderer, Color? color = null, bool refresh = true)
    {
        if (!IsControllingRenderer(renderer)) return;
        Color original = color ?? GetRendererColor(renderer);
        for (int i = 0; i < renderers.Length; i++)
        {
            if (renderers[i] == renderer) originals[i] = original;
        }
        if (refresh) Relight();
    }

    public override void SetOriginalColor(int rendererIndex, Color color, bool refresh = true)
    {
        if (Has(rendererIndex)) SetOriginalColor(renderers[rendererIndex], color, refresh);
    }

    public abstract Color GetRendererColor(T? renderer);

    public abstract void SetRendererColor(T? renderer, Color color);

    protected override void Paint(Color light)
    {
        for (int i = 0; i < renderers.Length; i++)
        {
            if (!IsHeldByTween(i)) SetRendererColor(renderers[i], Lit(originals[i], light));
        }
    }

    private void Relight()
    {
        if (manager is not null && ambientOverride == EnvironmentType.Outdoors)
            OnLightChange(manager.GetGlobalLight(direct: true, overriden: true));
        else Refresh();
    }

    private void Draggable_OnRespawned(Draggable draggable) => suspend = false;
}
