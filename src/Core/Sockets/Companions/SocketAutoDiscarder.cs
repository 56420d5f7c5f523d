/// <summary>
/// Empties sockets before each save of the room, or when the room closes. A shop's counter, for example, is empty at every visit.
/// </summary>
[Saved]
public class SocketAutoDiscarder : Behaviour
{
    public DiscardOptions discardOptions;
    public Socket[] sockets = [];
    public bool drop = true; // the items fall down in front of their socket
    public bool resetOnStart = true; // whenever the room is loaded, _shouldDiscard is set again
    [Saved] private bool _shouldDiscard = true; // the sockets are emptied when the time has come

    private RoomManager? _roomManager;

    public enum DiscardOptions { BeforeSave = 0, OnDestroyed = 1 }

    /// <summary>Sets whether the sockets are to be emptied when the time has come.</summary>
    public void ShouldDiscard(bool activate) => _shouldDiscard = activate;

    /// <summary>Empties the sockets now.</summary>
    public void DiscardItems()
    {
        foreach (Socket socket in sockets ?? []) socket.OrNone()?.TryToRemoveAll(drop);
    }

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _shouldDiscard |= resetOnStart;
    }

    protected override void WhenDestroyed()
    {
        DiscardIfDue(DiscardOptions.OnDestroyed);
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => DiscardIfDue(DiscardOptions.BeforeSave);

    private void DiscardIfDue(DiscardOptions now)
    {
        if (_shouldDiscard && discardOptions == now) DiscardItems();
    }
}
