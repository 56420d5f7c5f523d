namespace Content;

public static partial class Sounds
{
    /// <summary>The disco's songs.</summary>
    public static class Disco
    {
        public static readonly SoundAsset[] Tracks =
            [Track("boogie", DiscoSongs.Boogie), Track("robot", DiscoSongs.Robot), Track("stars", DiscoSongs.Stars)];

        public static readonly SoundAsset OnStage = Track("on-stage", DiscoSongs.OnStage);

        private static SoundAsset Track(string name, Song song) => LoopSong($"music/disco-{name}", song);
    }
}
