using Content.Household;

namespace Content;

/// <summary>The iron stove that burns rubbish, and the trays beside it.</summary>
internal static class CellarStove
{
    public static void AddCellarStove(this Stage room)
    {
        room.AddIronStove(3220, 606, leverX: 120, leverY: -330);
        room.AddTrayRack(3400, 690, Color.Hex(0xf27a68), Color.Hex(0xffbe46), Color.Hex(0x35aa9e));
        room.AddKindling(3190, 734);
    }

    private static void AddKindling(this Stage room, float x, float y)
    {
        room.AddToy(Icons.Wood, Stuff.Wood, x, y - 8, height: 62);
        room.AddToy(Icons.Wood, Stuff.Wood, x + 52, y, height: 50);
        room.AddToy(Reading.Newspaper, x - 62, y + 10);
    }
}
