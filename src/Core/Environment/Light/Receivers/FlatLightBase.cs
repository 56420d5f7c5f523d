namespace Framework.Core;

/// <summary>
/// Lights the renderers on its object, and mostly also those below it. A renderer shows its own (original) colour, multiplied by the light
/// of the room and of the lamps near it. Each subclass lights another kind of renderer.
/// </summary>
/// <remarks>
/// Methods know a renderer by its index in the list of the subclass. Only <see cref="FlatLightColor{T}"/> has such a list. Other subclasses
/// keep the methods of this class, which do nothing. They only need the two abstract methods, and an <see cref="OnLightChange"/> that calls
/// <see cref="Recolor"/>.
/// </remarks>
public abstract class FlatLightBase : FlatLightPrimitive
{
    public FrameworkEvent BeforeLightChange = new();
    public FrameworkEvent AfterLightChange = new();
    public bool recursive = true; // whether renderers below this object are lit too

    // The light of the room that is used: `None` for that of the present room. The view through a window is lit as outdoors.
    public EnvironmentType ambientOverride = EnvironmentType.None;

    // How much of the lamps' light is used, from 0 to 1. Only ropes and smoke (FlatLightMaterialBase) can use a part of it. Sprites
    // (FlatLightColor) use all of it unless this is 0.
    public float receiveSources = 1;

    [Saved] protected float selfLight;
    public Vector2 pivotOffset; // units from this object to the point to which lamps measure

    // The state of a tween that changes the colours here. FlatLightColor.Fades says how light and tweens get on with each other.
    public float tweenerDelay; // seconds that were left of the tween's delay when that was last looked at
    public float tweenerTime; // when the delay was last looked at, by Time.Now
    public bool suspend; // whether the tween is writing colours just now, so that the light must not

    public Color lastLight; // only the save format asks for it

    protected bool shouldLightChange; // whether any light has fallen on this yet; nothing asks for it

    private bool _isSheltered;

    public event Action? OnBeforeLightChange;
    public event Action? OnAfterLightChange;

    /// <summary>The lamps that reach this object, and how strongly.</summary>
    public Dictionary<FlatLightSource, float> sources { get; } = [];

    /// <summary>How much the renderers glow by themselves, from 0 to 1. At 1, they show their original colours in any light.</summary>
    public float SelfLight { get => selfLight; set => selfLight = value; }

    /// <summary>The point to which lamps measure their distance.</summary>
    public Vector2 pivot => Transform.PositionXY + pivotOffset;

    /// <summary>
    /// Whether this is something large, such as the ground or the sky. No lamp lights it, because a lamp would brighten all of it at once.
    /// </summary>
    internal bool IsBackdrop => receiveSources <= 0;

    /// <summary>
    /// Finds what lights an object. It is on the object itself, or the nearest one above. Returns null if the nearest one doesn't light the
    /// object.
    /// </summary>
    public static FlatLightBase? GetReceiver(Transform? t)
    {
        if (t.OrNone()?.GetComponentAbove<FlatLightBase>(includeInactive: true) is not { } nearest) return null;
        return nearest.Transform == t || nearest.IsItMyRenderersTransform(t!) ? nearest : null;
    }

    protected override void WhenCreated()
    {
        suspend = false; // this may have been saved or cloned during a tween, which doesn't go on here
        Init();
        manager?.RefreshLighting();
    }

    protected override void Update(float seconds)
    {
        if (manager is not { enabled: true }) return;
        manager.movedReceiver = true;

        bool isSheltered = manager.IsSheltered(this);
        if (isSheltered == _isSheltered) return;
        _isSheltered = isSheltered; // a finger has carried the object under a roof, or out into the open
        manager.RefreshLighting();
    }

    protected override void WhenDestroyed()
    {
        foreach (FlatLightSource source in sources.Keys) source.receivers.Remove(this);
        base.WhenDestroyed();
    }

    /// <summary>Forgets the renderers that were destroyed.</summary>
    public abstract void CleanTargets();

    /// <summary>
    /// Lights the renderers now, without waiting for the next pass. Here, the room decides whether they are lit as indoors or as outdoors.
    /// If <see cref="ambientOverride"/> decides it, they get the right light in the next pass.
    /// </summary>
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

    /// <summary>Shows the renderers in a new light.</summary>
    /// <param name="light">The light of the room, without that of the lamps.</param>
    public virtual void OnLightChange(Color light) => shouldLightChange = true;

    /// <summary>Returns whether this lights a renderer on that object.</summary>
    public virtual bool IsItMyRenderersTransform(Transform t) => true;

    /// <summary>Returns the index of a renderer, or -1 if this doesn't light it.</summary>
    public virtual int RendererIndexInMyList(Component? component) => -1;

    /// <summary>Returns the renderer with an index, or null if there is none.</summary>
    public virtual Component? GetRendererInMyList(int index) => null;

    /// <summary>Shows a renderer in its original colour, because a tween is about to change that.</summary>
    public virtual void TweenerBeforeUpdate(int index) { }

    /// <summary>Takes the colour that a tween has written as the original one of the renderer, and lights the renderer again.</summary>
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
    /// <param name="shareOfSources">How much of the lamps' light is added to that of the room, from 0 to 1.</param>
    protected void Recolor(Color light, float shareOfSources)
    {
        EventPair.Raise(OnBeforeLightChange, BeforeLightChange);
        bool isLitByLamps = sources.Count > 0 && !Maths.Approximately(receiveSources, 0);
        Paint(isLitByLamps ? light + LightOfSources() * shareOfSources : light);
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
