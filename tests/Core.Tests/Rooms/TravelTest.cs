namespace Core.Tests;

/// <summary>A test of things that travel: each room has a floor, a door to the other and a spawn point; home has a teddy.</summary>
public abstract class TravelTest : FrameworkTest
{
    protected static readonly Vector2 DoorAt = new(7, 4), ArrivalAt = new(5, 3), TeddyAt = new(2, 1);

    protected TravelTest() => FurnishWith();

    protected static Draggable Teddy => Find<Draggable>("Teddy");

    protected static bool IsHere(string name) => FindAll<Draggable>(name).Count > 0;

    protected static Draggable Toy(string name, Vector2 at, Transform? on = null)
    {
        GameObject toy = Area(name, at, new Vector2(0.6f, 0.6f));
        toy.Layer = LayerTable.OBJECT_INTERACTIVE;
        toy.Transform.SetParent(on);
        toy.AddComponent<BoxCollider2D>();
        toy.AddComponent<Rigidbody2D>().BodyType = BodyType2D.Kinematic;
        Draggable draggable = toy.AddComponent<Draggable>();
        toy.AddComponent<DraggableSocketHandler>().tagData = [new SocketHandlerTagData(new SocketTag { Name = "Toy" })];
        return draggable;
    }

    protected static Socket ToySocket(string name, Vector2 at)
    {
        GameObject holder = Area(name, at, Vector2.One);
        holder.Layer = LayerTable.ZONE;
        holder.AddComponent<Zone>();
        Socket socket = holder.AddComponent<Socket>();
        socket.tags = [new SocketTag { Name = "Toy" }];
        socket.receiveData.snapAxisX = socket.receiveData.snapAxisY = ReceiveData.SnapAxisMode.PivotToSocket;
        return socket;
    }

    protected static T Door<T>(Room? to) where T : RoomNavigator
    {
        GameObject door = Area("Door", DoorAt, Vector2.One);
        _ = new GameObject("Arrow", new GameObject("Circle", door.Transform).Transform);
        door.AddComponent<Clickable>();
        door.AddComponent<Zone>();
        T navigator = door.AddComponent<T>();
        navigator.goToRoom = to;
        return navigator;
    }

    /// <summary>Starts anew, with more in the rooms.</summary>
    protected void FurnishWith(Action? home = null, Action? outside = null) => Furnish(
        () =>
        {
            Toy("Teddy", TeddyAt, BuildBareRoom(nextDoor: World.Outside.Room));
            home?.Invoke();
        },
        () =>
        {
            BuildBareRoom(nextDoor: World.Home.Room);
            outside?.Invoke();
        });

    protected Finger HoldOnDoor(Draggable toy) => FingerDown(toy.Transform.PositionXY).MoveTo(DoorAt, frames: 10);

    /// <summary>Carries it through the door and lets it land.</summary>
    protected void Carry(Draggable toy, TestWorld.Place to)
    {
        Finger finger = HoldOnDoor(toy);
        AwaitRoom(to);
        finger.Up();
        Pass(2);
    }

    private static Transform BuildBareRoom(Room nextDoor)
    {
        Door<RoomNavigator>(nextDoor);
        RoomSpawnPoint point = new GameObject("Spawn point").AddComponent<RoomSpawnPoint>();
        (point.originalRoom, point.Transform.PositionXY) = (nextDoor, ArrivalAt);

        GameObject floor = Area("Floor", new Vector2(15, 0.5f), new Vector2(30, 0.8f));
        floor.Layer = LayerTable.FLOOR;
        floor.GetComponent<BoxCollider2D>()!.IsTrigger = false;
        return floor.AddComponent<PlacementCollider>().Transform;
    }

    private static GameObject Area(string name, Vector2 at, Vector2 size)
    {
        var area = new GameObject(name);
        area.Transform.PositionXY = at;
        area.AddComponent<SortingGroup>();
        BoxCollider2D box = area.AddComponent<BoxCollider2D>();
        (box.Size, box.IsTrigger) = (size, true);
        return area;
    }
}
