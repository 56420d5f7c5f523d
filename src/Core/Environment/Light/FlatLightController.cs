namespace Framework.Core;

/// <summary>Knows how far night has fallen and what is lit, lights and shades in the room; tints all that is lit.</summary>
[Saved]
public partial class FlatLightController
{
    public OptiDistance optiDistance;
    public OptiRefresh optiRefresh;
    public bool enabled;
    public FlatLightManagerData? data;
    // Asked for, shown, headed for: 0 is day, 1 is night.
    public float percent;
    public float currentPercent;
    public float realPercent;
    public bool allowDarkening = true;
    public bool allowLightening = true;
    public EnvironmentType currentGlobalLightType; // only the save format asks for it
    public bool isDaytime = true;
    public bool safeAddRemove; // only the save format asks for it
    public bool movedSource;
    public bool movedReceiver;

    private bool _isPassDue;

    /// <summary>How sources measure their reach: by the distance, or by its square.</summary>
    public enum OptiDistance { VectorDistance = 0, SquareRoot = 1 }

    /// <summary>Whether passes wait until something has moved.</summary>
    public enum OptiRefresh { Discreet = 0, Constant = 1 }

    public HashSet<FlatLightBase> receivers { get; } = [];

    public HashSet<FlatLightAmbient> ambients { get; } = [];

    public HashSet<FlatLightSource> sources { get; } = [];

    public FlatLightEngine? engine { get; private set; }

    public bool movedSoRefresh => optiRefresh == OptiRefresh.Constant || movedSource || movedReceiver;

    /// <summary>Asks for passes, from the next frame on until the light has arrived.</summary>
    public void Refresh()
    {
        if (enabled && engine != null) engine.refresh = true;
    }

    public void RefreshAmbient()
    {
        if (enabled) SetAmbient(percent);
    }

    public void SetAmbient(float percent)
    {
        this.percent = realPercent = percent;
        Refresh();
    }

    /// <summary>Asks for one pass, at the end of this frame.</summary>
    public void RefreshLighting()
    {
        if (enabled && CurrentRoom != null && movedSoRefresh) _isPassDue = true;
    }

    public bool IsOutsideLight() => CurrentRoom?.environmentType == EnvironmentType.Outdoors;

    /// <summary>
    /// Whether it is under the roof of a place that is outdoors. What no lamp lights is larger than that: ground, sky and hills.
    /// </summary>
    public bool IsSheltered(FlatLightBase receiver) =>
        receiver.receiveSources > 0 && CurrentRoom is { Sheltered: not null } room && room.IsSheltered(receiver.pivot.X);

    /// <param name="direct">Under the sky, which goes by the hour alone; indoors the ambient modifiers count too.</param>
    public Color GetGlobalLight(bool direct, bool overriden)
    {
        if (data == null) return Color.White;
        return direct
            ? (overriden ? data.overrideOutside : data.outside).Evaluate(currentPercent)
            : (overriden ? data.overrideInside : data.inside).Evaluate(GetRealAmbientAmount());
    }

    public float GetRealAmbientAmount() => GetRealAmbientAmount(currentPercent);

    /// <summary>How dark it is in the room: 0 by day, and indoors also under a bright lamp; 1 by night.</summary>
    public float Darkness => IsOutsideLight() ? currentPercent : GetRealAmbientAmount();

    /// <summary>How dark it is indoors. Shade comes first, so that a lamp lights a room however dark it is.</summary>
    public float GetRealAmbientAmount(float startValue)
    {
        float darkening = 0;
        float lightening = 0;
        foreach (FlatLightAmbient ambient in ambients)
        {
            if (ambient == null || !ambient.IsActiveAndEnabled) continue;
            if (ambient.amount < 0 && allowDarkening) darkening -= ambient.amount;
            if (ambient.amount > 0 && allowLightening) lightening += ambient.amount;
        }
        return Maths.Clamp01(Maths.Clamp01(startValue + darkening) - lightening);
    }

    /// <summary>Among the receivers that are switched on; for any, see <see cref="FlatLightStatic.GetLightReceiver"/>.</summary>
    public FlatLightReceiver? FindReceiverOfRenderer(Renderer? renderer)
    {
        foreach (FlatLightBase registered in receivers)
        {
            if (registered is FlatLightReceiver receiver && receiver != null && receiver.IsControllingRenderer(renderer))
                return receiver;
        }
        return null;
    }

    // One routine for all passes: while a lamp shines there is one in every frame, and that must not allocate.
    private IEnumerator IE_Passes()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (_isPassDue) Guarded.Call(static engine => engine.manager!.RunPass(), engine!);
            _isPassDue = false;
        }
    }

    private void RunPass()
    {
        Color indoors = GetGlobalLight(direct: false, overriden: true);
        Color outdoors = GetGlobalLight(direct: true, overriden: true);
        Color ofRoom = CurrentRoom?.environmentType is EnvironmentType.Indoors or EnvironmentType.Outdoors
            ? GetGlobalLight(IsOutsideLight(), overriden: false)
            : Color.White;

        using var lit = new Scratch<FlatLightBase>(); // their listeners may switch receivers on and off
        lit.List.AddRange(receivers);
        foreach (FlatLightBase receiver in lit.List)
        {
            receiver.OrNone()?.OnLightChange(receiver.ambientOverride switch
            {
                EnvironmentType.Indoors => indoors,
                EnvironmentType.Outdoors => outdoors,
                _ => IsSheltered(receiver) ? indoors : ofRoom,
            });
        }
        foreach (FlatLightSource source in sources) source.OrNone()?.OnChangeForSources();
    }
}
