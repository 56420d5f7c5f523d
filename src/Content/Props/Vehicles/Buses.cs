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
        Piece stop = room.Stand("Bus stop", x, y).Shadow(34, 5);
        Piece sign = stop.Put(BusSign);
        Piece down = stop.Put(BusSignPressed);
        stop.TouchArea(0, -343, 106, 106);
        StreetBusMap calling = stop.Add<StreetBusMap>();
        calling.taskId = TASK;
        calling.busXPosition = stop.Transform.X + Board.Units(busX - x);
        calling.openClickable = stop.Clickable;
        stop.Pressed().Sounds(Sounds.Phone.Call).Flashes(down, 0.4f, inPlaceOf: sign);
    }

    private static void AddBus(Piece bus)
    {
        Piece body = bus.Body(shadow: 370).Layers(BusBack);
        Piece cabin = body.Cabin();
        Holder[] rows =
            [cabin.CabSeat(-319, Side.Right, SEATS), cabin.CabSeat(-131, Side.Left, SEATS), cabin.CabSeat(286, Side.Left, SEATS)];
        body.Layers(BusFront).Answers(Sounds.Tap.Metal);

        BusVehicleTask task = bus.Add<BusVehicleTask>();
        ActionSpriteAnimator door = body.CarDoor(BusDoorClosed, BusDoorHalf, BusDoorOpen);
        task.frontDoorAnimators = [door];
        task.doorClickable = Piece.Of(door.GameObject).Clickable;
        task.firstRowChair = rows[0].Socket;
        task.secondRowChair = rows[1].Socket;
        task.thirdRowChair = rows[2].Socket;
        task.doorOpenSound = Sounds.Door.Sliding;
        task.doorCloseSound = Sounds.Door.Sliding;
        task.busEngineIdleSound = Sounds.Called.Idling;
        task.busLeaveSound = Sounds.Vehicle.TruckEngine;
        body.Lamp(HeadLight, 352, -112);
        task.OnWheels(bus, body, (Pictures.Street.BusWheel, -216, 226, -44), (Sounds.Called.BusHorn, 320, -70), Sounds.Vehicle.TruckEngine);
    }
}
