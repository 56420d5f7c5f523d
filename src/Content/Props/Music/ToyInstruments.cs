using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>Instruments to carry, to hold and to play. Each tap plays on.</summary>
public static class ToyInstruments
{
    public static readonly ToyKind Drum = Played(Icons.Drum, 62, Sounds.Play.Drum, Sounds.Play.DrumRoll);
    public static readonly ToyKind LongDrum = Played(Icons.LongDrum, 76, Sounds.Play.Drum, Sounds.Play.DrumRoll);
    public static readonly ToyKind Maracas = Played(Icons.Maracas, 56, Sounds.Play.Maracas);
    public static readonly ToyKind Accordion = Played(Icons.Accordion, 56, Sounds.Play.Accordion);
    public static readonly ToyKind Violin = Played(Icons.Violin, 78, Sounds.Studio.Violin);
    public static readonly ToyKind Banjo = Played(Icons.Banjo, 80, Sounds.Club.Banjo);
    public static readonly ToyKind AcousticGuitar = Played(Icons.Guitar, 100, Sounds.Play.Guitar);
    public static readonly ToyKind Flute = Played(Icons.Flute, 50, Sounds.Play.Flute);
    public static readonly ToyKind Saxophone = Brass(Icons.Saxophone, 66, Sounds.Club.Saxophone);
    public static readonly ToyKind Cornet = Brass(Icons.Trumpet, 56, Sounds.Play.Trumpet);
    public static readonly ToyKind PostalHorn = Brass(Icons.PostalHorn, 46, Sounds.Play.Trumpet);
    public static readonly ToyKind Radio = new(Icons.Radio, Stuff.Plastic, 60, Sounds.Switch.Knob)
    {
        Powers = toy => toy.Tapped.Flips(toy.Root.Switch().Plays(Sounds.Music.Radio).Streams(Puff.Notes, 0, -60, perSecond: 1.5f)),
    };

    public static Toy NewMicrophone() => Playable(Toy.Loose(Microphone, Stuff.Metal), Sounds.Club.Lines);

    public static Toy NewElectricGuitar() => Playable(Toy.Loose(ElectricGuitar, Stuff.Wood), Sounds.Club.Riffs).Hangs();

    public static Toy NewGuitar() => Playable(Toy.Loose(Guitar, Stuff.Wood), Sounds.Play.Guitar).Hangs();

    public static Toy NewTrumpet() => Playable(Toy.Loose(Trumpet, Stuff.Metal), Sounds.Play.Trumpet);

    public static Toy NewTambourine() => Playable(Toy.Loose(Tambourine, Stuff.Wood), Sounds.Play.Tambourine);

    /// <summary>Each tap strikes the next bar of a song that every child knows.</summary>
    public static Toy NewXylophone()
    {
        int[] song = [1, 1, 5, 5, 6, 6, 5, 4, 4, 3, 3, 2, 2, 1];
        Toy xylophone = Toy.Loose(Xylophone, Stuff.Wood);
        Piece struck = xylophone.Look.Thing("Struck");
        Piece[] bars = [.. Enumerable.Range(1, 8)
            .Select(i => struck.Put(Pictures.Named($"club/xylophone-bar-{i}"), -81.5f + 18 * i, -20).Hidden())];
        ActionGameObjectAnimator mallet = struck.FlipBook([.. song.Select(bar => bars[bar - 1])]).Looping();
        mallet.currentIndex = song.Length - 1;
        xylophone.Tapped.Does(mallet.Execute).Flashes(struck, 0.35f);
        return Playable(xylophone, [.. song.Select(bar => Sounds.Play.XylophoneKeys[bar - 1])]);
    }

    private static ToyKind Played(Picture look, float high, params SoundAsset[] sounds) =>
        new(look, Stuff.Wood, high) { Powers = toy => Playable(toy, sounds) };

    private static ToyKind Brass(Picture look, float high, SoundAsset sound) => Played(look, high, sound) with { Stuff = Stuff.Metal };

    private static Toy Playable(Toy toy, params SoundAsset[] phrases)
    {
        toy.Says(phrases).Tapped.PuffsOver(Puff.Notes);
        return toy;
    }
}
