using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>
/// The background at the bottom of the sea: the water with its rays of light, the fish and jellyfish in it, and the pirate ship at its
/// surface.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the place, where the surface of the sea is.</remarks>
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

    public static void AddUnderwaterView(this Backdrop scenery)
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
        const float LOWEST_ALPHA = 0.35f;

        Piece sunlight = scenery.AddGroup("Sunlight").IgnoredByLamps();
        Picture[] looks = [LightRay1, LightRay2, LightRay3];
        for (int i = 0; i * RAY_SPACING + FIRST_X < scenery.Location.Width; i++)
        {
            float unevenness = i * 67 % 90; // pixels, seemingly by chance, so that the rays don't look like a fence
            Piece ray = sunlight.Put(looks[i % looks.Length], FIRST_X + i * RAY_SPACING + unevenness, 20);

            float seconds = 4 + i % 3; // 4, 5 or 6, in which the ray sways to the right and fades
            ray.GameObject.Animate(Swaying("Swaying", degrees: 4, seconds)
                .Alpha(AnimationClip.ITSELF, (0, 1), (seconds, LOWEST_ALPHA, Ease.InOutSine), (2 * seconds, 1, Ease.InOutSine)));
        }
        scenery.AtNightInScenery().Hides(sunlight);
    }

    /// <summary>Makes an animation that turns an object to and fro for ever.</summary>
    /// <param name="degrees">How far it turns to either side.</param>
    /// <param name="seconds">How long it takes from one side to the other.</param>
    private static AnimationClip Swaying(string name, float degrees, float seconds) => new AnimationClip(name) { Loops = true }
        .Angle(AnimationClip.ITSELF, (0, -degrees), (seconds, degrees, Ease.InOutSine), (2 * seconds, -degrees, Ease.InOutSine));

    /// <summary>Adds the bottom of the ship, from which the anchor and the rope of the diving bell hang down.</summary>
    /// <param name="x">The middle of the ship.</param>
    /// <param name="bellX">The middle of the diving bell.</param>
    public static void AddShipAbove(this Backdrop scenery, float x, float bellX)
    {
        const float ANCHOR_X = 992;
        const float CHAIN_Y = 96; // so high that people swim below the anchor
        const float CHAIN_LENGTH = 110; // down to the ring of the anchor, about which that swings

        scenery.Put(AnchorChain, ANCHOR_X, CHAIN_Y);
        scenery.Put(BellRope, bellX, 60).Scaled(1, 1.6f);
        Piece ship = scenery.AddGroup("Ship", x, 0).IgnoredByLamps().Layers(ShipHull);
        ship.Tapped().Sounds(Sounds.Door.Knock).Puffs(Puff.Bubbles, 0, 190);
        ship.GameObject.Animate(Swaying("Rocking", degrees: 0.5f, seconds: 4));
        scenery.AddGroup("Anchor", ANCHOR_X, CHAIN_Y + CHAIN_LENGTH).Layers(Pictures.SeaBed.Anchor)
            .Pressed().Swings().Sounds(Sounds.Tap.Metal);
    }

    /// <summary>Adds fish that swim about between the wreck and the right end, and dart away from a finger.</summary>
    public static void AddShoal(this Backdrop scenery)
    {
        // A unit is 100 pixels.
        (Picture Look, float X, float Y, float SecondsPerUnit)[] fish =
        [
            (FishRosefish, 2560, 200, 1.1f), (FishSardine, 2700, 120, 0.8f), (FishAngelfish, 3240, 300, 1.3f),
            (FishTang, 3050, 160, 1), (FishGoldfish, 3480, 200, 1.2f), (FishClownfish, 4100, 160, 1),
        ];
        foreach ((Picture look, float x, float y, float secondsPerUnit) in fish)
        {
            Piece swimmer = scenery.AddGroup(look.Value.Name, x, y);
            swimmer.Put(look).Scaled(0.85f);
            swimmer.Swims(scenery, x, secondsPerUnit, turns: true);
        }
        scenery.AddJellyfish(3080, Pictures.Pool.JellyPink1, Pictures.Pool.JellyPink2);
        scenery.AddJellyfish(3800, Pictures.Pool.JellyBlue1, Pictures.Pool.JellyBlue2);
    }

    private static void AddJellyfish(this Backdrop scenery, float x, params Picture[] frames)
    {
        Piece jelly = scenery.AddGroup("Jellyfish", x, 190).Glowing(amount: 0.6f);
        Piece look = jelly.Put(frames[0]);
        scenery.Always().Animates(look, secondsEach: 0.45f, frames);
        jelly.Swims(scenery, x, secondsPerUnit: 2.6f);
    }

    /// <summary>Makes an animal swim to and fro around <paramref name="x"/>, and dart away from a finger.</summary>
    /// <param name="turns">Whether the animal turns to where it swims. A jellyfish looks the same from both sides.</param>
    private static void Swims(this Piece swimmer, Backdrop scenery, float x, float secondsPerUnit, bool turns = false)
    {
        const float ROAMING_DISTANCE = 420;
        const float WRECK_RIGHT = SeaBed.WRECK_X + 530;

        // The animal stays between the wreck and the right end of the place.
        float left = MathF.Max(x - ROAMING_DISTANCE, WRECK_RIGHT);
        float right = MathF.Min(x + ROAMING_DISTANCE, scenery.Location.Width - 60);

        Moment touched = swimmer.Pulled().Sounds(Sounds.Aquarium.FishDartsAway).Puffs(Puff.Bubbles);
        touched.Startles(swimmer.AddTours(scenery, x: (left, right), y: (90, 350), secondsPerUnit, turns));
    }
}
