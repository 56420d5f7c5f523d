namespace Framework.Core;

/// <summary>
/// A document of the web host that describes one game of the family. Its options hold what is shown of the game, such as its name and
/// pictures.
/// </summary>
public class GameInfo : HaveDynamicProperties
{
    public string? BundleIdentifier; // such as "talloway.sea"
    public string? PublicName; // for log lines
}

/// <summary>A game in a group, once its description is loaded.</summary>
public readonly struct ResolvedGameInfo(GameInfoReference reference, GameInfo info)
{
    /// <summary>What the group says of the game.</summary>
    public readonly GameInfoReference Reference = reference ?? throw new ArgumentNullException(nameof(reference));

    /// <summary>The game's own description, which is the same in all groups.</summary>
    public readonly GameInfo Info = info ?? throw new ArgumentNullException(nameof(info));
}
