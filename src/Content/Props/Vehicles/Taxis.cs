using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A taxi with two seats, which the phone calls into the street. It opens its rear door when it has stopped.</summary>
public static class Taxis
{
    /// <summary>The button of the phone that calls the taxi.</summary>
    public static readonly PhoneTask Task = new("taxi", Pictures.Ui.AppTaxi, AddTaxi) { Order = 0 };

    /// <summary>Builds the taxi on an empty object. The parts are drawn in this order, from back to front.</summary>
    private static void AddTaxi(Piece taxi)
    {
        Piece body = taxi.AddBody(shadowRadius: 240).Layers(TaxiBack);
        Piece cabin = body.AddPassengerCabin();
        Holder rearSeat = cabin.AddCabSeat(-107, outer: Side.Right).HidesAbove(VehicleParts.LOW_ROOF);
        Holder frontSeat = cabin.AddCabSeat(74, outer: Side.Left).HidesAbove(VehicleParts.LOW_ROOF);
        body.Layers(TaxiFront).WobblesWhenPressed(Sounds.Tap.Spring);

        TaxiVehicleTask task = taxi.Add<TaxiVehicleTask>();
        task.rearDoorAnimator = body.AddVehicleDoor(TaxiDoorClosed, TaxiDoorHalf, TaxiDoorOpen);
        task.sockets = [rearSeat.Socket, frontSeat.Socket];
        task.doorOpenSound = Sounds.CalledVehicle.DoorOpens;
        task.doorCloseSound = Sounds.Vehicle.Door;
        body.AddGroup("Sign", -10, -338).AddToggle(TaxiSignOff, TaxiSignOn, isOn: true, glows: true);
        body.AddHeadlight(222, -108);
        task.AddDrive(
            taxi, body, new Wheels(Pictures.Street.CarWheel, RearX: -146, FrontX: 146, Y: -37),
            new Horn(Sounds.Vehicle.Honk, X: 180, Y: -60), engine: Sounds.Vehicle.CarEngine);
    }
}
