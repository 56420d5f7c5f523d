namespace Content;

/// <summary>
/// Remembers whether something is on or off, or open or shut, also from one visit to the next. Its methods say what happens while it is on,
/// and ends when it goes off: <c>radio.Loops(tune).Sways(aerial)</c>. They return the switch, except for those that return the
/// <see cref="Moment"/> of a change. Build all parts as they look while the switch is off.
/// </summary>
public sealed class Switch
{
    internal Switch(Piece owner, bool isOn)
    {
        Owner = owner;
        StartsOn = isOn;
        Piece state = owner.AddPivot("Switch");
        State = state.Add<ActionGameObjectActivator>();
        State.isOn = isOn;

        // The component needs an object to hide. This one is shown while the switch is off, and nobody sees it.
        State.target = new GameObject("Off", state.Transform) { IsActiveSelf = !isOn }.Transform;

        if (owner.BeforeComingBack() is { } comingBack) ResetAt(comingBack);
    }

    /// <summary>
    /// The question whether a switch is on, for the conditions of a component that is on the same object as the switch's
    /// <see cref="State"/>, such as one from <see cref="AddConditions"/>.
    /// </summary>
    public static FlagQuestion IsOn => When.Member((ActionGameObjectActivator state) => state.isOn).OfSource;

    public Piece Owner { get; }

    /// <summary>The component that is executed to turn the switch on, and reverted to turn it off.</summary>
    public ActionGameObjectActivator State { get; }

    /// <summary>Whether the switch is on when its place is built. Each method puts its part into that state.</summary>
    public bool StartsOn { get; }

    public Moment TurnedOn => new(State.OnExecuteEnd, Owner, Owner);

    public Moment TurnedOff => new(State.OnRevertEnd, Owner, Owner);

    /// <summary>Lets a touch on any of these parts turn the switch on, or off again.</summary>
    public Switch FlippedBy(params ReadOnlySpan<Piece> parts)
    {
        foreach (Piece part in parts) part.Pressed().Flips(this);
        return this;
    }

    /// <summary>
    /// Lets a finger pull a pair of curtains, which are drawn while the switch is on. A pull towards their middle draws them, one away from
    /// it opens them, and a mere touch changes them. The room doesn't slide meanwhile.
    /// </summary>
    public Switch PulledBy(params ReadOnlySpan<Piece> parts) => PulledAlong(way: default, parts); // by which PulledSwitch knows curtains

    /// <summary>Lets a finger that pulls at any of these parts turn the switch on, or off when it pulls the other way.</summary>
    /// <param name="way">The direction that turns the switch on.</param>
    public Switch PulledAlong(Vector2 way, params ReadOnlySpan<Piece> parts)
    {
        foreach (Piece part in parts)
        {
            PulledSwitch pulled = part.KeepsRoomFromSliding().Add<PulledSwitch>();
            pulled.state = State;
            pulled.way = way;
        }
        return this;
    }

    /// <summary>
    /// Lets a tap on any of these parts turn the switch on, or off again. This is for something as large as a tent: a finger that only
    /// begins there to slide the room changes nothing.
    /// </summary>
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

    /// <summary>Makes the switch go off by itself after a while.</summary>
    /// <returns>The moment at which it does.</returns>
    public Moment TurnsOffAfter(float seconds) => TurnedOn.After(seconds).TurnsOff(this);

    /// <summary>Turns another switch on and off together with this one. The other one can still be flipped by itself.</summary>
    public Switch AlsoSwitches(Switch other)
    {
        TurnedOn.TurnsOn(other);
        TurnedOff.TurnsOff(other);
        return this;
    }

    /// <summary>Executes an action when the switch goes on, and reverts it when the switch goes off.</summary>
    public Switch Runs(ActionBase action)
    {
        action.isOn = StartsOn;
        TurnedOn.Does(action.Execute);
        TurnedOff.Does(action.Revert);
        return this;
    }

    /// <summary>Adds an action without cases yet. The conditions of its cases can ask whether this switch <see cref="IsOn"/>.</summary>
    public ActionConditions AddConditions() => State.GameObject.AddComponent<ActionConditions>();

    /// <summary>
    /// Adds an action that turns the switch on when it is executed, and off when it is reverted. Unlike <see cref="State"/>, it does
    /// nothing if the switch is in that position already, so that no sound is heard twice.
    /// </summary>
    public ActionConditions AddIdempotentAction()
    {
        ActionConditions change = AddConditions();
        change.AddCase(IsOn.No).executeEvents.Wire(State.Execute);
        change.AddCase(IsOn.Yes).revertEvents.Wire(State.Revert);
        return change;
    }

    /// <summary>Makes the switch at a moment as it was at first.</summary>
    private void ResetAt(Moment moment)
    {
        ActionConditions change = AddIdempotentAction();
        moment.Does(StartsOn ? change.Execute : change.Revert);
    }

    private Switch Showing(Piece part, Moment shown, Moment hidden, bool isShownAtFirst)
    {
        part.GameObject.IsActiveSelf = isShownAtFirst;
        shown.Shows(part);
        hidden.Hides(part);
        return this;
    }
}
