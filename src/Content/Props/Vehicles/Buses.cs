using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>
/// A bus with three seats, and its stop in the street. The phone calls the bus, and so does a tap on the sign of the stop.
/// </summary>
public static class Buses
{
    public const string TASK_ID = "bus";

    private const float SEAT_Y = -110; // pixels; higher than in a car, because the bus has higher windows

    /// <summary>The button of the phone that calls the bus.</summary>
    public static readonly PhoneTask Task = new(TASK_ID, Pictures.Ui.AppBus, AddBus) { Order = 2 };

    /// <summary>Adds the sign of the bus stop, which calls the bus.</summary>
    /// <param name="busX">The x at which the middle of the bus stops.</param>
    public static void AddBusStop(this Stage room, float x, float y, float busX)
    {
        Piece stop = room.AddFurniture("Bus stop", x, y).CastsShadow(radiusX: 34, radiusY: 5);
        Piece sign = stop.Put(BusSign);
        Piece pressedSign = stop.Put(BusSignPressed);
        stop.TouchArea(0, -343, width: 106, height: 106); // only the sign, and not its post

        StreetBusMap call = stop.Add<StreetBusMap>(); // calls the bus at a tap on the sign
        call.taskId = TASK_ID;
        call.busXPosition = stop.Transform.X + Board.Units(busX - x);
        call.openClickable = stop.Clickable;
        stop.Pressed().Sounds(Sounds.Phone.Call).ShowsBriefly(pressedSign, seconds: 0.4f, inPlaceOf: sign);
    }

    /// <summary>Builds the bus on an empty object. Its parts are drawn in the order of these lines, from back to front.</summary>
    private static void AddBus(Piece bus)
    {
        // People face us, so the rear window is at the right of whoever sits beside it.
        Piece body = bus.AddBody(shadowRadius: 370).Layers(BusBack);
        Piece cabin = body.AddPassengerCabin();
        Holder rearSeat = cabin.AddCabSeat(-319, outer: Side.Right, SEAT_Y);
        Holder middleSeat = cabin.AddCabSeat(-131, outer: Side.Left, SEAT_Y);
        Holder frontSeat = cabin.AddCabSeat(286, outer: Side.Left, SEAT_Y);
        body.Layers(BusFront).WobblesWhenPressed(Sounds.Tap.Metal);

        BusVehicleTask task = bus.Add<BusVehicleTask>(); // drives the bus, and opens its door
        ActionSpriteAnimator door = body.AddVehicleDoor(BusDoorClosed, BusDoorHalf, BusDoorOpen);
        task.frontDoorAnimators = [door];
        task.doorClickable = Piece.Wrap(door.GameObject).Clickable;
        task.firstRowChair = rearSeat.Socket; // rows are counted from the rear
        task.secondRowChair = middleSeat.Socket;
        task.thirdRowChair = frontSeat.Socket;
        task.doorOpenSound = Sounds.Door.Sliding;
        task.doorCloseSound = Sounds.Door.Sliding;
        task.busEngineIdleSound = Sounds.CalledVehicle.BusIdling;
        task.busLeaveSound = Sounds.Vehicle.TruckEngine;
        body.AddHeadlight(352, -112);
        task.AddDrive(
            bus, body, new Wheels(Pictures.Street.BusWheel, RearX: -216, FrontX: 226, Y: -44),
            new Horn(Sounds.CalledVehicle.BusHorn, X: 320, Y: -70), engine: Sounds.Vehicle.TruckEngine);
    }
}
