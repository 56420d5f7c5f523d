using Framework.Actions;
using Framework.Extensions;

namespace Content;

/// <summary>
/// Something that happens to a thing, and what follows, said in a row: <c>bell.Pressed().Swings().Sounds(Sounds.Bell.Hand)</c>.
/// </summary>
/// <param name="Event">For wiring what has no word here.</param>
/// <param name="Owner">Where its sounds and puffs come from.</param>
/// <param name="Body">What moves, unless another part is named.</param>
public sealed record Moment(FrameworkEvent Event, Piece Owner, Piece Body)
{
    /// <summary>Calls methods of components, given as method groups.</summary>
    public Moment Does(params Action[] methods)
    {
        Event.Wire(methods);
        return this;
    }

    public Moment Sounds(SoundAsset sound, float volume = 1)
    {
        (DataHolderAudio speaker, AudioClip clip) = (Owner.Own<DataHolderAudio>(), sound.Value);
        Event.WireCall(() => speaker.PlayAudio(clip, volume, true, false));
        return this;
    }

    /// <summary>Plays the next of these each time, round and round: the keys of a tune, the phrases of a robot.</summary>
    public Moment SoundsInTurn(params SoundAsset[] sounds)
    {
        DataHolderAudio speaker = Owner.Thing("Sounds").Add<DataHolderAudio>();
        (speaker.values, speaker.currentIndex) = ([.. sounds.Clips()], -1);
        Event.WireCall(() => speaker.PlayNext(1, true, false));
        return this;
    }

    /// <summary>Plays the next tune each time, and stops the one before.</summary>
    /// <param name="playsOn">Left alone, it goes on to the last.</param>
    public Moment Plays(SoundAsset[] tunes, bool playsOn = false)
    {
        ActionAudioControls jukebox = Owner.Add<ActionAudioControls>();
        (jukebox.actionAudioControl.lockController, jukebox.autoPlayNext) = (true, playsOn);
        jukebox.audioClipModules =
            [.. tunes.Select(tune => new ActionAudioControls.AudioClipModule { audioClip = tune, volume = 1 })];
        return Does(jukebox.Execute);
    }

    public Moment Wobbles(Piece? part = null) => Does(Motions.Wobble(part ?? Body).Execute);

    /// <summary>It swings about its pivot and comes to rest.</summary>
    public Moment Swings(Piece? part = null, float degrees = 14, float seconds = 1.2f) =>
        Does(Motions.Swing(part ?? Body, degrees, seconds, swings: 5).Execute);

    /// <summary>It rattles like a machine, and calms down.</summary>
    public Moment Shakes(Piece? part = null, float degrees = 10, float seconds = 1.2f) =>
        Does(Motions.Rattle(part ?? Body, degrees, seconds).Execute);

    /// <summary>It jumps by so many pixels and comes back.</summary>
    public Moment Hops(Piece? part = null, float height = 40, float sideways = 0, float seconds = 0.45f) =>
        Does(Motions.Hop(part ?? Body, Board.Offset(sideways, -height), seconds).Execute);

    /// <summary>It turns right round about its pivot, clockwise, and a little too far.</summary>
    public Moment Spins(Piece? part = null, int turns = 1, float seconds = 0.9f)
    {
        ActionTransform spin = Motions.Turn(part ?? Body, 360 * turns, seconds, EaseType.BackOut);
        spin.m_transform.Rotation.mode = RotateMode.FullWay;
        return Does(spin.Execute);
    }

    /// <summary>A handful of particles flies up from that point of the owner.</summary>
    public Moment Puffs(Puff puff, float x = 0, float y = 0) => Does(puff.AddTo(Owner.Thing("Puff", x, y)).Play);

    public Moment Shows(Piece part) => Sets(part, isShown: true);

    public Moment Hides(Piece part) => Sets(part, isShown: false);

    /// <summary>Shows a part that is hidden otherwise, for so long.</summary>
    public Moment Flashes(Piece part, float seconds = 0.6f)
    {
        After(seconds).Hides(part.Hidden());
        return Shows(part);
    }

    /// <summary>Somebody who hides behind a picture comes out by so many pixels, has a look, and ducks again.</summary>
    public Moment Peeks(Piece hider, float x, float y)
    {
        const float WAY = 0.4f, LOOK = 1.6f; // seconds

        Switch peeking = Owner.Switch().Moves(hider, x, y, WAY);
        After(LOOK).TurnsOff(peeking);
        return TurnsOn(peeking).Flashes(hider, LOOK + WAY);
    }

    /// <summary>Shows the next of these pictures on a picture each time, round and round; it begins with the first.</summary>
    public Moment Cycles(Piece picture, params Picture[] pictures)
    {
        ActionSpriteAnimator book = picture.Add<ActionSpriteAnimator>();
        (book.sprites, book.stepByStep, book.changeInterval) = ([.. pictures.Select(page => page.Value)], true, 0);
        book.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        return Does(book.Execute);
    }

    public Moment Flips(Switch state) => Does(state.State.ExecuteRevert);

    public Moment TurnsOn(Switch state) => Does(state.State.Execute);

    public Moment TurnsOff(Switch state) => Does(state.State.Revert);

    /// <summary>The moment so much later. If this one comes again meanwhile, the wait begins anew.</summary>
    /// <param name="atMost">For a wait that is drawn anew each time, up to so long.</param>
    public Moment After(float seconds, float atMost = 0)
    {
        EventDelayer delayer = Owner.Own<EventDelayer>();
        int slot = delayer.modules.Length;
        FrameworkEvent later = delayer.AddDelay(seconds, atMost);
        Event.WireCall(() => delayer.StartDelay(slot));
        return this with { Event = later };
    }

    private Moment Sets(Piece part, bool isShown)
    {
        GameObject shown = part.GameObject;
        Event.WireSet(() => shown.IsActiveSelf, isShown);
        return this;
    }
}
