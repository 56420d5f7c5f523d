namespace Framework.Extensions;

// Loads and saves of rooms.
public partial class ManagerEvents
{
    public void RoomAfterLoad(Room room)
    {
        foreach (RoomModule module in ModulesFor(room)) module.events1?.Invoke();
    }

    public void RoomBeforeSave(Room room)
    {
        foreach (RoomModule module in ModulesFor(room)) module.events2?.Invoke();
    }

    private void ListenToRooms()
    {
        if (_managers?.GetManager<RoomManager>() is not { } rooms || roomModules is not { Length: > 0 }) return;
        rooms.OnRoomLoaded += RoomAfterLoad;
        rooms.OnRoomBeforeSave += RoomBeforeSave;
    }

    private void StopListeningToRooms()
    {
        if (_managers?.GetManager<RoomManager>() is not { } rooms) return;
        rooms.OnRoomLoaded -= RoomAfterLoad;
        rooms.OnRoomBeforeSave -= RoomBeforeSave;
    }

    private IEnumerable<RoomModule> ModulesFor(Room room) =>
        IsEnabled ? Present(roomModules).Where(module => module.room == null || module.room.Name == room.Name) : [];

    /// <summary>What content has wired to loads and saves.</summary>
    [Saved]
    public class RoomModule : Actions.Module
    {
        public Room? room; // null means any room
        public FrameworkEvent? events1; // the room has been loaded
        public FrameworkEvent? events2; // the room is about to be saved
    }
}
