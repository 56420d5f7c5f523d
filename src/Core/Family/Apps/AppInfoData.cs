namespace Framework.Core;

/// <summary>One game of the family, with the texts and pictures by which other games show it.</summary>
[Saved]
public class AppInfoData
{
    public string? nameLocalizationKey; // the key of the game's name among the texts
    public List<Sprite>? SampleImages; // views of places in the game
    public Sprite? Icon;
    public int GameId; // the game's id in GamesData

    /// <summary>The identifier by which the device knows the game. Empty if <see cref="GamesData"/> doesn't list the game.</summary>
    public string BundleId => ManagerRunner.Find<AppManager>()?.GetIdentifierFromGameId(GameId) ?? "";
}
