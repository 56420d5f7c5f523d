namespace Content;

/// <summary>
/// Something that is on or off, open or shut, and stays as it was left. Its words say what is so while it is on:
/// <c>radio.Loops(tune).Sways(aerial)</c>. Lay the parts out as they are when it is off.
/// </summary>
public sealed class Switch
{
    internal Switch(Piece owner, bool isOn)
    {
        Owner = owner;
        StartsOn = isOn;
        Piece state = owner.Joint("Switch");
        State = state.Add<ActionGameObjectActivator>();
        State.target = new GameObject("Off", state.Transform) { IsActiveSelf = !isOn }.Transform;
        State.isOn = isOn;

        if (owner.LaidOutAnew() is not { } anew) return;
        ActionConditions back = OnlyChanges();
        anew.Does(isOn ? back.Execute : back.Revert);
    }

    /// <summary>For the conditions of a component beside its <see cref="State"/>.</summary>
    public static FlagQuestion IsOn => When.Member((ActionGameObjectActivator state) => state.isOn).OfSource;

    public Piece Owner { get; }

    public ActionGameObjectActivator State { get; }

    /// <summary>As it is when the place is laid out: each word puts its part into that state.</summary>
    public bool StartsOn { get; }

    public Moment TurnedOn => new(State.OnExecuteEnd, Owner, Owner);

    public Moment TurnedOff => new(State.OnRevertEnd, Owner, Owner);

    /// <summary>A touch on any of these turns it on, or off again.</summary>
    public Switch FlippedBy(params ReadOnlySpan<Piece> parts)
    {
        foreach (Piece part in parts) part.Pressed().Flips(this);
        return this;
    }

    /// <summary>
    /// The same for a pair of curtains, which is drawn while it is on. They go the way that a finger pulls them, and the room stays.
    /// </summary>
    public Switch PulledBy(params ReadOnlySpan<Piece> parts) => PulledAlong(default, parts);

    /// <summary>The same for what a finger pulls that way to turn it on, and back to turn it off.</summary>
    public Switch PulledAlong(Vector2 way, params ReadOnlySpan<Piece> parts)
    {
        foreach (Piece part in parts)
        {
            PulledSwitch pulled = part.KeepsTheFinger().Add<PulledSwitch>();
            pulled.state = State;
            pulled.way = way;
        }
        return this;
    }

    /// <summary>The same for tents, which are so large that many slides of the room begin on them: those leave it as it is.</summary>
    public Switch FlippedByTapsOn(params ReadOnlySpan<Piece> parts)
    {
        foreach (Piece part in parts)
        {
            part.Pressed().Wobbles();
            part.Tapped().Flips(this);
        }
        return this;
    }

    public Switch Shows(Piece part) => Showing(part, TurnedOn, TurnedOff, StartsOn);

    public Switch Hides(Piece part) => Showing(part, TurnedOff, TurnedOn, !StartsOn);

    public Switch Enables(Behaviour component)
    {
        component.IsEnabled = StartsOn;
        TurnedOn.Event.WireSet(() => component.IsEnabled, true);
        TurnedOff.Event.WireSet(() => component.IsEnabled, false);
        return this;
    }

    /// <summary>It goes off by itself after so long; gives that moment.</summary>
    public Moment Lasts(float seconds) => TurnedOn.After(seconds).TurnsOff(this);

    /// <summary>Turns another on and off with it; in between, that one may be flipped by itself.</summary>
    public Switch Works(Switch other)
    {
        TurnedOn.TurnsOn(other);
        TurnedOff.TurnsOff(other);
        return this;
    }

    /// <summary>Executes an action when it goes on, and reverts it when it goes off.</summary>
    public Switch Runs(ActionBase action)
    {
        action.isOn = StartsOn;
        TurnedOn.Does(action.Execute);
        TurnedOff.Does(action.Revert);
        return this;
    }

    /// <summary>An action that turns it on and off, but does nothing if it is so already.</summary>
    public ActionConditions OnlyChanges()
    {
        ActionConditions gate = State.GameObject.AddComponent<ActionConditions>();
        gate.AddCase(IsOn.No).executeEvents!.Wire(State.Execute);
        gate.AddCase(IsOn.Yes).revertEvents!.Wire(State.Revert);
        return gate;
    }

    private Switch Showing(Piece part, Moment shown, Moment hidden, bool isShownNow)
    {
        part.GameObject.IsActiveSelf = isShownNow;
        shown.Shows(part);
        hidden.Hides(part);
        return this;
    }
}
