namespace Content.Music;

/// <summary>Something that plays music, such as a jukebox or a disco lamp.</summary>
/// <param name="Begins">Raised whenever the music starts, or goes on to the next song.</param>
/// <param name="Stop">Stops the music. This has to be a method of a component, and does nothing if there is no music.</param>
public sealed record MusicPlayer(FrameworkEventBase Begins, Action Stop)
{
    /// <summary>Lets only one of these play at a time. When one begins, the others stop.</summary>
    public static void TakeTurns(params MusicPlayer[] players)
    {
        foreach (MusicPlayer player in players)
        {
            IEnumerable<MusicPlayer> others = players.Where(other => other != player);
            player.Begins.Wire([.. others.Select(other => other.Stop)]);
        }
    }
}
