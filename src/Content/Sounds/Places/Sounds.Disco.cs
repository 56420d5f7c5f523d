namespace Content;

public static partial class Sounds
{
    // To look through all assets takes ten milliseconds.
    private static readonly Lazy<SoundAsset[]> _playedInPlaces = new(() => [.. All.Where(sound =>
        sound.Recipe.Loops && sound != Music.Main && sound.Path.StartsWith("Sounds/music/", StringComparison.Ordinal))]);

    /// <summary>
    /// What lamps listen to that follow any music: all that goes round and round and has a name that begins with "music/", but for
    /// the main menu's.
    /// </summary>
    public static IReadOnlyList<SoundAsset> MusicInPlaces => _playedInPlaces.Value;

    public static class Disco
    {
        public static readonly SoundAsset[] Tracks =
            [Track("boogie", DiscoSongs.Boogie), Track("robot", DiscoSongs.Robot), Track("stars", DiscoSongs.Stars)];

        public static readonly SoundAsset OnStage = Track("on-stage", DiscoSongs.OnStage);

        private static SoundAsset Track(string name, Song song) => Loop($"music/disco-{name}", song);
    }
}
