namespace Content;

/// <summary>How parts move at a moment, or while something is on.</summary>
public static class Moving
{
    private const float SPIN_STEP = 120; // degrees

    extension(Moment moment)
    {
        public Moment Wobbles(Piece? part = null) => moment.Does(Motions.Wobble(part ?? moment.Body).Execute);

        /// <summary>It swings about its pivot and comes to rest.</summary>
        public Moment Swings(Piece? part = null, float degrees = 14, float seconds = 1.2f) =>
            moment.Does(Motions.Swing(part ?? moment.Body, degrees, seconds, swings: 5).Execute);

        /// <summary>It rattles like a machine, and calms down.</summary>
        public Moment Shakes(Piece? part = null, float degrees = 10, float seconds = 1.2f) =>
            moment.Does(Motions.Rattle(part ?? moment.Body, degrees, seconds).Execute);

        /// <summary>It jumps by so many pixels and comes back.</summary>
        public Moment Hops(Piece? part = null, float height = 40, float sideways = 0, float seconds = 0.45f) =>
            moment.Does(Motions.Hop(part ?? moment.Body, Board.Offset(sideways, -height), seconds).Execute);

        /// <summary>It turns right round about its pivot, clockwise, and a little too far.</summary>
        public Moment Spins(Piece? part = null, int turns = 1, float seconds = 0.9f)
        {
            ActionTransform spin = Motions.Turn(part ?? moment.Body, 360 * turns, seconds, EaseType.BackOut);
            spin.m_transform.Rotation.mode = RotateMode.FullWay;
            return moment.Does(spin.Execute);
        }

        /// <summary>A wing of a door, which hangs by its edge, swings through and comes to rest.</summary>
        public Moment Flaps(Piece wing) => moment.Does(Motions.Flap(wing, seconds: 1.1f, swings: 3).Execute);

        /// <summary>Somebody who hides behind a picture comes out by so many pixels, has a look, and ducks again. A small animal can be taken.</summary>
        public Moment Peeks(Piece hider, float x, float y)
        {
            const float WAY = 0.4f; // seconds
            const float LOOK = 1.6f; // seconds

            Switch peeking = moment.Owner.Switch().Moves(hider.Stowaway(), x, y, WAY);
            moment.After(LOOK).TurnsOff(peeking);
            return moment.TurnsOn(peeking).Flashes(hider, LOOK + WAY);
        }
    }

    extension(Switch state)
    {
        /// <summary>The part glides by so many pixels, a little too far at first.</summary>
        public Switch Moves(Piece part, float x, float y, float seconds = 0.35f)
        {
            ActionTransform slide = Motions.Slide(part, Board.Offset(x, y), seconds);
            if (state.StartsOn) part.Transform.LocalXY += Board.Offset(x, y);
            return state.Runs(slide);
        }

        /// <summary>The part tilts about its pivot, clockwise, a little too far at first.</summary>
        public Switch Tilts(Piece part, float degrees, float seconds = 0.35f)
        {
            ActionTransform turn = Motions.Turn(part, degrees, seconds, EaseType.BackOut);
            if (state.StartsOn) part.Transform.LocalAngle -= degrees;
            return state.Runs(turn);
        }

        /// <summary>The part swings to and fro about its pivot, and settles when it goes off.</summary>
        public Switch Sways(Piece part, float degrees = 8, float seconds = 1.6f)
        {
            ActionTransformPunch sway = Motions.Swing(part, degrees, seconds, swings: 3);
            sway.m_punch.loop = true;
            if (state.StartsOn) Motions.RunFromTheStart(sway, sway.m_punch);
            state.TurnedOn.Does(sway.Execute);
            state.TurnedOff.Does(sway.Settle);
            return state;
        }

        /// <summary>The part goes round and round its pivot; clockwise, unless the time for a turn is negative.</summary>
        public Switch Spins(Piece part, float secondsATurn = 1)
        {
            ActionTransform spin = Motions.Turn(part, 0, MathF.Abs(secondsATurn) * SPIN_STEP / 360, EaseType.Linear);
            spin.m_transform.Rotation.animationType = ActionModule.AnimateType.ChangeBy;
            spin.m_transform.Rotation.rotation = -SPIN_STEP * MathF.Sign(secondsATurn);
            (spin.m_transform.ExecuteEnded ??= new()).Wire(spin.Execute);
            if (state.StartsOn) Motions.RunFromTheStart(spin, spin.m_transform);
            state.TurnedOn.Does(spin.Execute);
            state.TurnedOff.Event.WireCall(() => spin.Halt(finish: false));
            return state;
        }

        /// <summary>The part swings evenly like a pendulum, so long each way, and settles when it goes off.</summary>
        public Switch Rocks(Piece part, float degrees, float seconds) => state.Alternates(
            there: Motions.Turn(part, degrees, seconds, EaseType.EaseInOut),
            back: Motions.Turn(part, -degrees, seconds, EaseType.EaseInOut));

        /// <summary>Two moves of one part take turns. When it goes off, the first is reverted.</summary>
        public Switch Alternates(ActionTransform there, ActionTransform back)
        {
            (there.m_transform.ExecuteEnded ??= new()).Wire(back.Execute);
            (back.m_transform.ExecuteEnded ??= new()).Wire(there.Execute);
            state.TurnedOn.Event.WireCall(() => back.Halt(finish: false)).Wire(there.Execute);
            state.TurnedOff.Event.WireCall(() => back.Halt(finish: false)).Wire(there.Revert);
            if (state.StartsOn) Motions.RunFromTheStart(there, there.m_transform);
            return state;
        }
    }
}
