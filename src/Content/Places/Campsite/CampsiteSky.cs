using Content.Games;
using Content.Puzzles;
using Content.Toys;
using static Content.Pictures.Campsite;
using static Content.Pictures.NightSky;

namespace Content;

/// <summary>The night sky above the campsite, one view wide, and the little flying boat that leads up to it.</summary>
internal static class CampsiteSky
{
    // The middle of the view of the sky. The things to play with up there count from this point.
    public const float SKY_X = 900;
    public const float SKY_Y = -632;

    private const float LOWER_EDGE_Y = -72; // of the sky; the stars count from its middle
    private const float WIDTH = 2800;
    private const float BOAT_X = 560;
    private const float BOAT_Y = 330;

    // Where the view comes down again: near the boat, and so far from the campsite's end that the widest window doesn't show it.
    private const float LANDING_X = 980;

    /// <summary>Adds the sky itself, with the Milky Way and twinkling stars.</summary>
    public static void AddNightSky(this Backdrop scenery)
    {
        Piece sky = scenery.AddGroup("Night sky", SKY_X, LOWER_EDGE_Y).Glowing();
        sky.AddTileStrip(Pictures.NightSky.Sky, 0, WIDTH, left: -WIDTH / 2);
        sky.Put(MilkyWay, 160, -760).Scaled(1.3f);

        (float X, float Y)[] twinkles = [(-600, -420), (-300, -860), (-90, -130), (420, -120), (620, -700), (240, -900), (-470, -160)];
        foreach ((int i, (float x, float y)) in twinkles.Index())
        {
            Piece star = sky.AddGroup("Twinkle", x, y);
            Piece picture = star.Put(Twinkle1);

            // Each star twinkles more slowly than the one before, so that they never all twinkle at once.
            star.Always().Animates(picture, secondsEach: 1.1f + 0.2f * i, Twinkle1, Twinkle2);
        }
    }

    /// <summary>Adds the boat with its two seats.</summary>
    /// <returns>The boat's touch area. A tap there is meant to move the view up to the sky.</returns>
    public static Piece AddFlyingBoat(this Stage room)
    {
        const float BENCH_Y = -46;

        Piece boat = room.AddGroup("Flying boat", BOAT_X, BOAT_Y);
        Piece ship = boat.AddGroup("Ship");
        AddWing(ship, 16, -40, size: 0.7f); // the far one
        ship.Layers(FlyingBoatBack);
        ship.AddShelf(left: -100, right: 90, y: BENCH_Y); // for toys that lie on the bench
        ship.AddSeat(-70, BENCH_Y, width: 150).HidesBelow(40).AddToy(CuddlyToys.Cat);
        ship.AddSeat(64, BENCH_Y, width: 150).HidesBelow(40);
        ship.Layers(FlyingBoatFront);
        AddWing(ship, -20, -10, size: 1);
        boat.Always().Rocks(ship, degrees: 2, seconds: 3);

        Piece touchArea = boat.AddGroup("Way up", 0, 0).TouchArea(0, 10, width: 300, height: 130);
        touchArea.Pressed().Wobbles(ship);
        touchArea.Tapped().PlaysTravelSound();
        return touchArea;
    }

    /// <summary>Adds everything to play with in the sky.</summary>
    /// <param name="boat">What a finger taps to get there. The constellations move the view.</param>
    public static void AddThingsInSky(this Stage room, Piece boat)
    {
        room.AddConstellations(boat, LANDING_X, SKY_X, SKY_Y);
        room.AddMoonAndComets();
        room.AddClouds();
    }

    private static void AddWing(Piece ship, float x, float y, float size)
    {
        Piece wing = ship.AddGroup("Wing", x, y).Scaled(size);
        Piece picture = wing.Put(FlyingBoatWing1);
        ship.Always().Animates(picture, secondsEach: 0.45f, FlyingBoatWing1, FlyingBoatWing2);
    }

    /// <summary>Adds the two clouds that hold toys. What is let go beside them falls down onto the meadow.</summary>
    private static void AddClouds(this Stage room)
    {
        Piece bed = room.AddGroup("Cloud bed", SKY_X - 350, SKY_Y + 318).Glowing().Layers(CloudBedBack);
        bed.AddBed(-54, -62).AddToy(CuddlyToys.PolarBear).SoundsWhenTapped(Sounds.Voice.Baby.Snore);
        bed.Layers(CloudBedBlanket);
        bed.AddShelf(left: -150, right: 170, y: -20); // for the toy that was in the bed, when somebody else takes its place
        bed.Layers(CloudBedFront).WobblesWhenPressed(Sounds.Tap.Cushion);
        Surface cloud = room.AddGroup("Cloud", SKY_X + 330, SKY_Y + 326).Glowing().Layers(CloudStep2).WobblesWhenPressed(Sounds.Tap.Cushion)
            .AddShelf(left: -90, right: 90, y: 0);
        cloud.AddToy(CuddlyToys.Owl, -40);
        cloud.AddToy(Telescopes.Telescope, 44);
    }

    private static void AddMoonAndComets(this Stage room)
    {
        Piece moon = room.AddGroup("Moon", SKY_X - 520, SKY_Y - 200).Glowing();
        Piece face = moon.Put(MoonAsleep).Scaled(0.9f);
        moon.AddChair(74, 44);
        moon.Pressed().Cycles(face, MoonAsleep, MoonAwake).Wobbles(face).Sounds(Sounds.Voice.Baby.Snore);
        room.AddComet(SKY_X - 260, SKY_Y - 300, degrees: 24, CometGold1, CometGold2);
        room.AddComet(SKY_X - 540, SKY_Y + 110, degrees: 12, CometTeal1, CometTeal2);
        room.AddGroup("Planet", SKY_X + 540, SKY_Y - 270).Glowing().Layers(Planet).Pressed().Spins().Sounds(Sounds.Magic.Sparkle);
    }

    private static void AddComet(this Stage room, float x, float y, float degrees, params Picture[] frames)
    {
        Piece comet = room.AddGroup("Comet", x, y).Glowing();
        Piece star = comet.Put(frames[0]).Scaled(0.8f).Turned(degrees);
        comet.Always().Animates(star, secondsEach: 0.6f, frames);
        comet.Pressed().Hops(star, height: 30, sideways: 60).Sounds(Sounds.Magic.Sparkle);
    }
}
