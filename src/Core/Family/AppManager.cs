namespace Framework.Core.Managers;

/// <summary>Answers for the apps of the family by their ids. Without a catalogue of them, it knows this one only.</summary>
[Manager(isUnique: false)]
public class AppManager : ManagerBase
{
    public override int Order => ManagerOrder.APP_MANAGER;

    public virtual bool IsActiveGame(int gameId) => GameInformations.Instance?.GameId == gameId;

    public virtual bool IsAppPublished(int gameId) => false;

    public virtual bool IsAppInstalled(int gameId) => IsActiveGame(gameId) || AskDeviceFor(gameId) == true;

    /// <summary>A definite no: not being listed, or a device that cannot tell, is none.</summary>
    public bool IsAppKnownToBeMissing(int gameId) => !IsActiveGame(gameId) && AskDeviceFor(gameId) == false;

    /// <summary>Whether the device has that app; null if the app is not known or the device cannot tell.</summary>
    protected virtual bool? AskDeviceFor(int gameId) =>
        GamesData.GetIdentifierFromGameId(gameId) is { Length: > 0 } app ? Platform.Current.IsAppInstalled(app) : null;
}
