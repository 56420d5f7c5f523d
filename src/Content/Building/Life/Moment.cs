namespace Content;

/// <summary>
/// Something that happens to a thing, and what follows, said in a row: <c>bell.Pressed().Swings().Sounds(Sounds.Bell.Hand)</c>.
/// </summary>
/// <param name="Event">For wiring what has no word here.</param>
/// <param name="Owner">Where its sounds and puffs come from.</param>
/// <param name="Body">What moves, unless another part is named.</param>
public sealed record Moment(FrameworkEventBase Event, Piece Owner, Piece Body)
{
    /// <summary>Calls methods of components, given as method groups.</summary>
    public Moment Does(params Action[] methods)
    {
        Event.Wire(methods);
        return this;
    }

    public Moment Shows(Piece part) => Sets(part, isShown: true);

    public Moment Hides(Piece part) => Sets(part, isShown: false);

    /// <summary>Shows a part that is hidden otherwise, for so long.</summary>
    /// <param name="inPlaceOf">Another, which is hidden meanwhile.</param>
    public Moment Flashes(Piece part, float seconds = 0.6f, Piece? inPlaceOf = null)
    {
        Ends(After(seconds));
        if (Owner.LaidOutAnew() is { } anew) Ends(anew); // thrown away, a toy forgets what it waited for
        return inPlaceOf is null ? Shows(part.Hidden()) : Shows(part.Hidden()).Hides(inPlaceOf);

        void Ends(Moment over)
        {
            over.Hides(part);
            if (inPlaceOf is not null) over.Shows(inPlaceOf);
        }
    }

    public Moment Flips(Switch state) => Does(state.State.ExecuteRevert);

    public Moment TurnsOn(Switch state) => Does(state.State.Execute);

    public Moment TurnsOff(Switch state) => Does(state.State.Revert);

    /// <summary>The moment so much later. If this one comes again meanwhile, the wait begins anew.</summary>
    /// <remarks>
    /// If the child leaves meanwhile, it goes on at the next visit, as movements do: the toast still pops out. But what a save puts
    /// back must not go on by itself: there, <paramref name="unless"/> ends the wait.
    /// </remarks>
    /// <param name="atMost">For a wait that is drawn anew each time, up to so long.</param>
    /// <param name="unless">Ends the wait, if it comes first.</param>
    public Moment After(float seconds, float atMost = 0, Moment? unless = null)
    {
        EventDelayer delayer = Owner.Own<EventDelayer>();
        int slot = delayer.modules.Length;
        FrameworkEvent later = delayer.AddDelay(seconds, atMost);
        Event.WireCall(() => delayer.StartDelay(slot));
        unless?.Event.WireCall(() => delayer.StopDelay(slot));
        return this with { Event = later };
    }

    private Moment Sets(Piece part, bool isShown)
    {
        GameObject shown = part.GameObject;
        Event.WireSet(() => shown.IsActiveSelf, isShown);
        return this;
    }
}
