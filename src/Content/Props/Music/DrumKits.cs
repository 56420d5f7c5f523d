using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>
/// A drum kit. Each drum sounds when a finger or a drumstick touches it. Whoever sits behind the drums with a stick in a hand plays them,
/// in time with the music in the room.
/// </summary>
public static class DrumKits
{
    private const string SEAT = "Drummer"; // the name by which the fitting finds the seat
    private const string DRUM = "Drum"; // the name of the lures, which are the areas over which drumsticks beat

    private static readonly Asset<KeyTag> _drumstick = Tags.DefineKind("Drum stick");

    /// <summary>
    /// Keeps the drummer in time with the music in the room. The game finds every <see cref="Fitting"/> that a field holds.
    /// </summary>
    private static readonly Fitting _timeKeeper = Fitting.AtEachVisit<TimeKeeper>(SEAT, (timeKeeper, _) =>
    {
        timeKeeper.beat = Sounds.Club.Drumming.BeatSeconds;
        timeKeeper.songs = Sounds.MusicInPlaces.ToDictionary(song => song.Value, song => song.BeatSeconds);
    });

    /// <summary>Adds the drum kit by the middle of its foot. A place can have only one.</summary>
    /// <returns>The seat of the drummer.</returns>
    public static Holder AddDrumKit(this Stage room, float x, float y)
    {
        Piece kit = room.AddFurniture("Drum kit", x, y, shadowRadius: 150).Layers(DrumStool);

        // The seat's zone is as wide as the drums, because a stick that is let go over any of them is given to the drummer.
        Holder seat = kit.AddSeat(0, -84, width: 330);
        seat.FindableAs(SEAT);
        kit.Put(DrumKit);
        Piece leftCymbal = kit.Put(Cymbal, -136, -196).Turned(-8);
        Piece rightCymbal = kit.Put(Cymbal, 136, -196).Turned(10);
        foreach (Piece cymbal in new Piece[] { leftCymbal, rightCymbal })
            cymbal.TouchArea(0, 0, width: 96, height: 80).Pressed().Swings().Sounds(Sounds.ToyMusic.Cymbal).Puffs(Puff.Notes, 0, -20);

        kit.AddDrum("Left drum", Sounds.Club.MiddleDrum, -90, -80, width: 70, height: 90);
        kit.AddDrum("Right drum", Sounds.Club.LowDrum, 101, -64, width: 76, height: 100);
        kit.AddDrum("High drum", Sounds.Club.HighDrum, -36, -126, width: 70, height: 60);
        kit.AddDrum("Highest drum", Sounds.ToyMusic.Drum, 36, -126, width: 70, height: 60);
        kit.AddDrum("Big drum", Sounds.Club.BigDrum, 0, -50, width: 110, height: 96);

        kit.AddShelf(left: -66, right: 66, y: -136); // on the two high drums

        DrumsController drums = seat.AddDrumming(kit);
        Switch drumming = kit.AddSwitch().Sways(leftCymbal, degrees: 10, seconds: 0.5f).Sways(rightCymbal, degrees: 10, seconds: 0.5f);
        kit.When(drums.OnMusicPlay).TurnsOn(drumming);
        kit.When(drums.OnMusicStop).TurnsOff(drumming);
        return seat;
    }

    /// <summary>Makes a drumstick. The caller puts it somewhere.</summary>
    public static Toy NewDrumStick()
    {
        // The stick is turned, because an upright one would be too thin for a finger.
        Toy stick = Toy.FromPicture(DrumStick, Stuff.Wood).Turned(50).SoundsWhenTapped(Sounds.ToyMusic.DrumRoll);
        stick.Root.Add<DataHolderKeyTag>().values = [_drumstick]; // DrumsController looks for this tag in the drummer's hands
        return stick.BeatsDrums();
    }

    /// <summary>Lets a toy beat every drum over which a finger holds it.</summary>
    public static Toy BeatsDrums(this Toy stick) => stick.UsedOnLure(DRUM, tilt: 30, seconds: 0.06f);

    /// <summary>Makes a toy sound under a drumstick as it does at a tap. Call this once the toy has all its pictures.</summary>
    public static Toy SoundsUnderDrumsticks(this Toy drum)
    {
        DataHolderAudio voice = drum.Root.GetOrAdd<DataHolderAudio>(); // holds the sounds of taps on the toy
        Moment beaten = drum.Root.AddLureAcross(DRUM, drum.Outline).Used();
        beaten.Wobbles(drum.Look).Puffs(Puff.Notes, 0, -20);
        beaten.Event.WireCall(() => voice.PlayNext(1, is3D: true, lockIt: false));
        return drum;
    }

    /// <summary>
    /// Adds the drum music to the seat, with notes that fly up. Both are always on: <see cref="DrumsController"/> only lets them be heard
    /// and seen while somebody drums.
    /// </summary>
    private static DrumsController AddDrumming(this Holder seat, Piece kit)
    {
        ActionAudioControl music = seat.AddSoundPlayer(Sounds.Club.Drumming);
        music.control.volume = 0;
        music.isOn = true;
        DrumsController drums = seat.Add<DrumsController>();
        drums.keyTag = _drumstick;
        ParticleSystemEntity notes = Puff.Notes.StreamFrom(kit.AddGroup("Notes", 0, -220), perSecond: 2);
        notes.autoPlay = true;
        notes.startColor = Color.Clear;
        notes.endColor = Color.Clear;
        drums.psEntity = notes;
        return drums;
    }

    /// <summary>Adds the part of the picture that is one drum. The position is its middle.</summary>
    private static void AddDrum(this Piece kit, string name, SoundAsset sound, float x, float y, float width, float height)
    {
        Piece drum = kit.AddGroup(name, x, y).TouchArea(0, 0, width, height);
        drum.Pressed().Sounds(sound).Puffs(Puff.Notes, 0, -20);
        drum.AddLure(DRUM, 0, 0, width, height).Used().Sounds(sound).Puffs(Puff.Notes, 0, -20);
    }
}
