using static Content.Pictures.Playground;

namespace Content.Rides;

/// <summary>
/// A rocket that rocks with a flame behind it while somebody rides in it, and a screen with the stars that it flies past.
/// </summary>
public static class RocketRides
{
    private const float TURNING_POINT_HEIGHT = 66; // pixels above the foot of the ride: the point about which the rocket rocks

    /// <summary>Adds the rocket by the middle of its foot.</summary>
    public static void AddRocketRide(this Stage room, float x, float y)
    {
        Piece ride = room.AddFurniture("Rocket ride", x, y, shadowRadius: 180);
        Piece stand = ride.Put(RocketRideBase);
        Piece flying = ride.AddGroup("Flying", 0, -TURNING_POINT_HEIGHT);
        Piece rocket = flying.AddGroup("Rocket", 0, TURNING_POINT_HEIGHT);
        Piece flame = rocket.Put(RocketRideFlame, -142, -102).Turned(-8).Glowing().IgnoredByFingers();
        Holder seat = rocket.Layers(RocketRideBack).AddSeat(-6, -128, width: 200).HidesBelow(48);
        rocket.Layers(RocketRideFront);

        SoundAsset spaceTune = Sounds.Music.Television[1];
        Switch running = ride.AddRideSwitch(); // goes off by itself after a while
        running.Rocks(flying, degrees: 9, seconds: 0.8f);
        running.Shows(flame).Sways(flame, degrees: 10, seconds: 0.3f);
        running.Loops(spaceTune).Streams(Puff.Sparkles, -220, -80);
        running.TurnedOn.Sounds(Sounds.Toy.Rocket);
        seat.GivenByFinger.TurnsOn(running);
        seat.ThingLeft.TurnsOff(running);
        ride.Pressed().Wobbles(stand).TurnsOn(running);
    }

    /// <summary>Adds the screen, on which stars pass by without end. It belongs behind the rocket.</summary>
    public static void AddOuterSpace(this Backdrop scenery, float x, float y)
    {
        const float STARS_WIDTH = 360; // pixels: the width of the picture with the stars

        Piece screen = scenery.AddGroup("Outer space", x, y).CastsShadow(radiusX: 160, radiusY: 8);
        Piece window = screen.AddGroup("Window").Glowing().Layers(SpaceWindow).WithMask(SpaceWindow);

        // The first picture fills the window at the beginning, and passes by only once. The other two follow it by turns: the third one
        // starts half a round after the second.
        GraphicAnimation.LoopAnimation passing = new()
        {
            firstSprite = AddStars(0),
            secondSprite = AddStars(STARS_WIDTH),
            thirdSprite = AddStars(STARS_WIDTH),
            transformToMoveTo = window.AddGroup("Gone by", -STARS_WIDTH).Transform,
            duration = 14, // seconds
        };
        window.Add<GraphicAnimation>().loopAnimations = [passing];
        screen.Layers(SpaceFrame).AddSnowOnEdge(left: -164, right: 164, y: -408).WobblesWhenPressed(Sounds.Magic.Sparkle);

        Transform AddStars(float starsX) => window.Put(SpaceStars, starsX).IgnoredByFingers().ClippedToMask().Transform;
    }
}
