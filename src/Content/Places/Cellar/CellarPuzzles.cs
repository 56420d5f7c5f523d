using Content.Puzzles;

namespace Content;

/// <summary>The end that keeps secrets: the code lock, the cask with the digits, and the chest with its puzzles.</summary>
internal static class CellarPuzzles
{
    public static void AddCellarPuzzles(this Stage room)
    {
        room.AddCodeNote(3560, 152);
        room.AddCodeLock(3710, 606, ledge =>
        {
            ledge.Clothing(Clothes.Crown, -38);
            ledge.Toy(Icons.GemStone, Stuff.Glass, 42, high: 50).Says(Sounds.Magic.Sparkle).Tapped.Puffs(Puff.Sparkles, 0, -40);
        });
        room.AddDigitDoor(4100, 606, signX: 3920, signY: 24, cushion =>
            cushion.Toy(Icons.TeddyBear, Stuff.Plush, 0, high: 66).Doll());
        room.AddChestPuzzle(4440, 606);
    }
}
