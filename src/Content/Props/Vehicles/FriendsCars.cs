using static Content.Pictures.Street;

namespace Content.Vehicles;

/// <summary>
/// The cars of two friends, who are among the phone's contacts. A friend who is called comes into the street, with a free seat for
/// somebody.
/// </summary>
public static class FriendsCars
{
    public static readonly PhoneTask OfRory = CarOf(Callers.Rory, Pictures.Ui.PictureMan, paint: 0x6fbf5a, order: 0);
    public static readonly PhoneTask OfLena = CarOf(Callers.Lena, Pictures.Ui.PictureWoman, paint: 0xb99af0, order: 1);

    /// <summary>Makes the button of the phone that calls a friend.</summary>
    /// <param name="order">Where the button is among the other contacts.</param>
    private static PhoneTask CarOf(CastMember friend, Picture face, int paint, int order) =>
        new($"{friend.Name.ToLowerInvariant()}_car", face, car => AddParts(car, friend, Color.Hex(paint)))
        {
            Order = order,
            Page = ScreenType.Contacts,
            Banner = Pictures.Ui.PictureDrive, // for the page where the child chooses to which game the car drives
        };

    /// <summary>Builds the car on an empty object. The parts are drawn in this order, from back to front.</summary>
    private static void AddParts(Piece car, CastMember friend, Color paint)
    {
        Piece body = car.AddBody(shadow: 216).Layers(CarBack);
        Piece cabin = body.AddPassengerCabin();
        Holder passengerSeat = cabin.AddCabSeat(-94, outer: Side.Right).HidesAbove(VehicleParts.LOW_ROOF);
        Holder driverSeat = cabin.AddCabSeat(52, outer: Side.Left).HidesAbove(VehicleParts.LOW_ROOF);
        body.Put(CarPaint).Tinted(paint);
        body.Layers(CarFront).WobblesWhenPressed(Sounds.Tap.Spring);

        SimpleVehicleTask task = car.Add<SimpleVehicleTask>();
        task.sockets = [driverSeat.Socket, passengerSeat.Socket];
        task.characterTag = friend.Tag;
        task.AddDrive(
            car, body, wheels: (CarWheel, RearX: -128, FrontX: 134, Y: -37),
            horn: (Sounds.Vehicle.CarHorn, X: 196, Y: -124), engine: Sounds.Vehicle.CarEngine);
    }
}
