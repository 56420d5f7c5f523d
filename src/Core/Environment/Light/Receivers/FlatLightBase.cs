namespace Framework.Core;

/// <summary>Something that is lit: it shows its own colours times the room's light and that of the lamps near by.</summary>
public abstract class FlatLightBase : FlatLightPrimitive
{
    public FrameworkEvent BeforeLightChange = new();
    public FrameworkEvent AfterLightChange = new();
    public bool recursive = true;
    public EnvironmentType ambientOverride = EnvironmentType.None; // the view through a window is Outdoors
    public float receiveSources = 1;
    [Saved] protected float selfLight;
    public Vector2 pivotOffset;
    public float tweenerDelay;
    public float tweenerTime;
    public bool suspend; // while a tween writes colours
    public Color lastLight; // only the save format asks for it

    protected bool shouldLightChange;

    private bool _isSheltered;

    public event Action? OnBeforeLightChange;
    public event Action? OnAfterLightChange;

    /// <summary>The lamps that reach it, and how strongly.</summary>
    public Dictionary<FlatLightSource, float> sources { get; } = [];

    /// <summary>How much it glows: at 1 it has its own colours in any light.</summary>
    public float SelfLight { get => selfLight; set => selfLight = value; }

    /// <summary>The point that lamps measure to.</summary>
    public Vector2 pivot => Transform.PositionXY + pivotOffset;

    /// <summary>The receiver on the object itself, or else the nearest above if that one lights it.</summary>
    public static FlatLightBase? GetReceiver(Transform? t)
    {
        if (t.OrNone()?.GetComponentAbove<FlatLightBase>(includeInactive: true) is not { } nearest) return null;
        return nearest.Transform == t || nearest.IsItMyRenderersTransform(t!) ? nearest : null;
    }

    protected override void WhenCreated()
    {
        suspend = false; // the tween that a save or a clone interrupted did not come along
        Init();
        manager?.RefreshLighting();
    }

    protected override void Update(float seconds)
    {
        if (manager is not { enabled: true }) return;
        manager.movedReceiver = true;
        if (manager.IsSheltered(this) == _isSheltered) return;
        _isSheltered = !_isSheltered; // it was carried under a roof, or out
        manager.RefreshLighting();
    }

    protected override void WhenDestroyed()
    {
        foreach (FlatLightSource source in sources.Keys) source.receivers.Remove(this);
        base.WhenDestroyed();
    }

    /// <summary>Forgets the renderers that are gone.</summary>
    public abstract void CleanTargets();

    /// <summary>Lights it now, without waiting for the next pass.</summary>
    public virtual void Refresh() => OnLightChange(manager?.GetGlobalLight(
        manager.IsOutsideLight() && !manager.IsSheltered(this), ambientOverride != EnvironmentType.None) ?? Color.White);

    public virtual void OnLightChange(Color light) => shouldLightChange = true;

    public virtual bool IsItMyRenderersTransform(Transform t) => true;

    public virtual int RendererIndexInMyList(Component? component) => -1;

    public virtual Component? GetRendererInMyList(int index) => null;

    /// <summary>Shows a renderer unlit, for a tween to work on.</summary>
    public virtual void TweenerBeforeUpdate(int index) { }

    /// <summary>Takes what the tween wrote as the renderer's own colour, and lights it.</summary>
    public virtual void TweenerAfterUpdate(int index) { }

    /// <summary>Lights a renderer again that its tween has left alone.</summary>
    public virtual void TweenerRest(int index) { }

    public virtual Color GetOriginalColor(int index) => Color.White;

    public virtual void SetOriginalColor(int rendererIndex, Color color, bool refresh = true) { }

    /// <summary>Forgets the lamps that are gone.</summary>
    public void ClearSources()
    {
        foreach (FlatLightSource source in sources.Keys)
        {
            if (source == null) sources.Remove(source!);
        }
    }

    /// <summary>Writes each renderer's <see cref="Lit"/> colour.</summary>
    protected abstract void Paint(Color light);

    protected Color Lit(Color original, Color light) =>
        selfLight > 0 ? Color.Lerp(original * light, original, selfLight) : original * light;

    /// <summary>Paints in the global light and that of the lamps, between the two light-change events.</summary>
    protected void Recolor(Color light, float shareOfSources)
    {
        EventPair.Raise(OnBeforeLightChange, BeforeLightChange);
        Paint(sources.Count == 0 || Maths.Approximately(receiveSources, 0) ? light : light + LightOfSources() * shareOfSources);
        lastLight = light;
        EventPair.Raise(OnAfterLightChange, AfterLightChange);
    }

    private Color LightOfSources()
    {
        ClearSources();
        Color sum = Color.Clear;
        foreach ((FlatLightSource source, float weight) in sources)
        {
            if (source.IsActiveAndEnabled) sum += source.color * weight;
        }
        return sum;
    }
}
