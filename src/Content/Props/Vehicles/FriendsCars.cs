using static Content.Pictures.Street;

namespace Content.Vehicles;

/// <summary>The friends among the phone's contacts: each comes by in a car that has room for one more.</summary>
public static class FriendsCars
{
    public static readonly PhoneTask OfRory = CarOf(Callers.Rory, Pictures.Ui.PictureMan, paint: 0x6fbf5a, place: 0);
    public static readonly PhoneTask OfLena = CarOf(Callers.Lena, Pictures.Ui.PictureWoman, paint: 0xb99af0, place: 1);

    private static PhoneTask CarOf(CastMember friend, Picture face, int paint, int place) =>
        new($"{friend.Name.ToLowerInvariant()}_car", face, car => Build(car, friend, Color.Hex(paint)))
        {
            Place = place,
            Page = ScreenType.Contacts,
            Banner = Pictures.Ui.PictureDrive,
        };

    private static void Build(Piece car, CastMember friend, Color paint)
    {
        Piece body = car.Body(shadow: 216).Layers(CarBack);
        Piece cabin = body.Cabin();
        Holder beside = cabin.CabSeat(-94, outer: Side.Right).EndsAbove(VehicleParts.LOW_ROOF);
        Holder driver = cabin.CabSeat(52, outer: Side.Left).EndsAbove(VehicleParts.LOW_ROOF);
        body.Put(CarPaint).Tinted(paint);
        body.Layers(CarFront).Answers(Sounds.Tap.Spring);

        SimpleVehicleTask task = car.Add<SimpleVehicleTask>();
        task.sockets = [driver.Socket, beside.Socket];
        task.characterTag = friend.Tag;
        task.OnWheels(car, body, (CarWheel, -128, 134, -37), (Sounds.Vehicle.CarHorn, 196, -124), Sounds.Vehicle.CarEngine);
    }
}
