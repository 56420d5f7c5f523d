namespace Framework.Core;

/// <summary>
/// Lights the room: by the hour, by the lamps in it, and by what makes the whole room lighter or darker. The light is called flat because
/// it has no shadows: each picture is tinted as a whole.
/// <para>This happens in passes. A pass tints everything in the room that can be lit. There is one at the end of every frame in which the
/// light may have changed.</para>
/// </summary>
[Saved]
public partial class FlatLightController
{
    internal const float DAY = 0;
    internal const float NIGHT = 1;

    public OptiDistance optiDistance;
    public OptiRefresh optiRefresh;
    public bool enabled;
    public FlatLightManagerData? data; // the colours of day and night

    // How dark it is outdoors, from DAY to NIGHT.
    public float percent; // at the hour that was set
    public float currentPercent; // as it looks now, while night falls or day breaks
    public float realPercent; // always the same as `percent`

    public bool allowDarkening = true; // whether things such as drawn curtains count
    public bool allowLightening = true; // whether things such as ceiling lamps count
    public EnvironmentType currentGlobalLightType; // only the save format asks for it
    public bool isDaytime = true;
    public bool safeAddRemove; // only the save format asks for it
    public bool movedSource; // whether a lamp has ever moved since the game began
    public bool movedReceiver; // whether the game has ever had anything to light

    private bool _isPassDue;

    /// <summary>How lamps measure what is in their reach: by the distance, or by its square.</summary>
    public enum OptiDistance { VectorDistance = 0, SquareRoot = 1 }

    /// <summary>When lamps measure what is in their reach: after each pass, or also in every frame.</summary>
    public enum OptiRefresh { Discreet = 0, Constant = 1 }

    /// <summary>Everything in the room that can be lit and is switched on.</summary>
    public HashSet<FlatLightBase> receivers { get; } = [];

    /// <summary>Everything that makes the whole room lighter or darker, also what is switched off.</summary>
    public HashSet<FlatLightAmbient> ambients { get; } = [];

    /// <summary>The lamps that are switched on.</summary>
    public HashSet<FlatLightSource> sources { get; } = [];

    public FlatLightEngine? engine { get; private set; }

    /// <summary>Whether there is anything to light yet. Until then, no pass is needed.</summary>
    public bool movedSoRefresh => optiRefresh == OptiRefresh.Constant || movedSource || movedReceiver;

    /// <summary>How dark the room is, from 0 (by day, or under a bright ceiling lamp) to 1 (at night).</summary>
    public float Darkness => IsOutsideLight() ? currentPercent : GetRealAmbientAmount();

    /// <summary>Asks for a pass in the next frame, and in each one after it until the room shows the hour that was set.</summary>
    public void Refresh()
    {
        if (enabled && engine != null) engine.refresh = true;
    }

    /// <summary>Shows that something makes the whole room lighter or darker than before.</summary>
    public void RefreshAmbient()
    {
        if (enabled) SetAmbient(percent);
    }

    /// <param name="percent">The hour, from <see cref="DAY"/> to <see cref="NIGHT"/>.</param>
    public void SetAmbient(float percent)
    {
        this.percent = percent;
        realPercent = percent;
        Refresh();
    }

    /// <summary>Asks for a pass at the end of this frame.</summary>
    public void RefreshLighting()
    {
        if (enabled && CurrentRoom != null && movedSoRefresh) _isPassDue = true;
    }

    public bool IsOutsideLight() => CurrentRoom?.environmentType == EnvironmentType.Outdoors;

    /// <summary>
    /// Returns whether something is under a roof in an outdoor place, such as the stable of a garden. It is lit as if it were indoors.
    /// </summary>
    public bool IsSheltered(FlatLightBase receiver)
    {
        // What no lamp lights is the backdrop: ground, sky and hills. It reaches far beyond any roof.
        bool isBackdrop = receiver.receiveSources <= 0;
        return !isBackdrop && CurrentRoom is { Sheltered: not null } room && room.IsSheltered(receiver.pivot.X);
    }

    /// <summary>Returns the colour of the light that falls on everything, without that of the lamps.</summary>
    /// <param name="direct">
    /// Whether this is the light outdoors, which only depends on the hour. Indoors, ceiling lamps and curtains count too.
    /// </param>
    /// <param name="overriden">Whether this is for something with a light of its own choice (see <c>ambientOverride</c>).</param>
    public Color GetGlobalLight(bool direct, bool overriden)
    {
        if (data == null) return Color.White;
        if (direct)
        {
            Gradient outdoors = overriden ? data.overrideOutside : data.outside;
            return outdoors.Evaluate(currentPercent);
        }
        Gradient indoors = overriden ? data.overrideInside : data.inside;
        return indoors.Evaluate(GetRealAmbientAmount());
    }

    /// <summary>Returns how dark it is indoors now, from 0 to 1.</summary>
    public float GetRealAmbientAmount() => GetRealAmbientAmount(currentPercent);

    /// <summary>Returns how dark it is indoors at an hour, from 0 to 1.</summary>
    /// <param name="startValue">The hour, from <see cref="DAY"/> to <see cref="NIGHT"/>.</param>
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

        // What darkens can't make a room darker than night. So a lamp always lights the room, however many curtains are drawn.
        float darkness = Maths.Clamp01(startValue + darkening);
        return Maths.Clamp01(darkness - lightening);
    }

    /// <summary>
    /// Finds what lights a renderer, among all that is switched on. <see cref="FlatLightStatic.GetLightReceiver"/> also finds what is off.
    /// </summary>
    public FlatLightReceiver? FindReceiverOfRenderer(Renderer? renderer)
    {
        foreach (FlatLightBase registered in receivers)
        {
            if (registered is FlatLightReceiver receiver && receiver != null && receiver.IsControllingRenderer(renderer))
                return receiver;
        }
        return null;
    }

    // One routine serves all passes. While a lamp shines, there is a pass in every frame, and a routine for each would allocate memory.
    private IEnumerator IE_Passes()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (_isPassDue) Guarded.Call(static engine => engine.manager!.RunPass(), engine!);
            _isPassDue = false;
        }
    }

    /// <summary>
    /// Tints everything that can be lit. Then each lamp measures again what is in its reach, which shows in the next pass.
    /// </summary>
    private void RunPass()
    {
        Color indoorLight = GetGlobalLight(direct: false, overriden: true);
        Color outdoorLight = GetGlobalLight(direct: true, overriden: true);
        Color roomLight = CurrentRoom?.environmentType is EnvironmentType.Indoors or EnvironmentType.Outdoors
            ? GetGlobalLight(direct: IsOutsideLight(), overriden: false)
            : Color.White;

        using var lit = new PooledList<FlatLightBase>(); // a copy, because listeners may switch receivers on and off
        lit.List.AddRange(receivers);
        foreach (FlatLightBase receiver in lit.List)
        {
            if (receiver == null) continue;
            Color light = receiver.ambientOverride switch
            {
                EnvironmentType.Indoors => indoorLight,
                EnvironmentType.Outdoors => outdoorLight,
                _ => IsSheltered(receiver) ? indoorLight : roomLight,
            };
            receiver.OnLightChange(light);
        }
        foreach (FlatLightSource source in sources) source.OrNone()?.OnChangeForSources();
    }
}
