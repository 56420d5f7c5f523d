using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>A playground animal on a spring. It rocks for a while when somebody sits down on it.</summary>
public static class SpringRiders
{
    /// <param name="back">The picture of the animal behind its rider.</param>
    /// <param name="front">The picture of the animal in front of its rider.</param>
    /// <param name="call">The call of the animal.</param>
    /// <returns>The saddle.</returns>
    public static Holder AddSpringRider(
        this Stage room, string name, float x, float y, Picture back, Picture front, SoundAsset call)
    {
        Piece rider = room.AddFurniture(name, x, y, shadowRadius: 150);
        Piece rocking = rider.AddGroup("Rocking", 0, -6);
        Piece animal = rocking.AddGroup("Animal", 0, 6).Layers(Spring);
        animal.Put(back, 0, -42);
        Holder saddle = animal.AddSeat(-12, -108, width: 190);
        animal.Put(front, 0, -42);
        animal.Pulled().Swings(degrees: 16, seconds: 1.6f).Sounds(call).Sounds(Sounds.Tap.Spring);

        Switch riding = rider.AddRideSwitch().Rocks(rocking, degrees: 11, seconds: 0.45f);
        saddle.GivenByFinger.Sounds(call).TurnsOn(riding);
        saddle.ThingLeft.TurnsOff(riding);
        return saddle;
    }
}
