namespace Core.Tests;

/// <summary>
/// The base of tests in which things travel. Home and outside each have a floor, a door to the other, and a spawn point,
/// where things appear that were carried through that door. At home there is also a teddy.
/// </summary>
public abstract class TravelTest : FrameworkTest
{
    protected static readonly Vector2 DoorAt = new(7, 4);
    protected static readonly Vector2 ArrivalAt = new(5, 3);
    protected static readonly Vector2 TeddyAt = new(2, 1);

    protected TravelTest(Func<ManagerBase[]>? managers = null, IEnumerable<Asset>? assets = null) : base(managers, assets) =>
        StartNewWorldWith();

    protected static Draggable Teddy => Find<Draggable>("Teddy");

    /// <summary>Returns whether the room that is shown has a toy of this name, also if the toy is hidden.</summary>
    protected static bool IsHere(string name) => FindAll<Draggable>(name).Count > 0;

    protected static T BuildDoor<T>(Room? to) where T : RoomNavigator
    {
        GameObject door = Things.AddClickable(DoorAt.X, DoorAt.Y, name: "Door").GameObject;
        _ = new GameObject("Arrow", new GameObject("Circle", door.Transform).Transform);
        door.AddComponent<Zone>();
        T navigator = door.AddComponent<T>();
        navigator.goToRoom = to;
        return navigator;
    }

    /// <summary>Starts a new world, with more things in the two rooms.</summary>
    protected void StartNewWorldWith(Action? home = null, Action? outside = null) => StartNewWorld(
        () =>
        {
            Things.AddToyForSockets(TeddyAt.X, TeddyAt.Y, on: BuildBareRoom(nextDoor: World.Outside.Room), name: "Teddy");
            home?.Invoke();
        },
        () =>
        {
            BuildBareRoom(nextDoor: World.Home.Room);
            outside?.Invoke();
        });

    protected Finger HoldOnDoor(Draggable toy) => FingerDown(toy.Transform.PositionXY).MoveTo(DoorAt, frames: 10);

    /// <summary>Holds a toy on the door until the other room is there, and lets it land.</summary>
    protected void CarryThroughDoor(Draggable toy, TestWorld.Place to)
    {
        Finger finger = HoldOnDoor(toy);
        AwaitRoom(to);
        finger.Up();
        WaitSeconds(2);
    }

    private static PlacementCollider BuildBareRoom(Room nextDoor)
    {
        BuildDoor<RoomNavigator>(nextDoor);
        RoomSpawnPoint point = new GameObject("Spawn point").AddComponent<RoomSpawnPoint>();
        point.originalRoom = nextDoor;
        point.Transform.PositionXY = ArrivalAt;
        return Things.AddFloor();
    }
}
