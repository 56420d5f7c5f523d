/// <summary>Clears sockets before the room is saved, or when it goes: a shop's counter is empty at every visit.</summary>
[Saved]
public class SocketAutoDiscarder : Behaviour
{
    public DiscardOptions discardOptions;
    public Socket[] sockets = [];
    public bool drop = true;
    public bool resetOnStart = true; // armed again whenever the room is loaded
    [Saved] private bool _shouldDiscard = true;

    private RoomManager? _roomManager;

    public enum DiscardOptions { BeforeSave = 0, OnDestroyed = 1 }

    public void ShouldDiscard(bool activate) => _shouldDiscard = activate;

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
        DiscardIfItIs(DiscardOptions.OnDestroyed);
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => DiscardIfItIs(DiscardOptions.BeforeSave);

    private void DiscardIfItIs(DiscardOptions moment)
    {
        if (_shouldDiscard && discardOptions == moment) DiscardItems();
    }
}
