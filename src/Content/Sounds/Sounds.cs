namespace Content;

/// <summary>
/// Every sound of the game: <c>bell.clickSound = Sounds.Bell.Desk</c>. Their levels are matched, so all are meant for volume
/// 1. Saves know a sound by its quoted name, which therefore never changes; its recipe may.
/// </summary>
public static partial class Sounds
{
    private static readonly double[] _takeSizes = [1, 0.88, 1.13];

    public static IEnumerable<SoundAsset> All => GameContent.Setup.Assets.OfType<SoundAsset>();

    /// <summary>
    /// Has a worker render what is heard first. All else is rendered, on a worker too, when it is played: a short sound takes one
    /// or two milliseconds.
    /// </summary>
    public static Task WarmUp() =>
        SoundRecipe.WarmUp(new[] { Music.Splash, Music.Main, Music.GameStart }.Select(sound => sound.Recipe));

    /// <summary>The clips of several sounds, for a field that takes a list of them.</summary>
    public static AudioClip[] Clips(this IEnumerable<SoundAsset> sounds) => [.. sounds.Select(sound => sound.Value)];

    internal static SoundAsset Once(string name, double seconds, Action<Tape> record, Loudness loudness = Loudness.Normal) =>
        new(name, SoundRecipe.Once(seconds, record, loudness));

    /// <summary>For what is heard at every touch: a little higher or lower each time.</summary>
    private static SoundAsset Often(string name, double seconds, Action<Tape> record, Loudness loudness = Loudness.Normal) =>
        new(name, SoundRecipe.Once(seconds, record, loudness, varies: true));

    private static SoundAsset Loop(string name, double seconds, Action<Tape> record, Loudness loudness = Loudness.Soft) =>
        new(name, SoundRecipe.Loop(seconds, record, loudness));

    private static SoundAsset Loop(string name, Song song, Loudness loudness = Loudness.Normal) =>
        new(name, SoundRecipe.Loop(song.Seconds, song.Record, loudness)) { BeatSeconds = (float)song.BeatSeconds };

    /// <summary>A place at night: eight long chords, and over them a slow tune of sixteen beats.</summary>
    private static SoundAsset NightTune(string name, Instrument instrument, string chords, string tune, double level = 0.28) =>
        Loop(name, 24, t => t.Wash(240, 0.035, 0.7).Chords(Instruments.Strings, 3, chords, "all", 0.14)
            .Notes(instrument, 1.5, tune, level).Echo(0.4), Loudness.Faint);

    /// <summary>Three of a kind; the recipe is given a factor for its pitches.</summary>
    private static SoundAsset[] Takes(
        string name, double seconds, Action<Tape, double> record, Loudness loudness = Loudness.Normal) =>
        [.. _takeSizes.Select((size, take) => Once($"{name}-{take + 1}", seconds, t => record(t, size), loudness))];
}
