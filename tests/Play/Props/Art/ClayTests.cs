using Content;
using Content.Art;

namespace Play;

public class ClayTests() : PropTest(FurnishRoom)
{
    private static readonly Color _coral = Color.Hex(0xf2705f);
    private static readonly Color _green = Color.Hex(0x00d26a);

    private static Color CatColor => PictureOf("clay-cat").GetComponentBelow<SpriteRenderer>()!.GetUnlitColor();

    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Pictures.Studio.ClayCat, Stuff.Stone, 500, 700).OfClay();
        room.AddToy(ArtSupplies.CoralBrush, 300, 700);
        room.AddToy(ArtSupplies.Crayon, 700, 700);
    }

    [Fact]
    public void It_has_the_colour_of_what_touched_it_last_also_after_a_restart()
    {
        Paint("brush-coral");
        Assert.True(CatColor.Compare(_coral));

        Paint("crayon");
        Restart();
        Assert.True(CatColor.Compare(_green));
    }

    private void Paint(string tool)
    {
        Vector2 home = Toy(tool).Transform.PositionXY;
        Hold(Toy(tool), Toy("clay-cat").Transform.PositionXY + new Vector2(0, 0.2f)).Rest(frames: 15).MoveTo(home).Rest(frames: 8).Up();
        WaitSeconds(0.5f);
    }
}
