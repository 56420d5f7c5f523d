using static Content.Pictures.LivingRoom;

namespace Content.Toys;

/// <summary>Four building blocks, which children can pile up. Each plays its own note at a tap.</summary>
public static class BuildingBlocks
{
    private const float BLOCK_HEIGHT = 50; // pixels

    private static readonly Asset<KeyTag> _blocks = Tags.DefineKind("Building block");

    /// <summary>Adds a pile of two blocks, and one block on each side of it.</summary>
    public static void AddBlocks(this Stage room, float x, float y)
    {
        Picture[] looks = [BlockBlue, BlockRed, BlockYellow, BlockGreen];
        room.AddPile(count: 2, NewBlock, x, y);
        room.AddToy(NewBlock(2), x + 66, y - 14);
        room.AddToy(NewBlock(3), x - 70, y + 6);

        Toy NewBlock(int index) =>
            Toy.FromPicture(looks[index], Stuff.Wood).SoundsWhenTapped(Sounds.ToyMusic.XylophoneKeys[index]).Piles(_blocks, BLOCK_HEIGHT);
    }
}
