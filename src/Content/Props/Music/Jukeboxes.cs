using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>
/// A jukebox as large as a cupboard. It plays music for a coin, and also while a record that a child has found is in its window.
/// </summary>
/// <remarks>
/// Three switches show its state. "paid" is on from when a coin has paid until the music starts, "playing" while any music plays, and
/// "playingOwnRecord" while a child's own record plays.
/// </remarks>
public static class Jukeboxes
{
    private const float KEYS_Y = -139; // pixels
    private const float SLOT_Y = -56; // pixels
    private const float RECORDS_Y = -262; // pixels
    private const float RECORD_ANGLE = 120; // degrees from one record of the jukebox to the next
    private const float COIN_SLIDE = 38; // pixels by which a coin slides into the slot
    private const float COIN_SECONDS = 0.35f; // until it has slid in

    private static readonly Asset<SocketTag> _recordTag = SocketTagValues.DefineTag("RECORD");

    /// <summary>Makes a toy a record that can be put into the window of a jukebox.</summary>
    public static Toy Record(this Toy sleeve) => sleeve.FitsInto(_recordTag);

    /// <summary>Adds a jukebox by the middle of its foot.</summary>
    public static JukeBox AddJukebox(this Stage room, float x, float y)
    {
        Piece box = room.AddFurniture("Jukebox", x, y, shadowRadius: 122).Layers(JukeboxBack);
        Piece records = box.Put(JukeboxCarousel, 0, RECORDS_Y);
        Piece front = box.AddGroup("Front").Layers(Pictures.Club.Jukebox);
        Piece paidLight = box.AddLight("Ready", color: 0x7ee58c);
        Piece musicLight = box.AddLight("Tube", color: 0xffc95c);

        (Piece slot, Holder coinPlace) = box.AddSlot();
        Moment left = box.AddKey(JukeboxLeft, JukeboxLeftPressed, -54);
        Moment right = box.AddKey(JukeboxRight, JukeboxRightPressed, 54);
        Moment play = box.AddKey(JukeboxPlay, JukeboxPlayPressed, 0).Wobbles(slot); // the slot shows that the jukebox wants a coin
        Piece playKey = play.Owner;
        Piece pressedPlayKey = playKey.Put(JukeboxPlayPressed); // the key stays down as long as music plays
        front.WobblesWhenPressed(Sounds.Tap.Glass);

        JukeBox jukebox = box.Add<JukeBox>();
        jukebox.leftArrow = left.Owner.Clickable;
        jukebox.rightArrow = right.Owner.Clickable;
        jukebox.buttonToggle = playKey.Clickable;
        jukebox.cdsTransform = records.Transform;
        jukebox.leftRotation = RECORD_ANGLE;
        jukebox.rightRotation = -RECORD_ANGLE;
        jukebox.audioClips = Sounds.Club.JukeboxSongs.Clips();
        jukebox.coinSocket = coinPlace.Socket;
        jukebox.actionAudioControl = box.AddSoundPlayer(Sounds.Club.JukeboxSongs[0]);

        box.TakesCoins(jukebox, coinPlace, playKey);
        Switch paid = box.AddPaidSwitch(coinPlace, paidLight, playKey);
        Switch playing = box.AddSwitch().Shows(musicLight).Shows(pressedPlayKey).Streams(Puff.Notes, 0, -400, perSecond: 2);
        box.When(jukebox.isOn).TurnsOn(playing).TurnsOff(paid);
        box.When(jukebox.isOff).TurnsOff(playing);
        box.AddWindow(jukebox, play);
        return jukebox;
    }

    /// <summary>Lets a coin slide into the slot and pay, unless a finger takes it out again before.</summary>
    private static void TakesCoins(this Piece box, JukeBox jukebox, Holder coinPlace, Piece playKey)
    {
        Switch sliding = box.AddSwitch().Moves(coinPlace, 0, COIN_SLIDE, COIN_SECONDS);
        Moment hasSlidIn = coinPlace.Received.TurnsOn(sliding).After(COIN_SECONDS, unless: coinPlace.ThingLeft);
        hasSlidIn.Does(jukebox.TransformExecuteEnd); // takes the coin as payment
        hasSlidIn.Wobbles(playKey).Sounds(Sounds.Magic.Success);
        coinPlace.ThingLeft.TurnsOff(sliding);
    }

    /// <summary>Adds a switch that goes on when somebody has paid. Then a light is on, and the play key sways.</summary>
    private static Switch AddPaidSwitch(this Piece box, Holder coinPlace, Piece light, Piece playKey)
    {
        Switch paid = box.AddSwitch().Shows(light).Sways(playKey, degrees: 14);
        ActionConditions check = box.Add<ActionConditions>();
        check.If(When.Member((JukeBox it) => it.isCanPlay).OfSource.Yes, paid.State.Execute);

        // A coin leaves the slot when it pays. So this also notices a coin that hasn't slid in yet when the room is saved: JukeBox lets it
        // pay then. A coin that a finger takes out of the slot hasn't paid.
        coinPlace.ThingLeft.NextTick().Does(check.Execute);
        return paid;
    }

    /// <summary>Adds the window for a child's record. The music plays until the record is taken out, or a finger presses play.</summary>
    private static void AddWindow(this Piece box, JukeBox jukebox, Moment play)
    {
        Holder window = new Holder(box.AddGroup("Window", 0, RECORDS_Y), Board.Box(0, 0, width: 180, height: 180), _recordTag)
            .Snapping(Snap.AlignToSocket, Snap.AlignToSocket).ReceivesWithSound(Sounds.Handling.Snap);
        Switch playingOwnRecord = box.AddSwitch();
        playingOwnRecord.TurnedOn.Does(jukebox.StopMusic, jukebox.StartMusic); // other music may be playing already
        playingOwnRecord.TurnedOff.Does(jukebox.StopMusic);
        window.TurnsOnWhileFull(playingOwnRecord);

        // The play key stops the child's own record, if that is playing.
        ActionConditions stop = playingOwnRecord.State.GameObject.AddComponent<ActionConditions>();
        stop.If(Switch.IsOn.Yes, playingOwnRecord.State.Revert);
        play.Does(stop.Execute);
    }

    /// <summary>Adds a light in the tube round the jukebox.</summary>
    private static Piece AddLight(this Piece box, string name, int color)
    {
        Piece tube = box.AddGroup(name).Glowing();
        tube.Put(JukeboxTubeGlow).IgnoredByFingers();
        tube.Put(JukeboxTubeWhite);
        return tube.Tinted(Color.Hex(color));
    }

    /// <summary>Adds the slot, and in it the place for a coin.</summary>
    private static (Piece Slot, Holder CoinPlace) AddSlot(this Piece box)
    {
        Piece slot = box.AddGroup("Coin slot", 0, SLOT_Y).Layers(JukeboxSlotBack);
        Holder coinPlace = slot.AddCoinPlace(0, 4);
        slot.Put(JukeboxSlotFront);
        return (slot, coinPlace);
    }

    /// <summary>Adds one of the three keys.</summary>
    /// <returns>The moment at which the key is pressed.</returns>
    private static Moment AddKey(this Piece box, Picture up, Picture down, float x)
    {
        Moment pressed = box.AddButton(up, down, x, KEYS_Y).Sounds(Sounds.Switch.Button);
        return pressed.CountsAsTap();
    }
}
