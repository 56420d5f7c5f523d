namespace Framework.Core;

/// <summary>The apps of the family that doors and characters can name.</summary>
[Saved]
public class AppInfo : DataAsset
{
    public List<AppInfoData>? appInfo;
}
