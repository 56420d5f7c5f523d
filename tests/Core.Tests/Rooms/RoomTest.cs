namespace Core.Tests;

/// <summary>
/// The base of tests that change, save and load rooms. The room at home has a chair, which is saved, and a wall, which is
/// built anew at every visit.
/// </summary>
public abstract class RoomTest : FrameworkTest
{
    protected RoomTest(IEnumerable<Asset>? assets = null) : base(assets: assets)
    {
        World.Home.Scenery = () => _ = new GameObject("Wall");
        StartNewWorld(() => _ = new GameObject("Chair"));
    }

    protected static Transform Chair => Find<Transform>("Chair");

    protected static bool IsLoadingScreenShown => Find<LoadingScreenHandler>().IsVisible;

    /// <summary>The path of the file with the saved things of a room.</summary>
    protected static string RoomFileOf(TestWorld.Place place) => Saves.GetRoomFilePath(place.Room.RoomIdentifier);

    /// <summary>Returns a list to which each event of the room manager is added from now on.</summary>
    protected static List<string> RecordRoomEvents()
    {
        var events = new List<string>();
        Rooms.OnLoadingScreenShow += () => events.Add("show");
        Rooms.OnLoadingScreenHide += () => events.Add("hide");
        Rooms.OnRoomBeforeSave += room => events.Add($"save {room.Name}");
        Rooms.OnBeforeRoomLoaded += room => events.Add($"load {room.Name}");
        Rooms.OnRoomLoaded += room => events.Add($"loaded {room.Name}");
        Rooms.OnSimpleUnfocusFocus += () => events.Add("play on");
        Rooms.OnBeforeReset += () => events.Add("reset");
        Rooms.OnAfterReset += () => events.Add("reset done");
        return events;
    }
}
