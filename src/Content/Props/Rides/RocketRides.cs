using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>
/// A rocket that rocks with a flame behind it while somebody rides in it, and a screen with the stars that it flies past.
/// </summary>
public static class RocketRides
{
    public static void AddRocketRide(this Stage room, float x, float y)
    {
        Piece ride = room.AddFurniture("Rocket ride", x, y, shadowRadius: 180);
        Piece stand = ride.Put(RocketRideBase);
        Piece flying = ride.AddGroup("Flying", 0, -66);
        Piece rocket = flying.AddGroup("Rocket", 0, 66);
        Piece flame = rocket.Put(RocketRideFlame, -142, -102).Turned(-8).Glowing().IgnoredByFingers();
        Holder seat = rocket.Layers(RocketRideBack).AddSeat(-6, -128, width: 200).HidesBelow(48);
        rocket.Layers(RocketRideFront);

        Switch running = ride.AddRideSwitch().Rocks(flying, degrees: 9, seconds: 0.8f).Shows(flame)
            .Sways(flame, degrees: 10, seconds: 0.3f).Loops(Sounds.Music.Television[1]).Streams(Puff.Sparkles, -220, -80);
        running.TurnedOn.Sounds(Sounds.Toy.Rocket);
        seat.GivenByFinger.TurnsOn(running);
        seat.Emptied.TurnsOff(running);
        ride.Pressed().Wobbles(stand).TurnsOn(running);
    }

    /// <summary>Adds the screen, on which stars pass by without end. It belongs behind the rocket.</summary>
    public static void AddOuterSpace(this Backdrop scenery, float x, float y)
    {
        const float WIDTH = 360; // of the picture of the stars

        Piece screen = scenery.AddGroup("Outer space", x, y).CastsShadow(radiusX: 160, radiusY: 8);
        Piece window = screen.AddGroup("Window").Glowing().Layers(SpaceWindow).WithMask(SpaceWindow);
        window.Add<GraphicAnimation>().loopAnimations =
        [
            new()
            {
                firstSprite = AddStars(0), secondSprite = AddStars(WIDTH), thirdSprite = AddStars(WIDTH),
                transformToMoveTo = window.AddGroup("Gone by", -WIDTH).Transform, duration = 14,
            },
        ];
        screen.Layers(SpaceFrame).AddSnowCap(left: -164, right: 164, y: -408).WobblesWhenPressed(Sounds.Magic.Sparkle);

        Transform AddStars(float x) => window.Put(SpaceStars, x).IgnoredByFingers().ClippedToMask().Transform;
    }
}
