using static Content.Instruments;

namespace Content;

public static partial class Sounds
{
    private const string MUSIC_FOLDER = "Sounds/music/";

    // A list that is made once, since looking through all assets takes ten milliseconds.
    private static readonly Lazy<SoundAsset[]> _musicInPlaces = new(() => [.. All.Where(sound =>
        sound.Recipe.Loops && sound != Music.Main && sound.Path.StartsWith(MUSIC_FOLDER, StringComparison.Ordinal))]);

    /// <summary>
    /// All songs that are played in places, by radios, bands and the like, and so not the main music. Disco lamps and drum kits keep time
    /// with them.
    /// </summary>
    public static IReadOnlyList<SoundAsset> MusicInPlaces => _musicInPlaces.Value;

    /// <summary>
    /// Songs that are heard in more than one place, and the music of the menus. <see cref="Song"/> tells how notes are written.
    /// </summary>
    public static class Music
    {
        public static readonly SoundAsset Main = LoopSong("music/main", Songs.Main);
        public static readonly SoundAsset MusicBox = LoopSong("music/music-box", Songs.MusicBox, Loudness.Soft);
        public static readonly SoundAsset Lullaby = LoopSong("music/lullaby", Songs.Lullaby, Loudness.Soft);
        public static readonly SoundAsset IceCream = LoopSong("music/ice-cream", Songs.IceCream, Loudness.Soft);

        public static readonly SoundAsset[] Radio =
        [
            LoopSong("music/radio-polka", Songs.Polka),
            LoopSong("music/radio-disco", Songs.Disco),
            LoopSong("music/radio-waltz", Songs.Waltz),
        ];

        public static readonly SoundAsset[] Television =
        [
            LoopSong("music/television-cartoon", Songs.Cartoon, Loudness.Soft),
            LoopSong("music/television-space", Songs.Space, Loudness.Soft),
            LoopSong("music/television-nature", Songs.Nature, Loudness.Soft),
        ];

        /// <summary>Plays with the first picture of the game: the first bar of the main music, and a last chord.</summary>
        public static readonly SoundAsset Splash = Once("music/splash", seconds: 2.6, tape => tape
            .Notes(Marimba, beatSeconds: 0.3, "E5:.5 G5:.5 G5 A5:.5 B5:.5 C6:2")
            .Notes(Glockenspiel, beatSeconds: 0.3, "-:3 C6+E6+G6", level: 0.25)
            .Notes(Ukulele, beatSeconds: 0.3, "G3+C4+E4:2 G3+B3+D4 G3+C4+E4+G4:2", level: 0.3)
            .Notes(Bass, beatSeconds: 0.3, "C3:2 G2 C3:3", level: 0.5)
            .Echo(share: 0.3));

        public static readonly SoundAsset GameStart = Once("music/game-start", seconds: 1.7, tape => tape
            .Twinkle(count: 8, interval: 0.05, lowestHertz: 523, level: 0.6)
            .AtSecond(0.4).Notes(Marimba, beatSeconds: 1, "C5+E5+G5+C6", level: 0.6)
            .Notes(Bass, beatSeconds: 0.8, "C3", level: 0.6)
            .Echo(share: 0.3));
    }
}
