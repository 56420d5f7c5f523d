using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>Drums for fingers, and for whoever sits behind them with a stick in a hand.</summary>
public static class DrumKits
{
    private const string DRUMMER = "Drummer";
    private const string DRUM = "Drum";

    private static readonly Asset<KeyTag> _sticks = Tags.DefineKind("Drum stick");

    private static readonly Fitting _inTime = Fitting.Of<TimeKeeper>(DRUMMER, (drummer, _) =>
    {
        drummer.beat = Sounds.Club.Drumming.Beat;
        drummer.songs = Sounds.PlayedInPlaces.ToDictionary(song => song.Value, song => song.Beat);
    });

    /// <summary>Adds it by its foot, and gives the drummer's seat. A room has one.</summary>
    public static Holder AddDrumKit(this Stage room, float x, float y)
    {
        Piece kit = room.Stand("Drum kit", x, y, shadow: 150).Layers(DrumStool);
        Holder seat = kit.Seat(0, -84, width: 330); // as wide as the drums: sticks go to whoever sits there
        seat.Marked(DRUMMER);
        kit.Put(DrumKit);
        Piece[] cymbals = [kit.Put(Cymbal, -136, -196).Turned(-8), kit.Put(Cymbal, 136, -196).Turned(10)];
        foreach (Piece cymbal in cymbals)
            cymbal.TouchArea(0, 0, 96, 80).Pressed().Swings().Sounds(Sounds.Play.Cymbal).Puffs(Puff.Notes, 0, -20);

        kit.Drum("Left drum", Sounds.Club.MiddleDrum, -90, -80, 70, 90);
        kit.Drum("Right drum", Sounds.Club.LowDrum, 101, -64, 76, 100);
        kit.Drum("High drum", Sounds.Club.HighDrum, -36, -126, 70, 60);
        kit.Drum("Highest drum", Sounds.Play.Drum, 36, -126, 70, 60);
        kit.Drum("Big drum", Sounds.Club.BigDrum, 0, -50, 110, 96);

        kit.Shelf(-66, 66, -136); // on the two high ones

        ActionAudioControl beat = seat.Player(Sounds.Club.Drumming);
        // It always plays, and is heard while somebody drums.
        beat.control.volume = 0;
        beat.isOn = true;
        DrumsController drums = seat.Add<DrumsController>();
        drums.keyTag = _sticks;
        drums.psEntity = Puff.Notes.StreamFrom(kit.Thing("Notes", 0, -220), perSecond: 2);
        drums.psEntity.autoPlay = true;
        drums.psEntity.startColor = Color.Clear;
        drums.psEntity.endColor = Color.Clear;
        Switch drumming = kit.Switch().Sways(cymbals[0], degrees: 10, seconds: 0.5f).Sways(cymbals[1], degrees: 10, seconds: 0.5f);
        kit.When(drums.OnMusicPlay).TurnsOn(drumming);
        kit.When(drums.OnMusicStop).TurnsOff(drumming);
        return seat;
    }

    /// <summary>A stick, in no holder.</summary>
    public static Toy NewDrumStick()
    {
        Toy stick = Toy.Loose(DrumStick, Stuff.Wood).Turned(50).Says(Sounds.Play.DrumRoll); // upright, it is too thin for a finger
        stick.Root.Add<DataHolderKeyTag>().values = [_sticks];
        return stick.Drums();
    }

    /// <summary>Whatever can be drummed on sounds when it comes there.</summary>
    public static Toy Drums(this Toy stick) => stick.UsedOver(DRUM, tilt: 30, after: 0.06f);

    /// <summary>A stick makes it say the same as a finger does. Said after its pictures.</summary>
    public static Toy DrummedOn(this Toy drum)
    {
        DataHolderAudio voice = drum.Root.GetOrAdd<DataHolderAudio>();
        drum.Root.LureAcross(DRUM, drum.Outline).Used().Wobbles(drum.Look).Puffs(Puff.Notes, 0, -20)
            .Event.WireCall(() => voice.PlayNext(1, is3D: true, lockIt: false));
        return drum;
    }

    private static void Drum(this Piece kit, string name, SoundAsset sound, float x, float y, float width, float height)
    {
        Piece drum = kit.Thing(name, x, y).TouchArea(0, 0, width, height);
        drum.Pressed().Sounds(sound).Puffs(Puff.Notes, 0, -20);
        drum.Lure(DRUM, 0, 0, width, height).Used().Sounds(sound).Puffs(Puff.Notes, 0, -20);
    }
}
