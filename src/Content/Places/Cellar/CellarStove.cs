using Content.Household;

namespace Content;

/// <summary>The stove that eats rubbish, and the trays beside it.</summary>
internal static class CellarStove
{
    public static void AddCellarStove(this Stage room)
    {
        room.AddIronStove(3220, 606, leverX: 120, leverY: -330);
        room.AddTrayRack(3400, 690, Color.Hex(0xf27a68), Color.Hex(0xffbe46), Color.Hex(0x35aa9e));
        room.Toy(Icons.Wood, Stuff.Wood, 3130, 730, high: 44);
        room.Toy(Icons.Newspaper, Stuff.Paper, 3250, 730, high: 44);
    }
}
