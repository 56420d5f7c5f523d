using Content.Pirates;
using Content.Puzzles;
using Content.Toys;

namespace Content;

/// <summary>The right end of the cellar, where things are locked away: behind a code, behind digits, and in a chest with puzzles.</summary>
internal static class CellarPuzzles
{
    public static void AddCellarPuzzles(this Stage room)
    {
        room.AddCodeNote(3560, 152); // shows the code of the lock beside it
        room.AddCodeLock(3710, 606, ledge =>
        {
            ledge.AddClothing(Clothes.Crown, -38);
            ledge.AddToy(Treasures.GemStone, 42);
        });
        room.AddDigitDoor(4100, 606, signX: 3920, signY: 24, cushion =>
            cushion.AddToy(CuddlyToys.TeddyBear, 0));
        room.AddChestPuzzle(4440, 606);
    }
}
