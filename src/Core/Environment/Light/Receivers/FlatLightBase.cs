namespace Framework.Core;

/// <summary>
/// Something that is lit. What it shows are its own colours, multiplied by the light of the room and of the lamps near it. Each subclass
/// tints another kind of renderer.
/// </summary>
public abstract class FlatLightBase : FlatLightPrimitive
{
    public FrameworkEvent BeforeLightChange = new();
    public FrameworkEvent AfterLightChange = new();
    public bool recursive = true; // whether it also lights what is below its object

    // Which light falls on it: by default, that of its room. The view through a window is lit as outdoors.
    public EnvironmentType ambientOverride = EnvironmentType.None;

    // With 0, no lamp lights it. Otherwise, ropes and smoke take this share of the lamps' light, and everything else takes all of it.
    public float receiveSources = 1;

    [Saved] protected float selfLight;
    public Vector2 pivotOffset; // units from its object to the point to which lamps measure

    // A tween of its colours may begin after a delay. These are the seconds that are left of the delay, and the time when that was so.
    public float tweenerDelay;
    public float tweenerTime;

    public bool suspend; // whether a tween is writing colours just now, so that the light must not
    public Color lastLight; // only the save format asks for it

    protected bool shouldLightChange; // whether it has been given any light yet

    private bool _isSheltered;

    public event Action? OnBeforeLightChange;
    public event Action? OnAfterLightChange;

    /// <summary>The lamps that reach it, and how strongly.</summary>
    public Dictionary<FlatLightSource, float> sources { get; } = [];

    /// <summary>How much it glows by itself, from 0 to 1. At 1, it has its own colours in any light.</summary>
    public float SelfLight { get => selfLight; set => selfLight = value; }

    /// <summary>The point to which lamps measure their distance.</summary>
    public Vector2 pivot => Transform.PositionXY + pivotOffset;

    /// <summary>
    /// Finds what lights an object: something on the object itself, or else the nearest above it, if that lights the object.
    /// </summary>
    public static FlatLightBase? GetReceiver(Transform? t)
    {
        if (t.OrNone()?.GetComponentAbove<FlatLightBase>(includeInactive: true) is not { } nearest) return null;
        return nearest.Transform == t || nearest.IsItMyRenderersTransform(t!) ? nearest : null;
    }

    protected override void WhenCreated()
    {
        suspend = false; // this was saved or cloned during a tween, which doesn't go on here
        Init();
        manager?.RefreshLighting();
    }

    protected override void Update(float seconds)
    {
        if (manager is not { enabled: true }) return;
        manager.movedReceiver = true;

        bool isSheltered = manager.IsSheltered(this);
        if (isSheltered == _isSheltered) return;
        _isSheltered = isSheltered; // it was carried under a roof, or out into the open
        manager.RefreshLighting();
    }

    protected override void WhenDestroyed()
    {
        foreach (FlatLightSource source in sources.Keys) source.receivers.Remove(this);
        base.WhenDestroyed();
    }

    /// <summary>Forgets the renderers that were destroyed.</summary>
    public abstract void CleanTargets();

    /// <summary>Lights it now, without waiting for the next pass.</summary>
    public virtual void Refresh()
    {
        if (manager is null)
        {
            OnLightChange(Color.White);
            return;
        }
        bool isUnderTheSky = manager.IsOutsideLight() && !manager.IsSheltered(this);
        OnLightChange(manager.GetGlobalLight(direct: isUnderTheSky, overriden: ambientOverride != EnvironmentType.None));
    }

    /// <summary>Shows it in a new light.</summary>
    /// <param name="light">The light of the room, without that of the lamps.</param>
    public virtual void OnLightChange(Color light) => shouldLightChange = true;

    /// <summary>Returns whether it lights a renderer on that object.</summary>
    public virtual bool IsItMyRenderersTransform(Transform t) => true;

    /// <summary>Returns the number by which the methods below know a renderer, or -1 if it isn't lit by this.</summary>
    public virtual int RendererIndexInMyList(Component? component) => -1;

    public virtual Component? GetRendererInMyList(int index) => null;

    /// <summary>Shows a renderer in its own colour, because a tween is about to change that.</summary>
    public virtual void TweenerBeforeUpdate(int index) { }

    /// <summary>Takes the colour that a tween has written as the renderer's own, and lights the renderer again.</summary>
    public virtual void TweenerAfterUpdate(int index) { }

    /// <summary>Lights a renderer again if its tween has not written a colour in this frame.</summary>
    public virtual void TweenerRest(int index) { }

    public virtual Color GetOriginalColor(int index) => Color.White;

    public virtual void SetOriginalColor(int rendererIndex, Color color, bool refresh = true) { }

    /// <summary>Forgets the lamps that were destroyed.</summary>
    public void ClearSources()
    {
        foreach (FlatLightSource source in sources.Keys)
        {
            if (source == null) sources.Remove(source!);
        }
    }

    /// <summary>Gives each renderer the colour that <see cref="Lit"/> returns.</summary>
    /// <param name="light">The light of the room and the lamps.</param>
    protected abstract void Paint(Color light);

    /// <summary>Returns how a colour looks in a light.</summary>
    protected Color Lit(Color original, Color light)
    {
        Color lit = original * light;
        return selfLight > 0 ? Color.Lerp(lit, original, selfLight) : lit;
    }

    /// <summary>Paints everything in the light of the room and the lamps, and raises the events before and after it.</summary>
    /// <param name="light">The light of the room.</param>
    /// <param name="shareOfSources">How much of the lamps' light is added to it.</param>
    protected void Recolor(Color light, float shareOfSources)
    {
        EventPair.Raise(OnBeforeLightChange, BeforeLightChange);
        bool isReachedByLamps = sources.Count > 0 && !Maths.Approximately(receiveSources, 0);
        Paint(isReachedByLamps ? light + LightOfSources() * shareOfSources : light);
        lastLight = light;
        EventPair.Raise(OnAfterLightChange, AfterLightChange);
    }

    private Color LightOfSources()
    {
        ClearSources();
        Color sum = Color.Clear;
        foreach ((FlatLightSource source, float strength) in sources)
        {
            if (source.IsActiveAndEnabled) sum += source.color * strength;
        }
        return sum;
    }
}
