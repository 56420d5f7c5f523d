namespace Content;

/// <summary>
/// Every sound of the game, grouped by subject and place: <c>bell.clickSound = Sounds.Bell.Desk</c>. There are no sound files. Each sound
/// is a recipe that records tones and noises on a <see cref="Tape"/>, from which the samples are computed when the sound is first needed.
/// </summary>
/// <remarks>
/// Saves know a sound by the name that its recipe begins with, such as "bell/desk". So a name never changes, but a recipe may. All sounds
/// are brought to their <see cref="Loudness"/>, and need no volume of their own.
/// </remarks>
public static partial class Sounds
{
    /// <summary>All sounds that are declared in this class and elsewhere in the game.</summary>
    public static IEnumerable<SoundAsset> All => GameContent.Setup.Assets.OfType<SoundAsset>();

    /// <summary>
    /// Computes the sounds that are heard first, on a worker thread. All others are computed when they are first played, also on a worker
    /// thread: a short sound takes one or two milliseconds.
    /// </summary>
    public static Task WarmUp() =>
        SoundRecipe.WarmUp(new[] { Music.Splash, Music.Main, Music.GameStart }.Select(sound => sound.Recipe));

    /// <summary>Returns the clips of several sounds, for a field of a component that takes a list of clips.</summary>
    public static AudioClip[] Clips(this IEnumerable<SoundAsset> sounds) => [.. sounds.Select(sound => sound.Value)];

    /// <summary>Defines a sound that plays once.</summary>
    internal static SoundAsset Once(string name, double seconds, Action<Tape> record, Loudness loudness = Loudness.Normal) =>
        new(name, SoundRecipe.Once(seconds, record, loudness));

    /// <summary>
    /// Defines a sound that plays once, a little higher or lower each time. This is for sounds that are heard very often.
    /// </summary>
    private static SoundAsset Varying(string name, double seconds, Action<Tape> record, Loudness loudness = Loudness.Normal) =>
        new(name, SoundRecipe.Once(seconds, record, loudness, varies: true));

    /// <summary>Defines a sound that goes on until it is stopped.</summary>
    /// <param name="seconds">The length after which it repeats.</param>
    private static SoundAsset Loop(string name, double seconds, Action<Tape> record, Loudness loudness = Loudness.Soft) =>
        new(name, SoundRecipe.Loop(seconds, record, loudness));

    /// <summary>Defines a song that goes on until it is stopped. What dances or plays to the song can ask for its beat.</summary>
    /// <param name="name">If this begins with "music/", the song is one of <see cref="MusicInPlaces"/>.</param>
    private static SoundAsset LoopSong(string name, Song song, Loudness loudness = Loudness.Normal) =>
        new(name, SoundRecipe.Loop(song.Seconds, song.Record, loudness)) { BeatSeconds = (float)song.BeatSeconds };

    /// <summary>Defines the background sound of a place at night: eight long chords, and over them a slow tune.</summary>
    /// <param name="chords">Eight chords: see <see cref="Accompaniment"/>.</param>
    /// <param name="tune">Notes for sixteen beats: see <see cref="Tape.Notes"/>.</param>
    private static SoundAsset NightTune(string name, Instrument instrument, string chords, string tune, double level = 0.28)
    {
        const double CHORD_SECONDS = 3;
        return Loop(name, seconds: 8 * CHORD_SECONDS, tape => tape
            .Wash(hertz: 240, level: 0.035, sharpness: 0.7) // the air of the quiet room
            .Chords(Instruments.Strings, beatSeconds: CHORD_SECONDS, chords, figure: "all", level: 0.14)
            .Notes(instrument, beatSeconds: CHORD_SECONDS / 2, tune, level)
            .Echo(share: 0.4), Loudness.Faint);
    }

    /// <summary>Defines three variants of a sound, each of which has other pitches.</summary>
    /// <param name="record">Records one variant. It gets a factor for the pitches.</param>
    private static SoundAsset[] ThreeVariants(
        string name, double seconds, Action<Tape, double> record, Loudness loudness = Loudness.Normal)
    {
        double[] factors = [1, 0.88, 1.13]; // as it is, and about two semitones lower and higher
        return [.. factors.Select((factor, i) => Once($"{name}-{i + 1}", seconds, tape => record(tape, factor), loudness))];
    }
}
