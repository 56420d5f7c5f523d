/// <summary>
/// Empties sockets before each save of the room, or when the room closes. A shop's counter, for example, is empty at every visit. As the
/// save format knows this class without a namespace, it has none.
/// </summary>
[Saved]
public class SocketAutoDiscarder : Behaviour
{
    public DiscardOptions discardOptions; // the moment at which the sockets are emptied
    public Socket[] sockets = [];
    public bool drop = true; // the items fall down in front of their socket; if not, they stay where they are, outside the socket
    public bool resetOnStart = true; // a discarder that was switched off is on again at the next visit
    [Saved] private bool _shouldDiscard = true; // the discarder is on

    private RoomManager? _roomManager;

    public enum DiscardOptions { BeforeSave = 0, OnDestroyed = 1 }

    /// <summary>Switches the discarder on or off. While it is off, items stay in the sockets.</summary>
    public void ShouldDiscard(bool activate) => _shouldDiscard = activate;

    /// <summary>Empties the sockets now, even if the discarder is off.</summary>
    public void DiscardItems()
    {
        foreach (Socket socket in sockets) socket.OrNone()?.TryToRemoveAll(drop);
    }

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        if (resetOnStart) _shouldDiscard = true;
    }

    protected override void WhenDestroyed()
    {
        DiscardIfSetFor(DiscardOptions.OnDestroyed);
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => DiscardIfSetFor(DiscardOptions.BeforeSave);

    private void DiscardIfSetFor(DiscardOptions moment)
    {
        if (_shouldDiscard && discardOptions == moment) DiscardItems();
    }
}
