namespace Framework.Core;

/// <summary>
/// Windows glow at night if the light was left on in the room behind them, and are as dark as the wall around them if it was not.
/// A view into that room has its light alone: that is a <see cref="Extensions.FlatLightRoomAmbientOverider"/>.
/// </summary>
[Saved]
public class FlatLightRoomAmbientHandler : Behaviour
{
    public string roomName = "";
    public FlatLightReceiver[] flatLightReceivers = [];

    private RoomManager? _roomManager;
    private SaveManager? _saveManager;

    protected override void WhenCreated()
    {
        _saveManager = ManagerRunner.Find<SaveManager>();
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomLoaded += RoomManager_OnRoomLoaded;
    }

    // One that was hidden when its room was loaded has not heard of that.
    protected override void Start()
    {
        if (_roomManager is { IsLoadingRoom: false, CurrentRoom: { } room }) RoomManager_OnRoomLoaded(room);
    }

    protected override void WhenDestroyed() => _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;

    public void RoomManager_OnRoomLoaded(Room room)
    {
        float darkness = _saveManager?.GetJsonRoomAmbient(roomName) ?? 0;
        foreach (FlatLightReceiver receiver in flatLightReceivers ?? []) receiver.OrNone()?.SelfLight = 1 - darkness;
    }
}
