namespace Content;

public static partial class Sounds
{
    private const string MUSIC_FOLDER = "Sounds/music/";

    // A list that is made once, since looking through all assets takes ten milliseconds.
    private static readonly Lazy<SoundAsset[]> _musicInPlaces = new(() => [.. All.Where(sound =>
        sound.Recipe.Loops && sound != Music.Main && sound.Path.StartsWith(MUSIC_FOLDER, StringComparison.Ordinal))]);

    /// <summary>
    /// All songs that are played in places, by radios, bands and the like. Disco lamps and drum kits keep time with them. A new song is
    /// one of them if its name begins with "music/".
    /// </summary>
    public static IReadOnlyList<SoundAsset> MusicInPlaces => _musicInPlaces.Value;

    /// <summary>The disco's songs.</summary>
    public static class Disco
    {
        public static readonly SoundAsset[] Tracks =
            [Track("boogie", DiscoSongs.Boogie), Track("robot", DiscoSongs.Robot), Track("stars", DiscoSongs.Stars)];

        public static readonly SoundAsset OnStage = Track("on-stage", DiscoSongs.OnStage);

        private static SoundAsset Track(string name, Song song) => LoopSong($"music/disco-{name}", song);
    }
}
