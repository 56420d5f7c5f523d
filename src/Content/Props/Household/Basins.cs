using Content.Water;
using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A basin with a tap, and a mug of toothbrushes.</summary>
public static class Basins
{
    public static void AddBasin(this Stage room, float x, float y)
    {
        Piece basin = room.Stand("Basin", x, y, shadow: 52).Layers(BasinBack);
        basin.AddTap(-40, -126, fall: 0.38f);
        basin.Put(BasinFront).Answers(Sounds.Tap.Glass);
        basin.AddToothMug(52, -128);
        basin.Shelf(-66, 24, -120);
    }

    private static void AddToothMug(this Piece basin, float x, float y)
    {
        Piece mug = basin.Thing("Tooth mug", x, y).Layers(ToothbrushMugBack);
        Holder brushes = mug.Container(0, -20, width: 64, reach: 80).For(3);
        Toy coral = brushes.Toy(ToothbrushCoral, Stuff.Plastic, -6).Mirrored();
        foreach (Toy brush in (Toy[])[coral, brushes.Toy(ToothbrushGreen, Stuff.Plastic, 6)])
            brush.Says(Sounds.House.Scrub).TiltsAt(SocketTagValues.CHARACTER_MOUTH, degrees: -80, Sounds.House.Scrub);
        mug.Put(ToothbrushMugFront).TouchArea(0, -10, 44, 44).Answers(Sounds.Tap.Glass);
    }
}
