using Content;
using Content.Toys;

namespace Play;

/// <summary>
/// A magic wand. Each tap gives it the next colour of the rainbow. A white picture that its star comes near takes that colour.
/// </summary>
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
        Color thirdColour = Palette.Rainbow[2]; // the wand begins with the first

        Tap(Toy("Wand"));
        Tap(Toy("Wand"));
        var fromGripToStar = new Vector2(0, 0.8f);
        Carry(Toy("Wand"), Part<Socket>("Whale/Within reach").Transform.PositionXY - fromGripToStar);
        Restart(); // wand and picture keep their colour

        Assert.True(ColourOf("wand-star").Compare(thirdColour));
        Assert.True(ColourOf("Whale/whale").Compare(thirdColour));
        Assert.Equal(Color.White, ColourOf("Butterfly/butterfly")); // the wand wasn't near this picture
    }

    private static Color ColourOf(string picture) => Part<SpriteRenderer>(picture).GetUnlitColor();
}
