namespace Content;

/// <summary>
/// Moves parts at a moment, or while a switch is on. A moment moves the piece to which it belongs, unless another part is given.
/// </summary>
public static class Moving
{
    private const float SPIN_STEP_DEGREES = 120; // a part that spins for long does so in steps, each of which starts the next

    extension(Moment moment)
    {
        /// <summary>Squashes the part for a moment, like a jelly. This is how most things answer a touch.</summary>
        public Moment Wobbles(Piece? part = null) => moment.Does(Motions.Wobble(part ?? moment.Body).Execute);

        /// <summary>Makes the part swing about its pivot, and come to rest.</summary>
        public Moment Swings(Piece? part = null, float degrees = 14, float seconds = 1.2f) =>
            moment.Does(Motions.Swing(part ?? moment.Body, degrees, seconds, swings: 5).Execute);

        /// <summary>Makes the part rattle like a machine for a while.</summary>
        public Moment Shakes(Piece? part = null, float degrees = 10, float seconds = 1.2f) =>
            moment.Does(Motions.Rattle(part ?? moment.Body, degrees, seconds).Execute);

        /// <summary>Makes the part jump by this many pixels, and come back.</summary>
        public Moment Hops(Piece? part = null, float height = 40, float sideways = 0, float seconds = 0.45f) =>
            moment.Does(Motions.Hop(part ?? moment.Body, Board.Offset(sideways, -height), seconds).Execute);

        /// <summary>Turns the part right round its pivot, clockwise. It goes a little too far, and back.</summary>
        public Moment Spins(Piece? part = null, int turns = 1, float seconds = 0.9f)
        {
            ActionTransform spin = Motions.Turn(part ?? moment.Body, 360 * turns, seconds, EaseType.BackOut);
            spin.m_transform.Rotation.mode = RotateMode.FullWay; // by default, a part takes the shortest way, which is none here
            return moment.Does(spin.Execute);
        }

        /// <summary>Makes a wing of a door swing, and come to rest. Its pivot has to be at its hinges.</summary>
        public Moment Flaps(Piece wing) => moment.Does(Motions.Flap(wing, seconds: 1.1f, swings: 3).Execute);

        /// <summary>
        /// Lets somebody who hides behind a picture come out by this many pixels, look round, and hide again. If it is a small animal that
        /// exists as a toy, a finger can take it meanwhile.
        /// </summary>
        public Moment Peeks(Piece hider, float x, float y)
        {
            const float SECONDS_TO_MOVE = 0.4f;
            const float SECONDS_OUTSIDE = 1.6f;

            Switch peeking = moment.Owner.AddSwitch().Moves(hider.CanBeTaken(), x, y, SECONDS_TO_MOVE);
            moment.After(SECONDS_OUTSIDE).TurnsOff(peeking);
            const float SECONDS_UNTIL_HIDDEN = SECONDS_OUTSIDE + SECONDS_TO_MOVE; // once the way back is over
            return moment.TurnsOn(peeking).ShowsBriefly(hider, SECONDS_UNTIL_HIDDEN);
        }
    }

    // If the switch is on from the beginning, each of these methods also puts the part where it is then, or starts its movement.
    extension(Switch state)
    {
        /// <summary>Moves the part by this many pixels. It goes a little too far, and back.</summary>
        public Switch Moves(Piece part, float x, float y, float seconds = 0.35f)
        {
            ActionTransform slide = Motions.Slide(part, Board.Offset(x, y), seconds);
            if (state.StartsOn) part.Transform.LocalXY += Board.Offset(x, y);
            return state.Runs(slide);
        }

        /// <summary>Tilts the part about its pivot, clockwise. It goes a little too far, and back.</summary>
        public Switch Tilts(Piece part, float degrees, float seconds = 0.35f)
        {
            ActionTransform turn = Motions.Turn(part, degrees, seconds, EaseType.BackOut);
            if (state.StartsOn) part.Transform.LocalAngle -= degrees; // this angle counts counter-clockwise
            return state.Runs(turn);
        }

        /// <summary>Makes the part swing to and fro about its pivot. It comes to rest when the switch goes off.</summary>
        public Switch Sways(Piece part, float degrees = 8, float seconds = 1.6f)
        {
            ActionTransformPunch sway = Motions.Swing(part, degrees, seconds, swings: 3);
            sway.m_punch.loop = true;
            if (state.StartsOn) Motions.RunFromTheStart(sway, sway.m_punch);
            state.TurnedOn.Does(sway.Execute);
            state.TurnedOff.Does(sway.Settle);
            return state;
        }

        /// <summary>Turns the part round and round its pivot, clockwise.</summary>
        /// <param name="secondsPerTurn">How long each turn takes. Negative seconds turn the part counter-clockwise.</param>
        public Switch Spins(Piece part, float secondsPerTurn = 1)
        {
            float stepSeconds = MathF.Abs(secondsPerTurn) * SPIN_STEP_DEGREES / 360;
            ActionTransform spin = Motions.TurnFurther(part, SPIN_STEP_DEGREES * MathF.Sign(secondsPerTurn), stepSeconds);
            GoOnWith(spin, after: spin);
            if (state.StartsOn) Motions.RunFromTheStart(spin, spin.m_transform);
            state.TurnedOn.Does(spin.Execute);
            state.TurnedOff.Event.WireCall(() => spin.Halt(finish: false));
            return state;
        }

        /// <summary>Makes the part swing evenly like a pendulum. It comes to rest when the switch goes off.</summary>
        /// <param name="seconds">How long it takes from one side to the other.</param>
        public Switch Rocks(Piece part, float degrees, float seconds) => state.Alternates(
            there: Motions.Turn(part, degrees, seconds, EaseType.EaseInOut),
            back: Motions.Turn(part, -degrees, seconds, EaseType.EaseInOut));

        /// <summary>
        /// Runs two movements of one part by turns for as long as the switch is on. When it goes off, the first movement is reverted.
        /// </summary>
        public Switch Alternates(ActionTransform there, ActionTransform back)
        {
            GoOnWith(back, after: there);
            GoOnWith(there, after: back);

            // "back" has to be halted, or it would go on beside "there". A run of "there" is replaced by its own next run.
            state.TurnedOn.Event.WireCall(() => back.Halt(finish: false)).Wire(there.Execute);
            state.TurnedOff.Event.WireCall(() => back.Halt(finish: false)).Wire(there.Revert);
            if (state.StartsOn) Motions.RunFromTheStart(there, there.m_transform);
            return state;
        }
    }

    /// <summary>Makes a movement begin as soon as another one has ended.</summary>
    private static void GoOnWith(ActionTransform next, ActionTransform after)
    {
        after.m_transform.ExecuteEnded ??= new();
        after.m_transform.ExecuteEnded.Wire(next.Execute);
    }
}
