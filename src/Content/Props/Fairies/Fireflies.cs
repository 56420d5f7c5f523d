using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>Fireflies, which come when it gets dark. Each flies round and round its own place.</summary>
public static class Fireflies
{
    private const float ROUND_SECONDS = 9;
    private const float ROUND_WIDTH = 0.9f; // units to either side
    private const float ROUND_HEIGHT = 0.4f; // units up and down

    public static void AddFireflies(this Backdrop scenery, params (float X, float Y)[] places)
    {
        Piece swarm = scenery.Thing("Fireflies");
        scenery.AllNight().Shows(swarm);
        foreach ((int index, (float x, float y)) in places.Index())
        {
            Piece firefly = swarm.Thing("Firefly", x, y).Glowing();
            Piece look = firefly.Put(Firefly1);
            firefly.Always().Flickers(look, 0.3f, Firefly1, Firefly2);
            firefly.Pulled().Spins(look).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles);

            // Neighbours fly in opposite directions, and at different speeds.
            float width = index % 2 == 0 ? ROUND_WIDTH : -ROUND_WIDTH;
            firefly.FliesRound(width, seconds: ROUND_SECONDS + index % 3);
        }
    }

    /// <summary>Lets a firefly fly a lying figure of eight: up and down twice, while it flies to one side and to the other.</summary>
    private static void FliesRound(this Piece firefly, float width, float seconds)
    {
        Vector2 home = firefly.Transform.LocalXY;
        float left = home.X - width;
        float right = home.X + width;
        float top = home.Y + ROUND_HEIGHT;
        float bottom = home.Y - ROUND_HEIGHT;
        firefly.GameObject.Animate(new AnimationClip("Flying") { Loops = true }
            .X("", (0, home.X), (seconds / 4, right), (seconds * 3 / 4, left), (seconds, home.X))
            .Y("", (0, home.Y), (seconds / 8, top), (seconds * 3 / 8, bottom), (seconds * 5 / 8, top), (seconds * 7 / 8, bottom),
                (seconds, home.Y)));
    }
}
