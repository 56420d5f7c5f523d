namespace Framework.Core;

/// <summary>
/// The list of the family's games to which doors, people and vehicles can belong or lead. They name a game by its index in this list, and
/// save that. So the order must stay.
/// </summary>
[Saved]
public class AppInfo : DataAsset
{
    public List<AppInfoData>? appInfo;
}
