namespace Framework.Core;

/// <summary>
/// Lets the windows of a house glow at night if the child has left the light on in the room behind them. If not, they are as dark as the
/// wall around them.
/// </summary>
/// <remarks>A window through which one sees the room itself has a <see cref="Extensions.FlatLightRoomAmbientOverider"/>.</remarks>
[Saved]
public class FlatLightRoomAmbientHandler : Behaviour
{
    public string roomName = ""; // the room behind the windows
    public FlatLightReceiver[] flatLightReceivers = []; // one for each window, whose glow is set here

    private RoomManager? _roomManager;
    private SaveManager? _saveManager;

    protected override void WhenCreated()
    {
        _saveManager = ManagerRunner.Find<SaveManager>();
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
    }

    protected override void Start()
    {
        // Windows that were hidden while their room was loaded are created only now, and have missed that event.
        if (_roomManager is { IsLoadingRoom: false, CurrentRoom: { } room }) RoomManager_OnRoomLoaded(room);
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    /// <summary>Sets how much the windows glow.</summary>
    /// <param name="room">The room from which the windows are seen. It makes no difference.</param>
    public void RoomManager_OnRoomLoaded(Room room)
    {
        float darkness = _saveManager?.GetJsonRoomAmbient(roomName) ?? 0; // from 0 to 1; a room that was never visited is bright
        foreach (FlatLightReceiver receiver in flatLightReceivers ?? []) receiver.OrNone()?.SelfLight = 1 - darkness;
    }
}
