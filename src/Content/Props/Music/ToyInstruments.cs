using static Content.Pictures.Club;

namespace Content.Music;

/// <summary>Instruments to carry, to hold and to play. Each tap plays on.</summary>
public static class ToyInstruments
{
    public static Toy NewMicrophone() => Playable(Toy.Loose(Microphone, Stuff.Metal), Sounds.Club.Lines);

    public static Toy NewElectricGuitar() => Playable(Toy.Loose(ElectricGuitar, Stuff.Wood), Sounds.Club.Riffs).Hangs();

    public static Toy NewGuitar() => Playable(Toy.Loose(Guitar, Stuff.Wood), Sounds.Play.Guitar).Hangs();

    public static Toy NewTrumpet() => Playable(Toy.Loose(Trumpet, Stuff.Metal), Sounds.Play.Trumpet);

    public static Toy NewTambourine() => Playable(Toy.Loose(Tambourine, Stuff.Wood), Sounds.Play.Tambourine);

    /// <summary>Adds one that is drawn as an icon.</summary>
    public static Toy Instrument(
        this ToyHolder holder, Picture icon, SoundAsset sound, float x = 0, float y = 0, float high = 0) =>
        holder.Take(Playable(Toy.Loose(icon, Stuff.Wood, high), sound), x, y);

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

    private static Toy Playable(Toy toy, params SoundAsset[] phrases)
    {
        toy.Says(phrases).Tapped.Puffs(Puff.Notes, 0, -30);
        return toy;
    }
}
