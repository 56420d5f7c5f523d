namespace Framework.Core;

/// <summary>An app of the family: its identifier, and all that is shown of it.</summary>
public class GameInfo : HaveDynamicProperties
{
    public string? BundleIdentifier;
    public string? PublicName; // for messages
}

/// <summary>An app in a group, with its document.</summary>
public readonly struct ResolvedGameInfo(GameInfoReference reference, GameInfo info)
{
    public readonly GameInfoReference Reference = reference ?? throw new ArgumentNullException(nameof(reference));
    public readonly GameInfo Info = info ?? throw new ArgumentNullException(nameof(info));
}
