using static Content.Pictures.Garden;

namespace Content.Rides;

/// <summary>A pedal car for one child, which honks and hops.</summary>
public static class PedalCars
{
    public static Holder AddPedalCar(this Stage room, float x, float y)
    {
        Piece car = room.Stand("Pedal car", x, y).Shadow(110, 7).Thing("Body").Layers(ToyCarBack);
        Holder seat = car.Seat(-14, -70).ForChildren();
        car.Put(ToyCarFront);
        Piece rear = car.Put(ToyCarWheel, -62, -21), front = car.Put(ToyCarWheel, 66, -21);
        car.TouchArea(0, -42, 230, 80).Pressed().Sounds(Sounds.Vehicle.Honk).Hops(height: 16).Spins(rear).Spins(front);
        seat.Given.Sounds(Sounds.Vehicle.Vroom).Puffs(Puff.Dust, -110, 40);
        return seat;
    }
}
