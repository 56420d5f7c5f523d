using Content;
using Content.Art;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of spray cans, each of which brings out the parts of its own picture over which it is carried: on a wall of bricks, or on a
/// sheet from a paper roll.
/// </summary>
public class SprayCanTests() : PropTest(FurnishRoom)
{
    private static Texture2D Paper => Part<SpriteRenderer>("Paper roll/Sheet").Sprite!.Texture;

    private static Texture2D Bricks => Part<GraffitiWall>("Paint").GetTexture2D();

    private static Vector2 Sheet => Part<PaintableArea>("Sheet").Transform.PositionXY;

    private static void FurnishRoom(Stage room)
    {
        room.AddPaperRoll(300, 220);
        room.AddFurniture("Table", 300, 660).AddShelf(-200, 200, -100).AddPaperCans(-120, 80);
        room.AddGraffitiWall(1000, 640);
    }

    [Fact]
    public void A_quick_can_brings_out_its_picture_without_gaps()
    {
        Vector2 corner = Part<GraffitiWall>("Paint").Transform.PositionXY;
        Finger can = Hold(Toy("graffitispray-wall-dinosaur"), corner + new Vector2(0.2f, 0.5f));
        can.MoveTo(can.WorldPoint + new Vector2(2.7f, 0), frames: 2).Up();

        const int SPRAYED_ROW = 74; // pixels from the lower edge
        Texture2D picture = Pictures.Studio.GraffitiDinosaur.Value.Texture;
        for (int x = 40; x < 300; x += 10)
        {
            Color shown = Bricks.GetPixel(x, SPRAYED_ROW);
            Color wanted = picture.GetPixel(x, SPRAYED_ROW);
            Assert.True(Vector4.Distance(shown.ToVector(), wanted.ToVector()) < 0.3f, $"At {x}, {shown} shows, not {wanted}.");
        }

        Vector2 onPicture = corner + new Vector2(1, 0.5f);
        FingerDown(onPicture).MoveTo(onPicture + new Vector2(0.05f, 0), frames: 8).Up(); // a bare finger wipes the paint off
        Assert.True(Bricks.GetPixel(120, SPRAYED_ROW).A < 0.1f);
    }

    [Fact]
    public void Two_cans_at_once_paint_without_gaps()
    {
        Finger one = Hold(Toy("graffitispray-paper-unicorn"), Sheet + new Vector2(-1.6f, 0.4f));
        Finger other = Hold(Toy("graffitispray-paper-dragon"), Sheet + new Vector2(-1.6f, -0.4f));
        for (int frame = 0; frame < 4; frame++)
        {
            one.MoveTo(one.WorldPoint + new Vector2(0.8f, 0));
            other.MoveTo(other.WorldPoint + new Vector2(0.8f, 0));
        }
        const int UPPER_ROW = 113; // pixels from the lower edge
        const int LOWER_ROW = 33;
        for (int x = 88; x < 240; x += 11)
            Assert.True(Paper.GetPixel(x, UPPER_ROW).A > 0 && Paper.GetPixel(x, LOWER_ROW).A > 0, $"There is a gap at {x}.");
    }

    [Fact]
    public void A_picture_that_is_half_sprayed_is_finished_by_itself_and_stays()
    {
        Spray("graffitispray-paper-dragon", sweeps: 3);
        ByteColor[] dragon = Paper.GetPixels();
        Assert.Equal(1, Part<PaintableArea>("Sheet").FinishedTextureIndex);
        int litPictures = Part<FlatLightReceiver>("Sheet").renderers.Length;

        LeaveAndComeBack();
        Assert.Equal(dragon, Paper.GetPixels());
        Restart();
        Assert.Equal(dragon, Paper.GetPixels());
        Assert.Equal(litPictures, Part<FlatLightReceiver>("Sheet").renderers.Length);

        Spray("graffitispray-paper-eraser", sweeps: 3);
        Assert.All(Paper.GetPixels(), pixel => Assert.Equal(0, pixel.A));
        Spray("graffitispray-paper-parrot", sweeps: 1);
        Assert.Contains(Paper.GetPixels(), pixel => pixel.A > 0);
        Tap("paper-roll-button");
        Assert.All(Paper.GetPixels(), pixel => Assert.Equal(0, pixel.A));
    }

    /// <summary>Carries a can across the sheet and back, a little lower each time, and puts it down.</summary>
    private void Spray(string can, int sweeps)
    {
        Finger finger = Hold(Toy(can), Sheet + new Vector2(-1.6f, 0.5f));
        for (int sweep = 0; sweep < sweeps; sweep++)
        {
            finger.MoveTo(finger.WorldPoint + new Vector2(sweep % 2 == 0 ? 3.2f : -3.2f, 0), frames: 4);
            finger.MoveTo(finger.WorldPoint - new Vector2(0, 0.45f), frames: 2);
        }
        finger.MoveTo(finger.WorldPoint - new Vector2(0, 3), frames: 3).Up();
        WaitSeconds(1);
    }
}
