namespace Content.Music;

/// <summary>Musical instruments to carry about. They play at each tap, and whenever somebody gets them into a hand.</summary>
public static class ToyInstruments
{
    public static readonly ToyKind Drum = Beaten(Icons.Drum, 62);
    public static readonly ToyKind LongDrum = Beaten(Icons.LongDrum, 76);
    public static readonly ToyKind Maracas = Played(Icons.Maracas, 56, Sounds.ToyMusic.Maracas);
    public static readonly ToyKind Accordion = Played(Icons.Accordion, 56, Sounds.ToyMusic.Accordion);
    public static readonly ToyKind Violin = Played(Icons.Violin, 78, Sounds.Studio.Violin);
    public static readonly ToyKind Banjo = Played(Icons.Banjo, 80, Sounds.Club.Banjo);
    public static readonly ToyKind AcousticGuitar = Played(Icons.Guitar, 100, Sounds.ToyMusic.Guitar);
    public static readonly ToyKind Flute = Blown(Icons.Flute, 50, Sounds.ToyMusic.Flute);
    public static readonly ToyKind Saxophone = Brass(Icons.Saxophone, 66, Sounds.Club.Saxophone);
    public static readonly ToyKind Cornet = Brass(Icons.Trumpet, 56, Sounds.ToyMusic.Trumpet);
    public static readonly ToyKind PostalHorn = Brass(Icons.PostalHorn, 46, Sounds.ToyMusic.Trumpet);
    public static readonly ToyKind Radio = new(Icons.Radio, Stuff.Plastic, Height: 60, Sounds.Switch.Knob) { SetUp = PlayRadio };

    // These are drawn for the club, in the size in which they are shown.
    public static readonly ToyKind Microphone = Played(Pictures.Club.Microphone, 0, Sounds.Club.SungLines) with { Stuff = Stuff.Metal };
    public static readonly ToyKind Guitar = Hung(Pictures.Club.Guitar, Sounds.ToyMusic.Guitar);
    public static readonly ToyKind ElectricGuitar = Hung(Pictures.Club.ElectricGuitar, Sounds.Club.Riffs);
    public static readonly ToyKind Trumpet = Brass(Pictures.Club.Trumpet, 0, Sounds.ToyMusic.Trumpet);
    public static readonly ToyKind Tambourine = Played(Pictures.Club.Tambourine, 0, Sounds.ToyMusic.Tambourine);

    private const float BLOWING_TILT = -10; // degrees, clockwise

    // The bars of the xylophone, in pixels from the pivot of its picture.
    private const int BAR_COUNT = 8;
    private const float FIRST_BAR_X = -63.5f;
    private const float BAR_SPACING = 18;
    private const float BARS_Y = -20;

    // The bars to strike, from 1 to 8. This has to be declared before the xylophone, which reads it.
    private static readonly int[] _xylophoneSong = [1, 1, 5, 5, 6, 6, 5, 4, 4, 3, 3, 2, 2, 1];

    /// <summary>Each tap strikes the next bar of a song.</summary>
    public static readonly ToyKind Xylophone =
        new(Pictures.Club.Xylophone, Stuff.Wood, Height: 0, [.. _xylophoneSong.Select(bar => Sounds.ToyMusic.XylophoneKeys[bar - 1])])
        {
            SetUp = StrikeBars,
        };

    /// <summary>Makes an instrument play when somebody gets it into a hand, and lets notes fly up whenever it plays.</summary>
    public static Toy PlayedWhenGiven(this Toy instrument)
    {
        instrument.UsedWhenGiven().Tapped.PuffsFromTop(Puff.Notes);
        return instrument;
    }

    /// <summary>Makes a kind of instrument.</summary>
    /// <param name="height">Height in pixels; 0 keeps the size in which the picture is drawn.</param>
    private static ToyKind Played(Picture picture, float height, params SoundAsset[] sounds) =>
        new(picture, Stuff.Wood, height, sounds) { SetUp = toy => toy.PlayedWhenGiven() };

    /// <summary>Makes a kind of instrument that can also be played with a drumstick.</summary>
    private static ToyKind Beaten(Picture picture, float height) =>
        Played(picture, height, Sounds.ToyMusic.Drum, Sounds.ToyMusic.DrumRoll) with { SetUp = toy => toy.SoundsUnderDrumsticks().PlayedWhenGiven() };

    /// <summary>Makes a kind of wind instrument that is made of metal.</summary>
    private static ToyKind Brass(Picture picture, float height, SoundAsset sound) =>
        Blown(picture, height, sound) with { Stuff = Stuff.Metal };

    /// <summary>Makes a kind of instrument that also plays while it is held to somebody's mouth.</summary>
    private static ToyKind Blown(Picture picture, float height, SoundAsset sound) =>
        Played(picture, height, sound) with { SetUp = toy => PlayAtMouth(toy, sound) };

    /// <summary>Makes a kind of instrument that can hang from a hook.</summary>
    private static ToyKind Hung(Picture picture, params SoundAsset[] sounds) =>
        Played(picture, 0, sounds) with { SetUp = toy => toy.HangsOnHooks().PlayedWhenGiven() };

    private static void PlayAtMouth(Toy toy, SoundAsset sound)
    {
        toy.PlayedWhenGiven();
        DraggableActionTransformRotation tilt = toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, BLOWING_TILT, sound);
        tilt.rotation.ExecuteStarted = new();
        toy.When(tilt.rotation.ExecuteStarted).PuffsFromTop(Puff.Notes);
    }

    /// <summary>Lets a tap turn the radio on and off. It also goes on when somebody gets it into a hand.</summary>
    private static void PlayRadio(Toy radio)
    {
        Switch music = radio.Root.AddSwitch().PlaysTunes(Sounds.Music.Radio).Streams(Puff.Notes, 0, -60, perSecond: 1.5f);
        radio.Tapped.Flips(music);
        radio.GivenTo(age: null).TurnsOn(music);
    }

    /// <summary>Shows for a moment which bar of the xylophone is struck at a tap.</summary>
    private static void StrikeBars(Toy xylophone)
    {
        Piece struck = xylophone.Look.AddGroup("Struck");
        var bars = new Piece[BAR_COUNT];
        for (int i = 0; i < bars.Length; i++)
            bars[i] = struck.Put(Pictures.Named($"club/xylophone-bar-{i + 1}"), FIRST_BAR_X + i * BAR_SPACING, BARS_Y).Hidden();

        Piece[] barsOfSong = [.. _xylophoneSong.Select(bar => bars[bar - 1])];
        ActionGameObjectAnimator song = struck.AddPartStepAnimation(barsOfSong).Looping();
        song.currentIndex = barsOfSong.Length - 1; // so that the first tap shows the first bar
        xylophone.Tapped.Does(song.Execute).ShowsBriefly(struck, seconds: 0.35f);
        xylophone.SoundsUnderDrumsticks().PlayedWhenGiven();
    }
}
