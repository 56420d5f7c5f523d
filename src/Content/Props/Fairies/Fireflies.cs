using static Content.Pictures.FairyGarden;

namespace Content.Fairies;

/// <summary>Fireflies, which come when it gets dark. Each goes round and round its place.</summary>
public static class Fireflies
{
    public static void AddFireflies(this Backdrop scenery, params (float X, float Y)[] places)
    {
        const float ROUND = 9; // seconds
        const float WIDE = 0.9f; // units
        const float HIGH = 0.4f; // units

        Piece swarm = scenery.Thing("Fireflies");
        scenery.AllNight().Shows(swarm);
        foreach ((int index, (float x, float y)) in places.Index())
        {
            Piece firefly = swarm.Thing("Firefly", x, y).Glowing();
            Piece look = firefly.Put(Firefly1);
            firefly.Always().Flickers(look, 0.3f, Firefly1, Firefly2);
            firefly.Pulled().Spins(look).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles);
            Vector2 home = firefly.Transform.LocalXY;
            int way = index % 2 == 0 ? 1 : -1;
            float round = ROUND + index % 3;
            firefly.GameObject.Animate(new AnimationClip("Flying") { Loops = true }
                .X("", (0, home.X), (round / 4, home.X + way * WIDE), (round * 3 / 4, home.X - way * WIDE), (round, home.X))
                .Y("", (0, home.Y), (round / 8, home.Y + HIGH), (round * 3 / 8, home.Y - HIGH), (round * 5 / 8, home.Y + HIGH),
                    (round * 7 / 8, home.Y - HIGH), (round, home.Y)));
        }
    }
}
