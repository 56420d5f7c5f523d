namespace Framework.Core;

/// <summary>
/// Lights renderers that have a colour. Each has an <i>original</i> colour, which is the one by day. Whenever the light changes, the colour
/// that the renderer shows is worked out from the original one. So code that recolours a renderer has to change its original colour.
/// </summary>
/// <remarks>
/// While this component is switched on, the light's controller lights the renderers in each pass. Calls of this class can also light them
/// at other times. In both cases, they keep their colours while a tween is writing colours here (<see cref="FlatLightBase.suspend"/>, which
/// FlatLightColor.Fades explains).
/// </remarks>
public abstract partial class FlatLightColor<T> : FlatLightBase where T : Component
{
    public T[] renderers = [];
    public Color[] originals = []; // one for each renderer, in the same order

    private Draggable? _draggable;

    public override void Init(FlatLightController? controller = null)
    {
        base.Init(controller);
        if (_draggable is null && GetComponent<Draggable>() is { } draggable)
        {
            _draggable = draggable;
            _draggable.onRespawned += Draggable_OnRespawned;
        }
        CleanTargets();
        if (!inited) InitForTheFirstTime();
    }

    private void InitForTheFirstTime()
    {
        GetRenderers(getColorsToo: true);
        inited = true;

        // When this component was switched on, it did not yet take part in the lighting. It has to be told once more.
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

        // Refresh uses the light of the room. If this chooses its light itself, only a pass of the controller gives it the right one.
        if (ambientOverride != EnvironmentType.None) manager.RefreshLighting();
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
        if (!suspend) Recolor(light, shareOfSources: 1);
    }

    /// <summary>Returns the colour of a renderer by day, or <see cref="Color.Clear"/> if this doesn't light it.</summary>
    public Color GetOriginalColor(T? renderer)
    {
        int index = RendererIndexInMyList(renderer);
        return index >= 0 ? originals[index] : Color.Clear;
    }

    /// <summary>Returns the colour of a renderer by day, or white if there is no renderer with this index.</summary>
    public override Color GetOriginalColor(int index) => HasRenderer(index) ? originals[index] : Color.White;

    /// <summary>Changes the colour that a renderer has by day.</summary>
    /// <param name="color">Null stands for the colour that the renderer shows now.</param>
    /// <param name="refresh">Whether the new colour shows at once. If not, it shows when the light next changes.</param>
    public void SetOriginalColor(T? renderer, Color? color = null, bool refresh = true)
    {
        if (!IsControllingRenderer(renderer)) return;
        Color original = color ?? GetRendererColor(renderer);
        for (int i = 0; i < renderers.Length; i++) // all of them, because AddTarget may have listed the renderer twice
        {
            if (renderers[i] == renderer) originals[i] = original;
        }
        if (refresh) Relight();
    }

    public override void SetOriginalColor(int rendererIndex, Color color, bool refresh = true)
    {
        if (HasRenderer(rendererIndex)) SetOriginalColor(renderers[rendererIndex], color, refresh);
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

    /// <summary>Shows new original colours now. What is lit as outdoors keeps that light, also in a room indoors.</summary>
    private void Relight()
    {
        if (manager is not null && ambientOverride == EnvironmentType.Outdoors)
            OnLightChange(manager.GetGlobalLight(direct: true, overriden: true));
        else Refresh();
    }

    private void Draggable_OnRespawned(Draggable draggable) => suspend = false; // a tween of its former life doesn't go on
}
