using Framework.Actions;
using Framework.Extensions;

namespace Content;

/// <summary>
/// Something that is on or off, open or shut, and stays as it was left. Its words say what is so while it is on:
/// <c>radio.Loops(tune).Sways(aerial)</c>. Lay the parts out as they are when it is off.
/// </summary>
public sealed class Switch
{
    private const float SPIN_STEP = 120; // degrees

    private readonly bool _startsOn;

    internal Switch(Piece owner, bool isOn)
    {
        (Owner, _startsOn) = (owner, isOn);
        Piece state = owner.Thing("Switch");
        State = state.Add<ActionGameObjectActivator>();
        (State.target, State.isOn) = (new GameObject("Off", state.Transform) { IsActiveSelf = !isOn }.Transform, isOn);
    }

    /// <summary>For the conditions of a component beside its <see cref="State"/>.</summary>
    public static FlagQuestion IsOn => When.Member((ActionGameObjectActivator state) => state.isOn).OfSource;

    public Piece Owner { get; }

    public ActionGameObjectActivator State { get; }

    public Moment TurnedOn => new(State.OnExecuteEnd, Owner, Owner);

    public Moment TurnedOff => new(State.OnRevertEnd, Owner, Owner);

    /// <summary>A touch on any of these turns it on, or off again.</summary>
    public Switch FlippedBy(params ReadOnlySpan<Piece> parts)
    {
        foreach (Piece part in parts) part.Pressed().Flips(this);
        return this;
    }

    public Switch Shows(Piece part) => Showing(part, TurnedOn, TurnedOff, _startsOn);

    public Switch Hides(Piece part) => Showing(part, TurnedOff, TurnedOn, !_startsOn);

    /// <summary>One part takes the other's place, with a sound and a wobble.</summary>
    public Switch Opens(Piece shut, Piece open, DoorSounds sounds) =>
        Hides(shut).Shows(open).Clatters(sounds, shut, open); // in this order: what has never been shown cannot wobble

    /// <summary>Each change sounds, and wobbles the part for that state, or else the owner.</summary>
    public Switch Clatters(DoorSounds sounds, Piece? shut = null, Piece? open = null)
    {
        TurnedOn.Sounds(sounds.Open).Wobbles(open);
        TurnedOff.Sounds(sounds.Close).Wobbles(shut);
        return this;
    }

    /// <summary>The part fades in, and out again, as fast as night falls.</summary>
    public Switch Fades(Piece part)
    {
        ActionSpriteTint fade = Owner.Add<ActionSpriteTint>();
        fade.tint = new(Color.White, Color.Clear, recursive: true) { mode = ActionModuleSpriteTint.Mode.AlphaOnly };
        (fade.target, fade.property.duration) = (part.Transform, 1);
        if (!_startsOn) part.Tinted(Color.White.WithAlpha(0));
        return Runs(fade);
    }

    public Switch Enables(Behaviour component)
    {
        component.IsEnabled = _startsOn;
        TurnedOn.Event.WireSet(() => component.IsEnabled, true);
        TurnedOff.Event.WireSet(() => component.IsEnabled, false);
        return this;
    }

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
        action.isOn = _startsOn;
        TurnedOn.Does(action.Execute);
        TurnedOff.Does(action.Revert);
        return this;
    }

    /// <summary>A hum or a tune, over and over.</summary>
    public Switch Loops(SoundAsset sound, float volume = 1)
    {
        ActionAudioControl player = Owner.Add<ActionAudioControl>();
        (player.control.clip, player.control.volume, player.control.loop, player.control.lockController) =
            (sound, volume, true, true);
        return Runs(player);
    }

    /// <summary>The part glides by so many pixels, a little too far at first.</summary>
    public Switch Moves(Piece part, float x, float y, float seconds = 0.35f)
    {
        ActionTransform slide = Motions.Slide(part, Board.Offset(x, y), seconds);
        if (_startsOn) part.Transform.LocalXY += Board.Offset(x, y);
        return Runs(AlwaysGettingBack(slide));
    }

    /// <summary>The part tilts about its pivot, clockwise, a little too far at first.</summary>
    public Switch Tilts(Piece part, float degrees, float seconds = 0.35f)
    {
        ActionTransform turn = Motions.Turn(part, degrees, seconds, EaseType.BackOut);
        if (_startsOn) part.Transform.LocalAngle -= degrees;
        return Runs(AlwaysGettingBack(turn));
    }

    /// <summary>The part swings to and fro about its pivot.</summary>
    public Switch Sways(Piece part, float degrees = 8, float seconds = 1.6f)
    {
        ActionTransformPunch sway = Motions.Swing(part, degrees, seconds, swings: 3);
        sway.m_punch.loop = true;
        if (_startsOn) Motions.RunFromTheStart(sway, sway.m_punch);
        return Runs(AlwaysGettingBack(sway));
    }

    /// <summary>The part goes round and round its pivot; clockwise, unless the time for a turn is negative.</summary>
    public Switch Spins(Piece part, float secondsATurn = 1)
    {
        ActionTransform spin = Motions.Turn(part, 0, MathF.Abs(secondsATurn) * SPIN_STEP / 360, EaseType.Linear);
        spin.m_transform.Rotation.animationType = ActionModule.AnimateType.ChangeBy;
        spin.m_transform.Rotation.rotation = -SPIN_STEP * MathF.Sign(secondsATurn);
        (spin.m_transform.ExecuteEnded ??= new()).Wire(spin.Execute);
        if (_startsOn) Motions.RunFromTheStart(spin, spin.m_transform);
        TurnedOn.Does(spin.Execute);
        TurnedOff.Event.WireCall(() => spin.Halt(false));
        return this;
    }

    /// <summary>The part swings evenly like a pendulum, so long each way, and settles when it goes off.</summary>
    public Switch Rocks(Piece part, float degrees, float seconds) => Alternates(
        there: Motions.Turn(part, degrees, seconds, EaseType.EaseInOut),
        back: Motions.Turn(part, -degrees, seconds, EaseType.EaseInOut));

    /// <summary>Two moves of one part take turns. When it goes off, the first is reverted.</summary>
    public Switch Alternates(ActionTransform there, ActionTransform back)
    {
        (there.m_transform.ExecuteEnded ??= new()).Wire(back.Execute);
        (back.m_transform.ExecuteEnded ??= new()).Wire(there.Execute);
        TurnedOn.Event.WireCall(() => back.Halt(false)).Wire(there.Execute);
        TurnedOff.Event.WireCall(() => back.Halt(false)).Wire(there.Revert);
        AlwaysGettingBack(there);
        if (_startsOn) Motions.RunFromTheStart(there, there.m_transform);
        return this;
    }

    /// <summary>A picture shows these one after another, round and round: a flame, a fountain.</summary>
    public Switch Flickers(Piece picture, float secondsEach, params Picture[] frames)
    {
        ActionSpriteAnimator book = picture.Add<ActionSpriteAnimator>();
        (book.sprites, book.changeInterval) = ([.. frames.Select(frame => frame.Value)], secondsEach);
        book.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        if (_startsOn) book.lastCommand = ActionBaseAnimator.LastCommand.Execute;
        TurnedOn.Does(book.Execute);
        TurnedOff.Does(book.Pause);
        return this;
    }

    /// <summary>Particles keep rising from that point of the owner: notes, steam, bubbles.</summary>
    public Switch Streams(Puff puff, float x = 0, float y = 0, float perSecond = 3)
    {
        Piece source = Owner.Thing("Stream", x, y);
        puff.StreamFrom(source, perSecond).autoPlay = true;
        return Shows(source);
    }

    /// <summary>An action that turns it on and off, but does nothing if it is so already.</summary>
    public ActionConditions OnlyChanges()
    {
        ActionConditions gate = State.GameObject.AddComponent<ActionConditions>();
        gate.AddCase(IsOn.No).executeEvents!.Wire(State.Execute);
        gate.AddCase(IsOn.Yes).revertEvents!.Wire(State.Revert);
        return gate;
    }

    // A part that was saved on its way back goes the rest of the way at the next visit.
    private static TimedAction AlwaysGettingBack(TimedAction motion)
    {
        Piece.Of(motion.GameObject).Own<MonoBehaviourEvents>().onEnable.Wire(motion.ResumeRevert);
        return motion;
    }

    private Switch Showing(Piece part, Moment shown, Moment hidden, bool isShownNow)
    {
        part.GameObject.IsActiveSelf = isShownNow;
        shown.Shows(part);
        hidden.Hides(part);
        return this;
    }
}
