using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>Fireflies, which are there only at night. Each flies round and round a place of its own.</summary>
public static class Fireflies
{
    private const float SHORTEST_ROUND = 9; // seconds

    // How far a firefly goes from its place, in units.
    private const float REACH_X = 0.9f;
    private const float REACH_Y = 0.4f;

    /// <summary>Adds a firefly at each of these places.</summary>
    public static void AddFireflies(this Backdrop scenery, params (float X, float Y)[] places)
    {
        Piece swarm = scenery.AddGroup("Fireflies");
        scenery.AtNightInScenery().Shows(swarm);
        foreach ((int index, (float x, float y)) in places.Index())
        {
            Piece firefly = swarm.AddGroup("Firefly", x, y).Glowing();
            Piece look = firefly.Put(Firefly1);
            firefly.Always().Animates(look, secondsEach: 0.3f, Firefly1, Firefly2);
            firefly.Pulled().Spins(look).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles);

            // Neighbours begin in opposite directions, and take 9, 10 or 11 seconds for a round.
            float firstReach = index % 2 == 0 ? REACH_X : -REACH_X;
            firefly.FliesRound(firstReach, seconds: SHORTEST_ROUND + index % 3);
        }
    }

    /// <summary>
    /// Lets a firefly fly a figure of eight that lies on its side: to one side and to the other, and meanwhile twice up and down.
    /// </summary>
    /// <param name="firstReach">How far it flies to the side at first, in units to the right.</param>
    private static void FliesRound(this Piece firefly, float firstReach, float seconds)
    {
        Vector2 home = firefly.Transform.LocalXY;
        float firstX = home.X + firstReach;
        float secondX = home.X - firstReach;
        float top = home.Y + REACH_Y;
        float bottom = home.Y - REACH_Y;
        float eighth = seconds / 8;
        firefly.GameObject.Animate(new AnimationClip("Flying") { Loops = true }
            .X(AnimationClip.ITSELF, (0, home.X), (2 * eighth, firstX), (6 * eighth, secondX), (seconds, home.X))
            .Y(AnimationClip.ITSELF,
                (0, home.Y), (eighth, top), (3 * eighth, bottom), (5 * eighth, top), (7 * eighth, bottom), (seconds, home.Y)));
    }
}
