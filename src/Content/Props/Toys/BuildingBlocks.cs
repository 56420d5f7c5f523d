using static Content.Pictures.LivingRoom;

namespace Content.Toys;

/// <summary>Building blocks: they pile up into a tower, and each has a note of its own.</summary>
public static class BuildingBlocks
{
    private static readonly Asset<KeyTag> _blocks = Tags.DefineKind("Building block");

    public static void AddBlocks(this Stage room, float x, float y)
    {
        Picture[] blocks = [BlockBlue, BlockRed, BlockYellow, BlockGreen];
        room.Pile(2, NewBlock, x, y);
        room.Take(NewBlock(2), x + 66, y - 14);
        room.Take(NewBlock(3), x - 70, y + 6);

        Toy NewBlock(int index) =>
            Toy.Loose(blocks[index], Stuff.Wood).Says(Sounds.Play.XylophoneKeys[index]).Piles(_blocks, step: 50);
    }
}
