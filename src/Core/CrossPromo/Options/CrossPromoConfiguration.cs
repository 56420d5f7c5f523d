using System.Diagnostics.CodeAnalysis;

namespace Framework.Core;

/// <summary>The document that says which apps of the family are shown where.</summary>
public class CrossPromoConfiguration : HaveDynamicProperties
{
    public string? PublicName; // for messages
    public List<GamesGroup> Groups = [];

    public bool TryGetGroup(string? key, [NotNullWhen(true)] out GamesGroup? group) =>
        (group = Groups.Find(each => each.GroupKey == key)) is not null;
}

/// <summary>The apps that one place shows.</summary>
public class GamesGroup : HaveDynamicProperties
{
    public string? GroupKey;
    public List<GameInfoReference> Items = [];
}

/// <summary>Names an app in a group. Its options hold for the app in this group only.</summary>
public class GameInfoReference : HaveDynamicProperties
{
    public string? GameInfoKey; // of its document on the file host
}
