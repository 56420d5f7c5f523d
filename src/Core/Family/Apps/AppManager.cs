namespace Framework.Core.Managers;

/// <summary>Answers what props ask about the apps of the family. A game without a catalogue of them knows of none.</summary>
[Manager(isUnique: false)]
public class AppManager : ManagerBase
{
    private GamesData? _gamesData;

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

    public GameInfo? FindAppByIdentifier(string identifier) => _gamesData?.FindAppByIdentifier(identifier);

    /// <summary>Has that app take this one's place. False if it cannot, or if no space is left to save: then the child stays.</summary>
    public bool OpenApp(int gameId) => RoomChange.HasSpaceToSave() && _gamesData?.OpenApp(gameId) == true;

    public virtual bool IsAppInstalled(int gameId) => _gamesData?.IsAppInstalled(gameId) == true;

    public virtual bool IsAppPublished(int gameId) => _gamesData?.IsAppPublished(gameId) == true;

    /// <inheritdoc cref="GamesData.GetIdentifierFromGameId"/>
    public string GetIdentifierFromGameId(int gameId) => _gamesData?.GetIdentifierFromGameId(gameId) ?? "";

    /// <inheritdoc cref="GamesData.GetGameIdFromIdentifier"/>
    public int GetGameIdFromIdentifier(string identifier) => _gamesData?.GetGameIdFromIdentifier(identifier) ?? 0;

    public virtual bool IsActiveGame(int gameId) => _gamesData?.IsActiveGame(gameId) == true;

    public bool IsActiveGame(string identifier) => GamesData.IsActiveGame(identifier);

    /// <inheritdoc cref="GamesData.ShowParentalControl(int)"/>
    public void ShowParentalControl(int gameId) => _gamesData?.ShowParentalControl(gameId);

    /// <inheritdoc cref="GamesData.ShowParentalControl(int)"/>
    public void ShowParentalControl(string bundleIdentifier) => _gamesData?.ShowParentalControl(bundleIdentifier);

    /// <inheritdoc cref="GamesData.IsAppKnownToBeMissing"/>
    public virtual bool IsAppKnownToBeMissing(int gameId) => _gamesData?.IsAppKnownToBeMissing(gameId) == true;
}
