using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>
/// The background at the bottom of the sea: the water with its rays of light, the fish and jellyfish in it, and the pirate ship at its
/// surface.
/// </summary>
internal static class SeaBedScenery
{
    private const float RAY_SPACING = 330;

    private static readonly Puff _rising = new("Rising bubbles", new(Bubbles1, Bubbles2, Bubbles3)
    {
        Count = 1,
        Size = 0.7f,
        Speed = 1.1f,
        Seconds = 5,
        SpreadDegrees = 6,
    });

    public static void AddOpenWater(this Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Pictures.SeaBed.Water).AddTileStrip(Pictures.SeaBed.Surface, 0, scenery.Location.Width);
        AddSunlight(scenery);
        scenery.AddFullWidthStrips(Floor);

        float[] bubbleXs = [420, 1080, 2460, 3290, 4180];
        foreach (float x in bubbleXs)
            scenery.AddGroup("Bubbles", x, Board.FLOOR_Y + 20).Always().Streams(_rising, perSecond: 0.16f);
    }

    /// <summary>Adds rays of light that sway and fade, each at its own pace. At night there are none.</summary>
    private static void AddSunlight(Backdrop scenery)
    {
        const float FIRST_X = 180;
        const float SWAY_DEGREES = 4; // to either side
        const float LOWEST_ALPHA = 0.35f;

        Piece sunlight = scenery.AddGroup("Sunlight").IgnoredByLamps();
        Picture[] looks = [LightRay1, LightRay2, LightRay3];
        for (int i = 0; i * RAY_SPACING + FIRST_X < scenery.Location.Width; i++)
        {
            float unevenness = i * 67 % 90; // so that the rays don't look like a fence
            Piece ray = sunlight.Put(looks[i % looks.Length], FIRST_X + i * RAY_SPACING + unevenness, 20);

            float halfTime = 4 + i % 3; // seconds in which the ray sways to the right and fades
            float endTime = 2 * halfTime;
            ray.GameObject.Animate(new AnimationClip("Swaying") { Loops = true }
                .Angle("", (0, -SWAY_DEGREES), (halfTime, SWAY_DEGREES, Ease.InOutSine), (endTime, -SWAY_DEGREES, Ease.InOutSine))
                .Alpha("", (0, 1), (halfTime, LOWEST_ALPHA, Ease.InOutSine), (endTime, 1, Ease.InOutSine)));
        }
        scenery.AllNight().Hides(sunlight);
    }

    /// <summary>Adds the bottom of the ship, from which the anchor and the rope of the diving bell hang down.</summary>
    public static void AddShipAbove(this Backdrop scenery, float x, float bellX)
    {
        const float ANCHOR_X = 992;
        const float CHAIN_Y = 96; // so high that people swim below the anchor
        const float CHAIN_LENGTH = 100;

        scenery.Put(AnchorChain, ANCHOR_X, CHAIN_Y);
        scenery.Put(BellRope, bellX, 60).Scaled(1, 1.6f);
        Piece ship = scenery.AddGroup("Ship", x, 0).IgnoredByLamps().Layers(ShipHull);
        ship.Tapped().Sounds(Sounds.Door.Knock).Puffs(Puff.Bubbles, 0, 190);
        ship.GameObject.Animate(new AnimationClip("Rocking") { Loops = true }
            .Angle("", (0, -0.5f), (4, 0.5f, Ease.InOutSine), (8, -0.5f, Ease.InOutSine)));
        scenery.AddGroup("Anchor", ANCHOR_X, CHAIN_Y + CHAIN_LENGTH + 10).Layers(Pictures.SeaBed.Anchor)
            .Pressed().Swings().Sounds(Sounds.Tap.Metal);
    }

    /// <summary>Adds fish that swim about between the wreck and the right end, and dart away from a finger.</summary>
    public static void AddShoal(this Backdrop scenery)
    {
        // Pace: the seconds in which a fish swims a unit (100 pixels).
        (Picture Look, float X, float Y, float Pace)[] fish =
        [
            (FishRosefish, 2560, 200, 1.1f), (FishSardine, 2700, 120, 0.8f), (FishAngelfish, 3240, 300, 1.3f),
            (FishTang, 3050, 160, 1), (FishGoldfish, 3480, 200, 1.2f), (FishClownfish, 4100, 160, 1),
        ];
        foreach ((Picture look, float x, float y, float pace) in fish)
        {
            Piece swimmer = scenery.AddGroup(look.Value.Name, x, y);
            swimmer.Put(look).Scaled(0.85f);
            swimmer.Swims(scenery, x, pace, turns: true);
        }
        scenery.AddJellyfish(3080, Pictures.Pool.JellyPink1, Pictures.Pool.JellyPink2);
        scenery.AddJellyfish(3800, Pictures.Pool.JellyBlue1, Pictures.Pool.JellyBlue2);
    }

    private static void AddJellyfish(this Backdrop scenery, float x, params Picture[] frames)
    {
        Piece jelly = scenery.AddGroup("Jellyfish", x, 190).Glowing(amount: 0.6f);
        Piece look = jelly.Put(frames[0]);
        scenery.Always().Animates(look, secondsEach: 0.45f, frames);
        jelly.Swims(scenery, x, pace: 2.6f);
    }

    /// <summary>Makes an animal swim to and fro around <paramref name="x"/>, and dart away from a finger.</summary>
    /// <param name="pace">Seconds for each unit (100 pixels) that the animal swims.</param>
    /// <param name="turns">Whether the animal turns to where it swims.</param>
    private static void Swims(this Piece swimmer, Backdrop scenery, float x, float pace, bool turns = false)
    {
        const float ROAMING_DISTANCE = 420;
        const float WRECK_RIGHT = 2480;

        // The animal stays between the wreck and the right end of the place.
        float left = MathF.Max(x - ROAMING_DISTANCE, WRECK_RIGHT);
        float right = MathF.Min(x + ROAMING_DISTANCE, scenery.Location.Width - 60);

        Moment touched = swimmer.Pulled().Sounds(Sounds.Aquarium.FishDartsAway).Puffs(Puff.Bubbles);
        touched.Startles(swimmer.AddTours(scenery, x: (left, right), y: (90, 350), pace, turns));
    }
}
