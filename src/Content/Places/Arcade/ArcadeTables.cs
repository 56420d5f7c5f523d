using Content.Games;

namespace Content;

/// <summary>The games that one plays at a table, and the basketball machine.</summary>
internal static class ArcadeTables
{
    public static void AddTables(this Stage room)
    {
        room.AddPoolTable(1590, 622);
        room.AddBasketballMachine(2310, 606);
        room.AddAirHockey(3070, 618); // behind the blaster of whoever sits beside it
    }
}
