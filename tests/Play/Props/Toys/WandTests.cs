using Content;
using Content.Toys;

namespace Play;

public class WandTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddWand(300, 740);
        room.AddWandPictures(400, 200);
    }

    [Fact]
    public void It_gives_a_picture_the_colour_that_it_has_just_now()
    {
        Tap(Toy("Wand"));
        Tap(Toy("Wand"));
        Carry(Toy("Wand"), Part<Socket>("Whale/Within reach").Transform.PositionXY - new Vector2(0, 0.8f));
        Restart();

        Assert.True(Part<SpriteRenderer>("wand-star").GetUnlitColor().Compare(Palette.Rainbow[2]));
        Assert.True(Part<SpriteRenderer>("Whale/whale").GetUnlitColor().Compare(Palette.Rainbow[2]));
        Assert.Equal(Color.White, Part<SpriteRenderer>("Butterfly/butterfly").GetUnlitColor());
    }
}
