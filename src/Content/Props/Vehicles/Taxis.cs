using static Content.Pictures.Vehicles;

namespace Content.Vehicles;

/// <summary>A taxi for two, who get in at the back.</summary>
public static class Taxis
{
    public static readonly PhoneTask Called = new("taxi", Pictures.Ui.AppTaxi, AddTaxi) { Place = 0 };

    private static void AddTaxi(Piece taxi)
    {
        Piece body = taxi.Body(shadow: 240).Layers(TaxiBack);
        Piece cabin = body.Cabin();
        Holder back = cabin.CabSeat(-107, outer: Side.Right).EndsAbove(VehicleParts.LOW_ROOF);
        Holder front = cabin.CabSeat(74, outer: Side.Left).EndsAbove(VehicleParts.LOW_ROOF);
        body.Layers(TaxiFront).Answers(Sounds.Tap.Spring);

        TaxiVehicleTask task = taxi.Add<TaxiVehicleTask>();
        task.rearDoorAnimator = body.CarDoor(TaxiDoorClosed, TaxiDoorHalf, TaxiDoorOpen);
        task.sockets = [back.Socket, front.Socket];
        task.doorOpenSound = Sounds.Called.DoorOpens;
        task.doorCloseSound = Sounds.Vehicle.Door;
        body.Thing("Sign", -10, -338).Toggle(TaxiSignOff, TaxiSignOn, isOn: true, glows: true);
        body.Lamp(HeadLight, 222, -108);
        task.OnWheels(taxi, body, (Pictures.Street.CarWheel, -146, 146, -37), (Sounds.Vehicle.Honk, 180, -60), Sounds.Vehicle.CarEngine);
    }
}
