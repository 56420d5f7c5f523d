using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>A record player as large as a cupboard, which plays for a coin, or while somebody's own record is in its window.</summary>
public static class Jukeboxes
{
    // Degrees from record to record.
    private const float KEYS = -139;
    private const float SLOT = -56;
    private const float A_RECORD = 120;
    private const float COIN_SLIDES = 38;
    private const float SLIDES_FOR = 0.35f;

    private static readonly Asset<SocketTag> _record = SocketTagValues.DefineTag("RECORD");

    /// <summary>It is a record in its sleeve.</summary>
    public static Toy Record(this Toy sleeve) => sleeve.Tagged(_record);

    public static JukeBox AddJukebox(this Stage room, float x, float y)
    {
        Piece box = room.Stand("Jukebox", x, y, shadow: 122).Layers(JukeboxBack);
        Piece records = box.Put(JukeboxCarousel, 0, -262);
        Piece front = box.Thing("Front").Layers(Pictures.Club.Jukebox);
        Piece ready = box.AddLight("Ready", 0x7ee58c);
        Piece lit = box.AddLight("Tube", 0xffc95c);

        (Piece slot, Holder coin) = box.AddSlot();
        Moment left = box.Key(JukeboxLeft, JukeboxLeftPressed, -54);
        Moment right = box.Key(JukeboxRight, JukeboxRightPressed, 54);
        Moment play = box.Key(JukeboxPlay, JukeboxPlayPressed, 0).Wobbles(slot); // as a hint to whoever has not paid
        Piece stop = play.Owner.Put(JukeboxPlayPressed);
        front.Answers(Sounds.Tap.Glass);

        JukeBox works = box.Add<JukeBox>();
        works.leftArrow = left.Owner.Clickable;
        works.rightArrow = right.Owner.Clickable;
        works.buttonToggle = play.Owner.Clickable;
        works.cdsTransform = records.Transform;
        works.leftRotation = A_RECORD;
        works.rightRotation = -A_RECORD;
        works.audioClips = Sounds.Club.Records.Clips();
        works.coinSocket = coin.Socket;
        works.actionAudioControl = box.Player(Sounds.Club.Records[0]);

        Switch sliding = box.Switch().Moves(coin, 0, COIN_SLIDES, SLIDES_FOR);
        coin.Received.TurnsOn(sliding).After(SLIDES_FOR, unless: coin.Emptied)
            .Does(works.TransformExecuteEnd).Wobbles(play.Owner).Sounds(Sounds.Magic.Success);
        coin.Emptied.TurnsOff(sliding);

        // Until somebody presses the button, which beckons. A save may be what takes the coin in, so this asks once it is gone.
        Switch paid = box.Switch().Shows(ready).Sways(play.Owner, degrees: 14);
        ActionConditions account = box.Add<ActionConditions>();
        account.AddCase(When.Member((JukeBox it) => it.isCanPlay).OfSource.Yes).executeEvents!.Wire(paid.State.Execute);
        coin.Emptied.After(0).Does(account.Execute);

        Switch playing = box.Switch().Shows(lit).Shows(stop).Streams(Puff.Notes, 0, -400, perSecond: 2);
        box.When(works.isOn).TurnsOn(playing).TurnsOff(paid);
        box.When(works.isOff).TurnsOff(playing);

        Holder window = new Holder(box.Thing("Window", 0, -262), Board.Box(0, 0, 180, 180), _record)
            .Snapping(Snap.AlignToSocket, Snap.AlignToSocket).Sounding(Sounds.Handle.Snap);
        Switch own = box.Switch();
        own.TurnedOn.Does(works.StopMusic, works.StartMusic);
        own.TurnedOff.Does(works.StopMusic);
        window.TurnsOnWhileFull(own);
        ActionConditions stops = own.State.GameObject.AddComponent<ActionConditions>();
        stops.AddCase(Switch.IsOn.Yes).executeEvents!.Wire(own.State.Revert);
        play.Does(stops.Execute);
        return works;
    }

    private static Piece AddLight(this Piece box, string name, int color)
    {
        Piece tube = box.Thing(name).Glowing();
        tube.Put(JukeboxTubeGlow).IgnoredByFingers();
        tube.Put(JukeboxTubeWhite);
        return tube.Tinted(Color.Hex(color));
    }

    private static (Piece Slot, Holder Coin) AddSlot(this Piece box)
    {
        Piece slot = box.Thing("Coin slot", 0, SLOT).Layers(JukeboxSlotBack);
        Holder coin = slot.CoinPlace(0, 4);
        slot.Put(JukeboxSlotFront);
        return (slot, coin);
    }

    private static Moment Key(this Piece box, Picture up, Picture down, float x)
    {
        Moment press = box.Button(up, down, x, KEYS).Sounds(Sounds.Switch.Button);
        return press.CountsAsTap();
    }
}
