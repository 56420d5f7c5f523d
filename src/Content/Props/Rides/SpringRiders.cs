using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>An animal on a spring, which rocks under its rider until the ride is over.</summary>
public static class SpringRiders
{
    public static Holder AddSpringRider(
        this Stage room, string name, float x, float y, Picture back, Picture front, SoundAsset call)
    {
        Piece rider = room.Stand(name, x, y, shadow: 150);
        Piece rocking = rider.Thing("Rocking", 0, -6);
        Piece animal = rocking.Thing("Animal", 0, 6).Layers(Spring);
        animal.Put(back, 0, -42);
        Holder saddle = animal.Seat(-12, -108, width: 190);
        animal.Put(front, 0, -42);
        animal.Pulled().Swings(degrees: 16, seconds: 1.6f).Sounds(call).Sounds(Sounds.Tap.Spring);

        Switch riding = rider.RideSwitch().Rocks(rocking, degrees: 11, seconds: 0.45f);
        saddle.Given.Sounds(call).TurnsOn(riding);
        saddle.Emptied.TurnsOff(riding);
        return saddle;
    }
}
