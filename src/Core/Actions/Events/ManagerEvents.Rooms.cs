namespace Framework.Extensions;

// Loads and saves of rooms.
public partial class ManagerEvents
{
    public void RoomAfterLoad(Room room)
    {
        foreach (RoomModule module in ModulesFor(room)) module.AfterLoad?.Invoke();
    }

    public void RoomBeforeSave(Room room)
    {
        foreach (RoomModule module in ModulesFor(room)) module.BeforeSave?.Invoke();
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

    // The room of a module may be a template, so it is compared by its name.
    private IEnumerable<RoomModule> ModulesFor(Room room) =>
        IsEnabled ? Present(roomModules).Where(module => module.room == null || module.room.Name == room.Name) : [];

    /// <summary>What content has wired to loads and saves.</summary>
    [Saved]
    public class RoomModule : Actions.Module
    {
        public Room? room; // null means any room

        // The save format fixes these names. The properties below say which event each is.
        public FrameworkEvent? events1;
        public FrameworkEvent? events2;

        internal FrameworkEvent? AfterLoad => events1;
        internal FrameworkEvent? BeforeSave => events2;
    }
}
