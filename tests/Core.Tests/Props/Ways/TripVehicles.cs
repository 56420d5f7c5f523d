using Framework.Actions;
using Framework.Custom;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// Builds vehicles that take people from one room to another. The lift and the gondola have a cabin, which both rooms share: it is saved in
/// a file of its own, and comes along. The bubble and the boat stay behind, and only their passengers arrive.
/// </summary>
public static class TripVehicles
{
    public const float FLOOR_Y = 0.5f; // where vehicles stand; people in reach are higher

    private const float VEHICLE_X = 5;

    /// <summary>The name by which both rooms know the shared cabin.</summary>
    public static readonly Asset<ShareableRoomTag> CabinTag = new("Tags/Cabin", () => new ShareableRoomTag { Name = "Cabin" });

    public enum Vehicle { Lift, Gondola, Bubble, Boat }

    /// <summary>Builds a vehicle with a seat, in the room that is being built.</summary>
    /// <param name="to">The room to which the vehicle goes, and from which people come back.</param>
    public static void BuildVehicle(Vehicle vehicle, Room to)
    {
        switch (vehicle)
        {
            case Vehicle.Lift: BuildLift(); break;
            case Vehicle.Gondola: BuildGondola(to); break;
            case Vehicle.Boat: BuildBoat(to); break;
            case Vehicle.Bubble: BuildBubble(to); break;
        }
    }

    /// <summary>
    /// Adds an empty cabin with a seat, unless there is one. There is none while the shared cabin is in the other room.
    /// </summary>
    public static void AddCabinIfMissing(IntergameRoomTransferHandler handler)
    {
        if (handler.Transform.ChildCount > 0) return;
        var cabin = new GameObject("Shared cabin", handler.Transform);
        ElevatorShareable shared = cabin.AddComponent<ElevatorShareable>();
        shared.ShareOptions = ShareableFlags.WriteToSharedFolder;
        shared.shareableTag = CabinTag;
        Socket seat = Things.AddSocket(VEHICLE_X, 1, SocketTagValues.AREA_CHARACTER_SITTING, on: cabin.Transform, name: "Seat");
        bool isLift = handler.GetComponentAbove<Elevator>() is not null;
        if (isLift) cabin.AddComponent<SocketAutoDiscarder>().sockets = [seat]; // lets the riders out when the child walks away
    }

    private static void BuildLift()
    {
        var lift = new GameObject("Lift");
        lift.Transform.PositionXY = new Vector2(VEHICLE_X, FLOOR_Y);
        Elevator elevator = lift.AddComponent<Elevator>();
        elevator.cabinTransform = Part("Cabin");
        elevator.leftDoorTransform = Part("Left door");
        elevator.rightDoorTransform = Part("Right door");
        elevator.cabinMovingSpeed = 8;
        elevator.doorsMovingSpeed = 4;
        elevator.intergameRoomTransferHandler = AddTransferHandler(elevator.cabinTransform);
        elevator.floorButtons = [.. (new string[] { "Home", "Outside" }).Select(to =>
            new Elevator.FloorButton { roomName = to, clickable = Things.AddClickable(VEHICLE_X, 6, name: to) })];
        elevator.SetDoorsToOpenedState();

        Transform Part(string name) => new GameObject(name, lift.Transform).Transform;
    }

    private static void BuildGondola(Room to)
    {
        var station = new GameObject("Station");
        station.Transform.PositionXY = new Vector2(VEHICLE_X, FLOOR_Y);
        GondolaLift gondola = new GameObject("Gondola", station.Transform).AddComponent<GondolaLift>();
        gondola.goToRoomName = to.Name;
        gondola.animationDuration = 1;
        gondola.frontCabineEndLocalPosition = new Vector2(3, 1);
        AddTransferHandler(gondola.Transform);
    }

    private static void BuildBubble(Room to)
    {
        var bubble = new GameObject("Bubble");
        bubble.Transform.PositionXY = new Vector2(VEHICLE_X, FLOOR_Y);
        NavigatorWithAnimation navigator = bubble.AddComponent<NavigatorWithAnimation>();
        navigator.roomName = to.Name;
        navigator.transferingSockets =
            [Things.AddSocket(VEHICLE_X, 1, SocketTagValues.AREA_CHARACTER_SITTING, on: bubble.Transform, name: "Seat")];
        AddArrivalFrom(to);
    }

    private static void BuildBoat(Room to)
    {
        var boat = new GameObject("Boat") { Transform = { PositionXY = new Vector2(VEHICLE_X, 1.5f) } };
        Socket bench = Things.AddSocket(VEHICLE_X, 2, SocketTagValues.AREA_CHARACTER_SITTING, on: boat.Transform, name: "Seat");
        ActionTransform down = boat.AddComponent<ActionTransform>();
        down.target = boat.Transform;
        down.property = new ActionBasicProperty { duration = 1 };
        down.m_transform.doPosition = true;
        down.m_transform.Position.origin = boat.Transform.LocalXY;
        down.m_transform.Position.offset = boat.Transform.LocalXY - Vector2.UnitY; // a place, like the origin
        bench.GameObject.AddComponent<CorvelleSecondPirateShipBoat>().boatMovingDown = down;
        new GameObject(CorvelleSecondPirateShipBoat.roomNavigatorName).AddComponent<RoomNavigator>().goToRoom = to;
        AddArrivalFrom(to);
    }

    /// <summary>Adds the place at which those arrive who come from another room.</summary>
    private static void AddArrivalFrom(Room from)
    {
        RoomSpawnPoint arrival = new GameObject("Arrival") { Transform = { PositionXY = new Vector2(VEHICLE_X + 3, 2) } }
            .AddComponent<RoomSpawnPoint>();
        arrival.originalRoom = from;
    }

    /// <summary>Adds what brings the shared cabin to this room, with everybody who got in elsewhere.</summary>
    private static IntergameRoomTransferHandler AddTransferHandler(Transform cabin)
    {
        IntergameRoomTransferHandler handler = new GameObject("Passengers", cabin).AddComponent<IntergameRoomTransferHandler>();
        handler.shareable = CabinTag;
        AddCabinIfMissing(handler);
        return handler;
    }
}
