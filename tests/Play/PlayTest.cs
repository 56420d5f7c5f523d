using Content;

namespace Play;

/// <summary>A test of the whole game, which has just been started on an empty save folder.</summary>
public abstract class PlayTest : GameTest
{
    protected PlayTest() : base(GameContent.Setup) => Device.Files = new TestDisk();

    protected static RoomManager Rooms => ManagerRunner.Find<RoomManager>()!;

    protected static SaveManager Saves => ManagerRunner.Find<SaveManager>()!;

    protected static EnvironmentManager Sky => ManagerRunner.Find<EnvironmentManager>()!;

    /// <summary>The only one of that type, on an object of that name if one is given; it may be inactive.</summary>
    protected static T Find<T>(string? name = null) where T : Component =>
        Assert.Single(Scenes.FindComponents<T>(includeInactive: true), found => name is null || found.Name == name);

    protected void AwaitAnyRoom() =>
        PassUntil(() => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: false, CurrentRoom: not null });

    protected void AwaitRoom(RoomDefinition room) =>
        PassUntil(() => ManagerRunner.Find<RoomManager>() is { IsLoadingRoom: false } rooms && rooms.CurrentRoom == room.Value);

    /// <summary>Goes there without a door, after the splash if that still plays.</summary>
    protected void GoTo(RoomDefinition room)
    {
        AwaitAnyRoom();
        Rooms.SaveUnloadAndGoToRoom(room, RoomManager.DEFAULT_LOCATION);
        AwaitRoom(room);
    }
}
