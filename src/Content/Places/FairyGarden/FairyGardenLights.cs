using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>Fruits on a vine, which ripen into lamps when it gets dark.</summary>
internal static class FairyGardenLights
{
    // Times its size; seconds.
    private const float RIPE = 1.2f;
    private const float RIPENS_IN = 0.8f;

    private static readonly (Picture Off, Picture On) _strawberry = (LampStrawberryOff, LampStrawberryOn);
    private static readonly (Picture Off, Picture On) _pear = (LampPearOff, LampPearOn);
    private static readonly (Picture Off, Picture On) _berry = (LampBerryOff, LampBerryOn);
    private static readonly (Picture Off, Picture On) _orange = (LampOrangeOff, LampOrangeOn);

    public static void AddFruitLamps(this Stage room)
    {
        AddVine(room, 1480, _strawberry, _orange, _berry);
        AddVine(room, 2390, _pear, _strawberry, _orange);
        AddVine(room, 2894, _berry, _pear, _strawberry);
        AddVine(room, 3398, _orange, _berry, _pear);
    }

    private static void AddVine(Stage room, float x, params ReadOnlySpan<(Picture Off, Picture On)> fruits)
    {
        const float APART = 150;
        const float DROOP = 8;

        Piece vine = room.Thing("Lamp vine", x, -8).Layers(LampVine);
        foreach (int side in new int[] { -1, 1 }) vine.Hook(side * APART / 2, 44);
        Switch night = vine.AtNight();
        for (int i = 0; i < fruits.Length; i++)
        {
            Piece fruit = vine.Thing("Lamp", (i - 1) * APART, i == 1 ? 36 + DROOP : 36);
            Switch lit = fruit.Lamp(fruits[i].Off, fruits[i].On, 0, 48, glow: 0.6f).Runs(Motions.Grow(fruit, RIPE, RIPENS_IN));
            lit.TurnedOn.Sounds(Sounds.Play.XylophoneKeys[2 * i], volume: 0.4f);
            night.Works(lit);
        }
    }
}
