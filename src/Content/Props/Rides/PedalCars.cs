using static Content.Pictures.Garden;

namespace Content.Rides;

/// <summary>A pedal car for one child. It honks and hops at a tap, and rolls on with its driver where it is put down.</summary>
public static class PedalCars
{
    /// <summary>Adds the car, which faces left.</summary>
    /// <returns>The driver's seat.</returns>
    public static Holder AddPedalCar(this Stage room, float x, float y)
    {
        Toy car = room.AddToy(ToyCarBack, Stuff.Metal, x, y).Named("Pedal car").Mirrored().HasInside(look =>
        {
            Holder driver = look.AddSeat(14, -70, width: 200).HidesBelow(44); // hides long legs, which would stick out under the car
            look.Put(ToyCarFront).Mirrored().KeepsTouchesFrom(driver);
            return driver;
        });
        Piece backWheel = car.Look.Put(ToyCarWheel, 62, -21);
        Piece frontWheel = car.Look.Put(ToyCarWheel, -66, -21);
        car.Refit().Bulky().SoundsWhenTapped(Sounds.Vehicle.Honk);
        car.TakesItsRiderAlong(Sounds.Handling.Rolling, backWheel, frontWheel);
        car.Tapped.Hops(height: 16);
        car.Inside.GivenByFinger.Sounds(Sounds.Vehicle.Vroom).Puffs(Puff.Dust, 110, 40);
        return car.Inside;
    }
}
