using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>Fruits on a vine, which ripen into lamps when it gets dark, and the fireflies that come then.</summary>
internal static class FairyGardenLights
{
    private const float RIPE = 1.2f, RIPENS_IN = 0.8f; // times its size; seconds

    private static readonly (Picture Off, Picture On)
        _strawberry = (LampStrawberryOff, LampStrawberryOn), _pear = (LampPearOff, LampPearOn),
        _berry = (LampBerryOff, LampBerryOn), _orange = (LampOrangeOff, LampOrangeOn);

    public static void AddFruitLamps(this Stage room)
    {
        AddVine(room, 1480, _strawberry, _orange, _berry);
        AddVine(room, 2390, _pear, _strawberry, _orange);
        AddVine(room, 2894, _berry, _pear, _strawberry);
        AddVine(room, 3398, _orange, _berry, _pear);
    }

    public static void AddFireflies(this Backdrop scenery)
    {
        const float ROUND = 9, WIDE = 0.9f, HIGH = 0.4f; // seconds; units

        Piece swarm = scenery.Thing("Fireflies");
        scenery.AllNight().Shows(swarm);
        (float X, float Y)[] places =
            [(630, 250), (870, 230), (1310, 190), (1720, 200), (2110, 300), (2290, 330), (2640, 250), (3190, 310), (3540, 240), (4230, 220)];
        foreach ((int index, (float x, float y)) in places.Index())
        {
            Piece firefly = swarm.Thing("Firefly", x, y).Glowing(), look = firefly.Put(Firefly1);
            firefly.Always().Flickers(look, 0.3f, Firefly1, Firefly2);
            firefly.Pressed().Spins(look).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles);
            Vector2 home = firefly.Transform.LocalXY;
            int way = index % 2 == 0 ? 1 : -1;
            float round = ROUND + index % 3;
            firefly.GameObject.Animate(new AnimationClip("Flying") { Loops = true }
                .X("", (0, home.X), (round / 4, home.X + way * WIDE), (round * 3 / 4, home.X - way * WIDE), (round, home.X))
                .Y("", (0, home.Y), (round / 8, home.Y + HIGH), (round * 3 / 8, home.Y - HIGH), (round * 5 / 8, home.Y + HIGH),
                    (round * 7 / 8, home.Y - HIGH), (round, home.Y)));
        }
    }

    private static void AddVine(Stage room, float x, params ReadOnlySpan<(Picture Off, Picture On)> fruits)
    {
        const float APART = 150, DROOP = 8;

        Piece vine = room.Thing("Lamp vine", x, -8).Layers(LampVine);
        Switch night = vine.AtNight();
        for (int i = 0; i < fruits.Length; i++)
        {
            Piece fruit = vine.Thing("Lamp", (i - 1) * APART, i == 1 ? 36 + DROOP : 36);
            Switch lit = fruit.Lamp(fruits[i].Off, fruits[i].On, 0, 48, glow: 0.3f).Runs(Motions.Grow(fruit, RIPE, RIPENS_IN));
            lit.TurnedOn.Sounds(Sounds.Play.XylophoneKeys[2 * i], volume: 0.4f);
            night.Works(lit);
        }
    }
}
