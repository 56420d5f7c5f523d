namespace Content.Music;

/// <summary>Instruments to carry, to hold and to play. Each tap plays on, and so does whoever gets one.</summary>
public static class ToyInstruments
{
    public static readonly ToyKind Drum = Beaten(Icons.Drum, 62);
    public static readonly ToyKind LongDrum = Beaten(Icons.LongDrum, 76);
    public static readonly ToyKind Maracas = Played(Icons.Maracas, 56, Sounds.Play.Maracas);
    public static readonly ToyKind Accordion = Played(Icons.Accordion, 56, Sounds.Play.Accordion);
    public static readonly ToyKind Violin = Played(Icons.Violin, 78, Sounds.Studio.Violin);
    public static readonly ToyKind Banjo = Played(Icons.Banjo, 80, Sounds.Club.Banjo);
    public static readonly ToyKind AcousticGuitar = Played(Icons.Guitar, 100, Sounds.Play.Guitar);
    public static readonly ToyKind Flute = Blown(Icons.Flute, 50, Sounds.Play.Flute);
    public static readonly ToyKind Saxophone = Brass(Icons.Saxophone, 66, Sounds.Club.Saxophone);
    public static readonly ToyKind Cornet = Brass(Icons.Trumpet, 56, Sounds.Play.Trumpet);
    public static readonly ToyKind PostalHorn = Brass(Icons.PostalHorn, 46, Sounds.Play.Trumpet);
    public static readonly ToyKind Radio = new(Icons.Radio, Stuff.Plastic, 60, Sounds.Switch.Knob)
    {
        Powers = toy =>
        {
            Switch music = toy.Root.Switch().Plays(Sounds.Music.Radio).Streams(Puff.Notes, 0, -60, perSecond: 1.5f);
            toy.Tapped.Flips(music);
            toy.GivenTo(age: null).TurnsOn(music);
        },
    };

    public static readonly ToyKind Microphone = Played(Pictures.Club.Microphone, 0, Sounds.Club.Lines) with { Stuff = Stuff.Metal };
    public static readonly ToyKind Guitar = Hung(Pictures.Club.Guitar, Sounds.Play.Guitar);
    public static readonly ToyKind ElectricGuitar = Hung(Pictures.Club.ElectricGuitar, Sounds.Club.Riffs);
    public static readonly ToyKind Trumpet = Brass(Pictures.Club.Trumpet, 0, Sounds.Play.Trumpet);
    public static readonly ToyKind Tambourine = Played(Pictures.Club.Tambourine, 0, Sounds.Play.Tambourine);

    private const float BLOWN = -10; // degrees

    private static readonly int[] _song = [1, 1, 5, 5, 6, 6, 5, 4, 4, 3, 3, 2, 2, 1]; // every child knows it

    /// <summary>Each tap strikes the next bar of a song.</summary>
    public static readonly ToyKind Xylophone =
        new(Pictures.Club.Xylophone, Stuff.Wood, 0, [.. _song.Select(bar => Sounds.Play.XylophoneKeys[bar - 1])])
        {
            Powers = StrikeBars,
        };

    /// <summary>Whoever gets it plays at once what it says at a tap, and one sees notes.</summary>
    public static Toy PlayedWhenGiven(this Toy instrument)
    {
        instrument.UsedWhenGiven().Tapped.PuffsOver(Puff.Notes);
        return instrument;
    }

    private static ToyKind Played(Picture look, float height, params SoundAsset[] says) =>
        new(look, Stuff.Wood, height, says) { Powers = toy => toy.PlayedWhenGiven() };

    private static ToyKind Beaten(Picture look, float height) =>
        Played(look, height, Sounds.Play.Drum, Sounds.Play.DrumRoll) with { Powers = toy => toy.DrummedOn().PlayedWhenGiven() };

    private static ToyKind Brass(Picture look, float height, SoundAsset sound) => Blown(look, height, sound) with { Stuff = Stuff.Metal };

    private static ToyKind Blown(Picture look, float height, SoundAsset sound) =>
        Played(look, height, sound) with { Powers = toy => PlayAtMouth(toy, sound) };

    private static ToyKind Hung(Picture look, params SoundAsset[] says) =>
        Played(look, 0, says) with { Powers = toy => toy.Hangs().PlayedWhenGiven() };

    private static void PlayAtMouth(Toy toy, SoundAsset sound)
    {
        toy.PlayedWhenGiven();
        DraggableActionTransformRotation tilt = toy.TiltsAt(SocketTagValues.CHARACTER_MOUTH, BLOWN, sound);
        toy.When(tilt.rotation.ExecuteStarted = new()).PuffsOver(Puff.Notes);
    }

    private static void StrikeBars(Toy xylophone)
    {
        Piece struck = xylophone.Look.Thing("Struck");
        Piece[] bars = [.. Enumerable.Range(1, 8)
            .Select(i => struck.Put(Pictures.Named($"club/xylophone-bar-{i}"), -81.5f + 18 * i, -20).Hidden())];
        ActionGameObjectAnimator mallet = struck.FlipBook([.. _song.Select(bar => bars[bar - 1])]).Looping();
        mallet.currentIndex = _song.Length - 1;
        xylophone.Tapped.Does(mallet.Execute).Flashes(struck, 0.35f);
        xylophone.DrummedOn().PlayedWhenGiven();
    }
}
