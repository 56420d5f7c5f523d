using static Content.Pictures.Street;

namespace Content.Vehicles;

/// <summary>A car for two.</summary>
public static class Cars
{
    public static void AddCar(this Stage room, float x, float y)
    {
        Piece car = room.Stand("Car", x, y, shadow: 216).Layers(CarBack);
        Piece cabin = car.Cabin();
        cabin.CabSeat(-94, outer: Side.Right);
        cabin.CabSeat(52, outer: Side.Left);
        Piece paint = car.Put(CarPaint).Tinted(Color.Hex(0x58c3c0));
        car.Layers(CarFront).Answers(Sounds.Tap.Spring).AddWheels(CarWheel, -128, 134, y: -37);
        car.SnowCap(-150, 104, -336).SnowCap(160, 214, -180);
        car.Horn(196, -124, Sounds.Vehicle.CarHorn);
        car.Thing("Exhaust", -214, -56).TouchArea(0, 0, 60, 70).Pressed().Sounds(Sounds.Vehicle.Vroom).Puffs(Puff.Dust, -20)
            .Wobbles(paint);
    }
}
