using static Content.Pictures.Street;

namespace Content.Vehicles;

/// <summary>
/// The cars of two friends, who are among the phone's contacts. A friend who is called comes into the street, with a free seat for
/// somebody.
/// </summary>
public static class FriendsCars
{
    public static readonly PhoneTask OfRory = CallFor(Callers.Rory, Pictures.Ui.PictureMan, paint: 0x6fbf5a, order: 0);
    public static readonly PhoneTask OfLena = CallFor(Callers.Lena, Pictures.Ui.PictureWoman, paint: 0xb99af0, order: 1);

    /// <summary>Makes the button of the phone that calls a friend.</summary>
    /// <param name="order">Where the button is among the other contacts.</param>
    private static PhoneTask CallFor(CastMember friend, Picture face, int paint, int order) =>
        new(IdFor(friend), face, car => AddParts(car, friend, Color.Hex(paint)))
        {
            Order = order,
            Page = ScreenType.Contacts,
            Banner = Pictures.Ui.PictureDrive, // shown while the child chooses to which game the car drives
        };

    /// <summary>Returns the name of the task, such as "rory_car". Saves know it, so the names of these friends can't change.</summary>
    private static string IdFor(CastMember friend) => $"{friend.Name.ToLowerInvariant()}_car";

    /// <summary>Builds the car on an empty object. The parts are drawn in this order, from back to front.</summary>
    private static void AddParts(Piece car, CastMember friend, Color paint)
    {
        // People face us. So beside the passenger at the left end, the glass is at their right.
        Piece body = car.AddBody(shadowRadius: 216).Layers(CarBack);
        Piece cabin = body.AddPassengerCabin();
        Holder passengerSeat = cabin.AddCabSeat(-94, outer: Side.Right).HidesAbove(VehicleParts.LOW_ROOF);
        Holder driverSeat = cabin.AddCabSeat(52, outer: Side.Left).HidesAbove(VehicleParts.LOW_ROOF);
        body.Put(CarPaint).Tinted(paint);
        body.Layers(CarFront).WobblesWhenPressed(Sounds.Tap.Spring);

        SimpleVehicleTask task = car.Add<SimpleVehicleTask>();
        task.sockets = [driverSeat.Socket, passengerSeat.Socket];
        task.characterTag = friend.Tag;
        task.AddDrive(
            car, body, new Wheels(CarWheel, RearX: -128, FrontX: 134, Y: -37),
            new Horn(Sounds.Vehicle.CarHorn, X: 196, Y: -124), engine: Sounds.Vehicle.CarEngine);
    }
}
