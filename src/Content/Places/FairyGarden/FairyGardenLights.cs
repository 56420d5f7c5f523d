using static Content.Pictures.FairyGarden;

namespace Content;

/// <summary>Vines with fruits that grow and light up when night falls.</summary>
internal static class FairyGardenLights
{
    private const float LIT_SCALE = 1.2f;
    private const float GROWING_SECONDS = 0.8f;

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

    /// <summary>Adds a vine on which three lamps hang, with a free hook between each two of them.</summary>
    private static void AddVine(Stage room, float x, params ReadOnlySpan<(Picture Off, Picture On)> fruits)
    {
        const float FRUIT_SPACING = 150;
        const float OUTER_Y = 36;
        const float MIDDLE_Y = 44; // the vine sags in the middle

        Piece vine = room.AddGroup("Lamp vine", x, -8).Layers(LampVine);
        vine.AddHook(-FRUIT_SPACING / 2, MIDDLE_Y);
        vine.AddHook(FRUIT_SPACING / 2, MIDDLE_Y);
        Switch night = vine.AtNight();
        for (int i = 0; i < fruits.Length; i++)
        {
            float y = i == 1 ? MIDDLE_Y : OUTER_Y;
            Piece fruit = vine.AddGroup("Lamp", (i - 1) * FRUIT_SPACING, y);
            Switch lit = fruit.AddLamp(fruits[i].Off, fruits[i].On, lightX: 0, lightY: 48, lightSize: 0.6f)
                .Runs(Motions.Grow(fruit, LIT_SCALE, GROWING_SECONDS));
            lit.TurnedOn.Sounds(Sounds.ToyMusic.XylophoneKeys[2 * i], volume: 0.4f); // each lamp has a note of its own
            night.AlsoSwitches(lit);
        }
    }
}
