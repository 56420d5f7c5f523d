namespace Framework.Extensions;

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

    private void InitRoomEvents(bool onDestroy)
    {
        if (managerRunner?.GetManager<RoomManager>() is not { } rooms) return;
        rooms.OnRoomLoaded -= RoomAfterLoad;
        rooms.OnRoomBeforeSave -= RoomBeforeSave;
        if (onDestroy || roomModules is not { Length: > 0 }) return;
        rooms.OnRoomLoaded += RoomAfterLoad;
        rooms.OnRoomBeforeSave += RoomBeforeSave;
    }

    private IEnumerable<RoomModule> ModulesFor(Room room) =>
        IsEnabled ? Present(roomModules).Where(module => module.room == null || module.room.Name == room.Name) : [];

    [Saved]
    public class RoomModule : Actions.Module
    {
        public Room? room; // none means any
        // It has loaded, it is about to be saved.
        public FrameworkEvent? events1;
        public FrameworkEvent? events2;
    }
}
