namespace Framework.Core.Managers;

/// <summary>
/// Answers what doors and other props ask about the games of the family, such as whether one is installed, and opens these games. All
/// answers come from <see cref="GamesData"/>. In a game without a family, there is no such list, and no game is known.
/// </summary>
[Manager(isUnique: false)]
public class AppManager : ManagerBase
{
    private GamesData? _gamesData; // null in a game without a family

    public override int Order => ManagerOrder.APP_MANAGER;

    /// <inheritdoc cref="GamesData.FileClient"/>
    public IFileClient? FileClient => _gamesData?.FileClient;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _gamesData = GamesData.Instance;
    }

    /// <inheritdoc cref="GamesData.FindAppById"/>
    public GameInfo? FindAppById(int gameId) => _gamesData?.FindAppById(gameId);

    /// <inheritdoc cref="GamesData.FindAppByIdentifier"/>
    public GameInfo? FindAppByIdentifier(string identifier) => _gamesData?.FindAppByIdentifier(identifier);

    /// <summary>Opens another game, which then takes the place of this one.</summary>
    /// <returns>
    /// False if the game can't be opened, or if the disk is too full to save this game before. Then the child stays here.
    /// </returns>
    public bool OpenApp(int gameId) => RoomChange.CheckSpaceToSave() && _gamesData?.OpenApp(gameId) == true;

    /// <summary>Whether a game is installed on this device.</summary>
    public virtual bool IsAppInstalled(int gameId) => _gamesData?.IsAppInstalled(gameId) == true;

    /// <inheritdoc cref="GamesData.IsAppPublished"/>
    public virtual bool IsAppPublished(int gameId) => _gamesData?.IsAppPublished(gameId) == true;

    /// <inheritdoc cref="GamesData.GetIdentifierFromGameId"/>
    public string GetIdentifierFromGameId(int gameId) => _gamesData?.GetIdentifierFromGameId(gameId) ?? "";

    /// <inheritdoc cref="GamesData.GetGameIdFromIdentifier"/>
    public int GetGameIdFromIdentifier(string identifier) => _gamesData?.GetGameIdFromIdentifier(identifier) ?? 0;

    /// <summary>Whether this is the game that is running.</summary>
    public virtual bool IsActiveGame(int gameId) => _gamesData?.IsActiveGame(gameId) == true;

    /// <inheritdoc cref="IsActiveGame(int)"/>
    public bool IsActiveGame(string identifier) => GamesData.IsActiveGame(identifier);

    /// <inheritdoc cref="GamesData.ShowParentalControl(int)"/>
    public void ShowParentalControl(int gameId) => _gamesData?.ShowParentalControl(gameId);

    /// <inheritdoc cref="GamesData.ShowParentalControl(int)"/>
    public void ShowParentalControl(string bundleIdentifier) => _gamesData?.ShowParentalControl(bundleIdentifier);

    /// <inheritdoc cref="GamesData.IsAppKnownToBeMissing"/>
    public virtual bool IsAppKnownToBeMissing(int gameId) => _gamesData?.IsAppKnownToBeMissing(gameId) == true;
}
