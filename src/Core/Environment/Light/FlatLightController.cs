namespace Framework.Core;

/// <summary>
/// Lights the room: by the time of day, by the lamps in it, and by what makes the whole room lighter or darker. The light is called flat
/// because it has no shadows: each picture is tinted as a whole.
/// </summary>
/// <remarks>
/// This happens in passes. A pass tints everything in the room that can be lit. Whoever changes the light has to ask for passes:
/// <list type="bullet">
/// <item>after a change of a lamp, or of something that is lit, by <see cref="RefreshLighting"/>;</item>
/// <item>after a change of something that makes the whole room lighter or darker, by <see cref="RefreshAmbient"/>;</item>
/// <item>to let day break or night fall, by <see cref="SetAmbient"/>;</item>
/// <item>after a change of the colours in <see cref="data"/>, by <see cref="Refresh"/>. Lamps call this as well, so that there is a pass in
/// every frame while one of them shines.</item>
/// </list>
/// </remarks>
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
    public float percent; // the darkness that was set
    public float currentPercent; // the darkness that shows: while night falls or day breaks, it moves to the one that was set
    public float realPercent; // always equal to `percent`

    public bool allowDarkening = true; // whether things such as drawn curtains count
    public bool allowLightening = true; // whether things such as ceiling lamps count
    public EnvironmentType currentGlobalLightType; // only the save format asks for it
    public bool isDaytime = true;
    public bool safeAddRemove; // only the save format asks for it
    public bool movedSource; // whether there has been a lamp, at least once since the game began
    public bool movedReceiver; // whether there has been anything to light, at least once since the game began

    private bool _isPassDue;

    /// <summary>How lamps measure what is in their reach.</summary>
    public enum OptiDistance
    {
        VectorDistance = 0, // by the distance
        SquareRoot = 1, // by the square of the distance
    }

    /// <summary>When lamps measure what is in their reach.</summary>
    public enum OptiRefresh
    {
        Discreet = 0, // after each pass
        Constant = 1, // after each pass, and in every frame
    }

    /// <summary>Everything in the room that can be lit and is switched on.</summary>
    public HashSet<FlatLightBase> receivers { get; } = [];

    /// <summary>Everything that makes the whole room lighter or darker, also what is switched off.</summary>
    public HashSet<FlatLightAmbient> ambients { get; } = [];

    /// <summary>The lamps that are switched on.</summary>
    public HashSet<FlatLightSource> sources { get; } = [];

    public FlatLightEngine? engine { get; private set; }

    /// <summary>Whether there has been anything to light yet. Until then, no pass is needed.</summary>
    public bool movedSoRefresh => optiRefresh == OptiRefresh.Constant || movedSource || movedReceiver;

    /// <summary>How dark the room is, from 0 (by day, or under a bright ceiling lamp) to 1 (at night).</summary>
    public float Darkness => IsOutsideLight() ? currentPercent : GetRealAmbientAmount();

    /// <summary>Asks for a pass in the next frame, and in each one after it until the room is as dark as was set.</summary>
    public void Refresh()
    {
        if (enabled && engine != null) engine.refresh = true;
    }

    /// <summary>Asks for a pass because something makes the whole room lighter or darker than before.</summary>
    public void RefreshAmbient()
    {
        if (enabled) SetAmbient(percent);
    }

    /// <summary>Lets day break or night fall.</summary>
    /// <param name="percent">How dark it is to be outdoors, from <see cref="DAY"/> to <see cref="NIGHT"/>.</param>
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
        if (receiver.IsBackdrop) return false; // it reaches far beyond any roof
        return CurrentRoom is { Sheltered: not null } room && room.IsSheltered(receiver.pivot.X);
    }

    /// <summary>Returns the colour of the light that falls on everything, without that of the lamps.</summary>
    /// <param name="direct">
    /// True for the light outdoors, which only depends on the time of day. False for that indoors, where ceiling lamps and curtains count
    /// too.
    /// </param>
    /// <param name="overriden">
    /// True for something that isn't lit as its room is: because it chooses its light itself (<see cref="FlatLightBase.ambientOverride"/>),
    /// or because it is sheltered. There are other colours for that.
    /// </param>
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

    /// <summary>Returns how dark it is indoors, from 0 to 1, if it is this dark outdoors.</summary>
    /// <param name="outdoorDarkness">From <see cref="DAY"/> to <see cref="NIGHT"/>.</param>
    public float GetRealAmbientAmount(float outdoorDarkness)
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
        float darkness = Maths.Clamp01(outdoorDarkness + darkening);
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

    // While a lamp shines, there is a pass in every frame. So a single routine serves all passes, and the lambda captures nothing.
    // Otherwise, each frame would allocate memory.
    private IEnumerator IE_Passes()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (_isPassDue) Guarded.Call(static controller => controller.RunPass(), this, context: engine);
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
