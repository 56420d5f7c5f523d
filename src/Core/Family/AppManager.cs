namespace Framework.Core.Managers;

/// <summary>Answers for the apps of the family by their ids. Without a catalogue of them, it knows this one only.</summary>
[Manager(isUnique: false)]
public class AppManager : ManagerBase
{
    public override int Order => ManagerOrder.APP_MANAGER;

    public virtual bool IsActiveGame(int gameId) => GameInformations.Instance?.GameId == gameId;

    public virtual bool IsAppPublished(int gameId) => GamesData.Instance?.IsAppPublished(gameId) == true;

    public virtual bool IsAppInstalled(int gameId) => IsActiveGame(gameId) || GamesData.Instance?.IsAppInstalled(gameId) == true;

    /// <summary>A definite no: not being listed, or a device that cannot tell, is none.</summary>
    public virtual bool IsAppKnownToBeMissing(int gameId) => GamesData.Instance?.IsAppKnownToBeMissing(gameId) == true;
}
