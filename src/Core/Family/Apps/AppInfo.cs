namespace Framework.Core;

/// <summary>
/// The list of the family's games to which doors, people and vehicles can belong or lead. Saves hold the index of a game in this list, so
/// new games may be added only at its end.
/// </summary>
[Saved]
public class AppInfo : DataAsset
{
    public List<AppInfoData>? appInfo; // the games
}
