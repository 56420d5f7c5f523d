using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A bus with three rows of seats, which stops at its sign.</summary>
public static class Buses
{
    public const string TASK = "bus";

    private const float SEATS = -110; // its windows end higher than a car's

    public static readonly PhoneTask Called = new(TASK, Pictures.Ui.AppBus, AddBus) { Place = 2 };

    /// <summary>Adds the sign at which the bus stops, and that calls it.</summary>
    public static void AddBusStop(this Stage room, float x, float y, float busX)
    {
        Piece stop = room.Stand("Bus stop", x, y).Shadow(34, 5), sign = stop.Put(BusSign), down = stop.Put(BusSignPressed);
        stop.TouchArea(0, -343, 106, 106);
        StreetBusMap calling = stop.Add<StreetBusMap>();
        (calling.taskId, calling.busXPosition, calling.openClickable) = (TASK, stop.Transform.X + Board.Units(busX - x), stop.Clickable);
        stop.Pressed().Sounds(Sounds.Phone.Call).Flashes(down, 0.4f, inPlaceOf: sign);
    }

    private static void AddBus(Piece bus)
    {
        Piece body = bus.Body(shadow: 370).Layers(BusBack), cabin = body.Cabin();
        Holder[] rows =
            [cabin.CabSeat(-319, Side.Right, SEATS), cabin.CabSeat(-131, Side.Left, SEATS), cabin.CabSeat(286, Side.Left, SEATS)];
        body.Layers(BusFront).Answers(Sounds.Tap.Metal);

        BusVehicleTask task = bus.Add<BusVehicleTask>();
        ActionSpriteAnimator door = body.CarDoor(BusDoorClosed, BusDoorHalf, BusDoorOpen);
        (task.frontDoorAnimators, task.doorClickable) = ([door], Piece.Of(door.GameObject).Clickable);
        (task.firstRowChair, task.secondRowChair, task.thirdRowChair) = (rows[0].Socket, rows[1].Socket, rows[2].Socket);
        (task.doorOpenSound, task.doorCloseSound) = (Sounds.Door.Sliding, Sounds.Door.Sliding);
        (task.busEngineIdleSound, task.busLeaveSound) = (Sounds.Called.Idling, Sounds.Vehicle.TruckEngine);
        body.Lamp(HeadLight, 352, -112);
        task.OnWheels(bus, body, (Pictures.Street.BusWheel, -216, 226, -44), (Sounds.Called.BusHorn, 320, -70), Sounds.Vehicle.TruckEngine);
    }
}
