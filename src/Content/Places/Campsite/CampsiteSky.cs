using Content.Games;
using Content.Puzzles;
using Content.Toys;
using static Content.Pictures.Campsite;
using static Content.Pictures.NightSky;

namespace Content;

/// <summary>The night sky above the campsite, one view wide, and the little flying boat that leads up to it.</summary>
internal static class CampsiteSky
{
    /// <summary>The middle of that view.</summary>
    public const float X = 900;
    public const float Y = -632;

    private const float LOWER_EDGE = -72;
    private const float WIDTH = 2800;
    // There, even the widest window shows only the camp.
    private const float BOAT = 560;
    private const float BOAT_HEIGHT = 330;
    private const float LANDING = 980;

    public static void AddNightSky(this Backdrop scenery)
    {
        Piece sky = scenery.Thing("Night sky", X, LOWER_EDGE).Glowing();
        sky.Strip(Pictures.NightSky.Sky, 0, WIDTH, left: -WIDTH / 2);
        sky.Put(MilkyWay, 160, -760).Scaled(1.3f);
        (float X, float Y)[] twinkles = [(-600, -420), (-300, -860), (-90, -130), (420, -120), (620, -700), (240, -900), (-470, -160)];
        foreach ((int i, (float x, float y)) in twinkles.Index())
        {
            Piece star = sky.Thing("Twinkle", x, y);
            Piece picture = star.Put(Twinkle1);
            star.Always().Flickers(picture, 1.1f + 0.2f * i, Twinkle1, Twinkle2);
        }
    }

    public static void AddFlyingBoat(this Stage room)
    {
        Piece boat = room.Thing("Flying boat", BOAT, BOAT_HEIGHT);
        Piece ship = boat.Thing("Ship");
        AddWing(ship, 16, -40, 0.7f);
        ship.Layers(FlyingBoatBack);
        ship.Shelf(-100, 90, -46);
        ship.Seat(-70, -46, width: 150).EndsBelow(40).Toy(CuddlyToys.Cat);
        ship.Seat(64, -46, width: 150).EndsBelow(40);
        ship.Layers(FlyingBoatFront);
        AddWing(ship, -20, -10, 1);
        boat.Always().Rocks(ship, degrees: 2, seconds: 3);

        Piece way = boat.Thing("Way up", 0, 0).TouchArea(0, 10, 300, 130);
        way.Pressed().Wobbles(ship);
        way.Tapped().Whooshes();
        room.AddConstellations(way, LANDING, X, Y);
        room.AddSkyToys();
        room.AddClouds();
    }

    private static void AddWing(Piece ship, float x, float y, float size)
    {
        Piece wing = ship.Thing("Wing", x, y).Scaled(size);
        Piece picture = wing.Put(FlyingBoatWing1);
        ship.Always().Flickers(picture, 0.45f, FlyingBoatWing1, FlyingBoatWing2);
    }

    // What is let go beside them falls gently onto the meadow.
    private static void AddClouds(this Stage room)
    {
        Piece bed = room.Thing("Cloud bed", X - 350, Y + 318).Glowing().Layers(CloudBedBack);
        bed.Bed(-54, -62).Toy(CuddlyToys.PolarBear).Says(Sounds.Voice.Baby.Snore);
        bed.Layers(CloudBedBlanket);
        bed.Shelf(-150, 170, -20); // for the toy that was in it
        bed.Layers(CloudBedFront).Answers(Sounds.Tap.Cushion);
        Surface cloud = room.Thing("Cloud", X + 330, Y + 326).Glowing().Layers(CloudStep2).Answers(Sounds.Tap.Cushion).Shelf(-90, 90, 0);
        cloud.Toy(CuddlyToys.Owl, -40);
        cloud.Toy(Telescopes.Telescope, 44);
    }

    private static void AddSkyToys(this Stage room)
    {
        Piece moon = room.Thing("Moon", X - 520, Y - 200).Glowing();
        Piece face = moon.Put(MoonAsleep).Scaled(0.9f);
        moon.Chair(74, 44);
        moon.Pressed().Cycles(face, MoonAsleep, MoonAwake).Wobbles(face).Sounds(Sounds.Voice.Baby.Snore);
        AddComet(CometGold1, CometGold2, -260, -300, 24);
        AddComet(CometTeal1, CometTeal2, -540, 110, 12);
        room.Thing("Planet", X + 540, Y - 270).Glowing().Layers(Planet).Pressed().Spins().Sounds(Sounds.Magic.Sparkle);

        void AddComet(Picture one, Picture other, float x, float y, float turned)
        {
            Piece comet = room.Thing("Comet", X + x, Y + y).Glowing();
            Piece star = comet.Put(one).Scaled(0.8f).Turned(turned);
            comet.Always().Flickers(star, 0.6f, one, other);
            comet.Pressed().Hops(star, height: 30, sideways: 60).Sounds(Sounds.Magic.Sparkle);
        }
    }
}
