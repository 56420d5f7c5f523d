namespace Content.Music;

/// <summary>Something that plays when it is asked to.</summary>
/// <param name="Begins">Each time that it starts, or goes on to its next song.</param>
/// <param name="Stop">A component's method, which does nothing while it is silent.</param>
public sealed record MusicPlayer(FrameworkEventBase Begins, Action Stop)
{
    /// <summary>Whoever begins to play ends the music of the others.</summary>
    public static void TakeTurns(params MusicPlayer[] players)
    {
        foreach (MusicPlayer player in players)
            player.Begins.Wire([.. players.Where(other => other != player).Select(other => other.Stop)]);
    }
}
