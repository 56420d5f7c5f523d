using Content.Water;
using static Content.Pictures.Harbour;
using static Content.Pictures.SeaBed;

namespace Content;

/// <summary>The water with its light, what swims in it, and the ship that lies above.</summary>
internal static class SeaBedScenery
{
    private const float RAYS_APART = 330;

    private static readonly Puff _rising = new("Rising bubbles", new(Bubbles1, Bubbles2, Bubbles3)
    {
        Count = 1,
        Size = 0.7f,
        Speed = 1.1f,
        Seconds = 5,
        Fan = 6,
    });

    public static void AddOpenWater(this Backdrop scenery)
    {
        float width = scenery.Location.Width;
        scenery.Along(Pictures.SeaBed.Water).Strip(Pictures.SeaBed.Surface, 0, width);
        Piece sunlight = scenery.Thing("Sunlight").BeyondLamps();
        Picture[] rays = [LightRay1, LightRay2, LightRay3];
        for (int i = 0; i * RAYS_APART + 180 < width; i++)
        {
            float there = 4 + i % 3;
            float back = 2 * there;
            sunlight.Put(rays[i % rays.Length], 180 + i * RAYS_APART + i * 67 % 90, 20).GameObject.Animate(
                new AnimationClip("Swaying") { Loops = true }
                    .Angle("", (0, -4), (there, 4, Ease.InOutSine), (back, -4, Ease.InOutSine))
                    .Alpha("", (0, 1), (there, 0.35f, Ease.InOutSine), (back, 1, Ease.InOutSine)));
        }
        scenery.AllNight().Hides(sunlight);
        scenery.Along(Floor);

        foreach (float x in new float[] { 420, 1080, 2460, 3290, 4180 })
            scenery.Thing("Bubbles", x, Board.FLOOR_LINE + 20).Always().Streams(_rising, perSecond: 0.16f);
    }

    /// <summary>Its anchor hangs down, and so does the rope of the diving bell.</summary>
    public static void AddShipAbove(this Backdrop scenery, float x, float bell)
    {
        // Above all who swim below it.
        const float ANCHOR = 992;
        const float CHAIN = 96;
        const float LINK = 100;

        scenery.Put(AnchorChain, ANCHOR, CHAIN);
        scenery.Put(BellRope, bell, 60).Scaled(1, 1.6f);
        Piece ship = scenery.Thing("Ship", x, 0).BeyondLamps().Layers(ShipHull);
        ship.Tapped().Sounds(Sounds.Door.Knock).Puffs(Puff.Bubbles, 0, 190);
        ship.GameObject.Animate(new AnimationClip("Rocking") { Loops = true }
            .Angle("", (0, -0.5f), (4, 0.5f, Ease.InOutSine), (8, -0.5f, Ease.InOutSine)));
        scenery.Thing("Anchor", ANCHOR, CHAIN + LINK + 10).Layers(Pictures.SeaBed.Anchor).Pressed().Swings().Sounds(Sounds.Tap.Metal);
    }

    /// <summary>They swim about between the wreck and the far end, and dart away from a finger.</summary>
    public static void AddShoal(this Backdrop scenery)
    {
        (Picture Look, float X, float Y, float Pace)[] fish =
        [
            (FishRosefish, 2560, 200, 1.1f), (FishSardine, 2700, 120, 0.8f), (FishAngelfish, 3240, 300, 1.3f),
            (FishTang, 3050, 160, 1), (FishGoldfish, 3480, 200, 1.2f), (FishClownfish, 4100, 160, 1),
        ];
        foreach ((Picture look, float x, float y, float pace) in fish)
        {
            Piece swimmer = scenery.Thing(look.Value.Name, x, y);
            swimmer.Put(look).Scaled(0.85f);
            swimmer.Swims(scenery, x, pace, turns: true);
        }
        scenery.AddJellyfish(3080, Pictures.Pool.JellyPink1, Pictures.Pool.JellyPink2);
        scenery.AddJellyfish(3800, Pictures.Pool.JellyBlue1, Pictures.Pool.JellyBlue2);
    }

    private static void AddJellyfish(this Backdrop scenery, float x, params Picture[] frames)
    {
        Piece jelly = scenery.Thing("Jellyfish", x, 190).Glowing(0.6f);
        Piece look = jelly.Put(frames[0]);
        scenery.Always().Flickers(look, 0.45f, frames);
        jelly.Swims(scenery, x, pace: 2.6f);
    }

    private static void Swims(this Piece swimmer, Backdrop scenery, float x, float pace, bool turns = false)
    {
        const float ROAMS = 420;
        const float WRECK_ENDS = 2480;
        const float HIGHEST = 90;
        const float LOWEST = 350;

        (float, float) stretch = (MathF.Max(x - ROAMS, WRECK_ENDS), MathF.Min(x + ROAMS, scenery.Location.Width - 60));
        swimmer.Pulled().Sounds(Sounds.Aquarium.Dart).Puffs(Puff.Bubbles)
            .Startles(swimmer.AddTours(scenery, stretch, (HIGHEST, LOWEST), pace, turns));
    }
}
