namespace Framework.Core.Managers;

/// <summary>Answers for the apps of the family by their ids. Without a catalogue of them, it knows this one only.</summary>
[Manager(isUnique: false)]
public class AppManager : ManagerBase
{
    public override int Order => ManagerOrder.APP_MANAGER;

    public virtual bool IsActiveGame(int gameId) => GameInformations.Instance?.GameId == gameId;

    public virtual bool IsAppPublished(int gameId) => false;

    public virtual bool IsAppInstalled(int gameId) => IsActiveGame(gameId);
}
