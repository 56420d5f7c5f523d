namespace Content;

/// <summary>
/// Something that happens to a thing again and again, such as a touch. Its methods say what this sets off, all at the same time:
/// <c>bell.Pressed().Swings().Sounds(Sounds.Bell.Hand)</c>. <see cref="After"/> returns a later moment.
/// </summary>
/// <remarks>
/// A place is saved, and so can't hold code that runs later. An event only stores which method of which component it calls. To store such a
/// call is to wire it, and most methods here add a component to a piece and wire one of its methods.
/// </remarks>
/// <param name="Event">The event that is raised at this moment, for calls that no method here offers.</param>
/// <param name="Owner">The piece from which sounds and puffs come.</param>
/// <param name="Body">The piece that moves, unless another one is given.</param>
public sealed record Moment(FrameworkEventBase Event, Piece Owner, Piece Body)
{
    /// <summary>Calls methods of components, which are given by their names: <c>Does(engine.Start)</c>.</summary>
    public Moment Does(params Action[] methods)
    {
        Event.Wire(methods);
        return this;
    }

    public Moment Shows(Piece part) => Sets(part, isShown: true);

    public Moment Hides(Piece part) => Sets(part, isShown: false);

    /// <summary>Shows a part for a while that is hidden at all other times.</summary>
    /// <param name="inPlaceOf">Another part, which is hidden meanwhile.</param>
    public Moment ShowsBriefly(Piece part, float seconds = 0.6f, Piece? inPlaceOf = null)
    {
        Moment end = After(seconds);
        HideAgain(end, part, inPlaceOf);

        // A toy that is thrown away loses the calls that it waits for. It would come back with the part still shown.
        if (Owner.BeforeComingBack() is { } comingBack) HideAgain(comingBack, part, inPlaceOf);

        part.Hidden();
        Shows(part);
        if (inPlaceOf is not null) Hides(inPlaceOf);
        return this;
    }

    /// <summary>Turns a switch on if it is off, and off if it is on.</summary>
    public Moment Flips(Switch flipped) => Does(flipped.State.ExecuteRevert);

    public Moment TurnsOn(Switch turned) => Does(turned.State.Execute);

    public Moment TurnsOff(Switch turned) => Does(turned.State.Revert);

    /// <summary>
    /// Returns the moment that comes so many seconds after this one. If this moment comes again meanwhile, the wait begins anew.
    /// </summary>
    /// <remarks>
    /// If the child leaves the place meanwhile, the wait goes on at the next visit, as movements do. Where leaving resets a prop, such a
    /// late effect would be wrong: let <paramref name="unless"/> end the wait.
    /// </remarks>
    /// <param name="maxSeconds">If given, each wait has a random length, from <paramref name="seconds"/> up to this.</param>
    /// <param name="unless">A moment that ends the wait, if it comes first.</param>
    public Moment After(float seconds, float? maxSeconds = null, Moment? unless = null)
    {
        EventDelayer delayer = Owner.GetOrAdd<EventDelayer>();
        FrameworkEvent later = delayer.AddDelay(seconds, maxSeconds ?? 0);
        int index = delayer.modules.Length - 1; // of the new delay
        Event.WireCall(() => delayer.StartDelay(index));
        unless?.Event.WireCall(() => delayer.StopDelay(index));
        return this with { Event = later };
    }

    /// <summary>Waits for the next tick. By then, everything that this moment has set off at once is done.</summary>
    public Moment NextTick() => After(seconds: 0);

    private static void HideAgain(Moment end, Piece part, Piece? inPlaceOf)
    {
        end.Hides(part);
        if (inPlaceOf is not null) end.Shows(inPlaceOf);
    }

    private Moment Sets(Piece part, bool isShown)
    {
        GameObject shown = part.GameObject;
        Event.WireSet(() => shown.IsActiveSelf, isShown);
        return this;
    }
}
