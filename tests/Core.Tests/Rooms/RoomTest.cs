namespace Core.Tests;

/// <summary>A test of rooms, whose home has a chair that can be moved and a wall that is never saved.</summary>
public abstract class RoomTest : FrameworkTest
{
    protected RoomTest(IEnumerable<Asset>? assets = null) : base(assets: assets)
    {
        World.Home.Scenery = () => _ = new GameObject("Wall");
        StartNewWorld(() => _ = new GameObject("Chair"));
    }

    protected static Transform Chair => Find<Transform>("Chair");

    protected static bool IsLoadingScreenShown => Find<LoadingScreenHandler>().IsVisible;

    protected static string RoomFileOf(TestWorld.Place place) => Saves.GetRoomFilePath(place.Room.RoomIdentifier);

    /// <summary>What the room manager tells from now on.</summary>
    protected static List<string> RecordRoomEvents()
    {
        var heard = new List<string>();
        Rooms.OnLoadingScreenShow += () => heard.Add("show");
        Rooms.OnLoadingScreenHide += () => heard.Add("hide");
        Rooms.OnRoomBeforeSave += room => heard.Add($"save {room.Name}");
        Rooms.OnBeforeRoomLoaded += room => heard.Add($"load {room.Name}");
        Rooms.OnRoomLoaded += room => heard.Add($"loaded {room.Name}");
        Rooms.OnSimpleUnfocusFocus += () => heard.Add("play on");
        Rooms.OnBeforeReset += () => heard.Add("reset");
        Rooms.OnAfterReset += () => heard.Add("reset done");
        return heard;
    }
}
