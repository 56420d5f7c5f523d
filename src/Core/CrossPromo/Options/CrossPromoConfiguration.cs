using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>The web host's JSON document that says which games of the family this game shows, and where.</summary>
public class CrossPromoConfiguration : HaveDynamicProperties
{
    public string? PublicName; // for log lines
    public List<GamesGroup> Groups = [];

    public bool TryGetGroup(string? key, [NotNullWhen(true)] out GamesGroup? group)
    {
        group = Groups.Find(candidate => candidate.GroupKey == key);
        return group is not null;
    }
}

/// <summary>The games that one banner, or one section of a page, shows.</summary>
public class GamesGroup : HaveDynamicProperties
{
    public string? GroupKey; // names the banner or section, such as "corner"
    public List<GameInfoReference> Items = [];
}

/// <summary>A game in a group. Its options count only in this group, those of its <see cref="GameInfo"/> everywhere.</summary>
public class GameInfoReference : HaveDynamicProperties
{
    public string? GameInfoKey; // the web host's key for the game's GameInfo, such as "games/sea.json"
}
