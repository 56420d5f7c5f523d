namespace Framework.Core;

/// <summary>One app of the family, and what is shown of it.</summary>
[Saved]
public class AppInfoData
{
    public string? nameLocalizationKey;
    public List<Sprite>? SampleImages;
    public Sprite? Icon;
    public int GameId;

    /// <summary>Empty if the catalogue lacks the app.</summary>
    public string BundleId => ManagerRunner.Find<AppManager>()?.GetIdentifierFromGameId(GameId) ?? "";
}
