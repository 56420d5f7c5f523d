using Content;
using Content.Art;
using Framework.Custom;

namespace Play;

public class PaintWallTests() : PropTest(FurnishRoom)
{
    private const int BLUE = 0x6cc5ee;

    private static Color Paint =>
        Part<FlatLightReceiver>("paint-wall").GetOriginalColor(Part<SpriteRenderer>("paint-wall"));

    private static void FurnishRoom(Stage room)
    {
        room.AddPaintWall(683, 602);
        room.AddPaintBucket(BLUE, 300, 690);
        room.AddPaintBucket(0xffffff, 1100, 690);
    }

    [Fact]
    public void Brushed_for_two_seconds_the_wall_has_the_brush_s_colour_for_good()
    {
        Color before = Paint;
        Vector2 middle = Part<WallPainting>("paint-wall").Transform.PositionXY + new Vector2(0, 1.5f);
        Finger finger = Hold(Toy("Wall brush"), middle);
        Brush(finger, frames: 30);
        AssertColor(Color.Lerp(before, Color.Hex(BLUE), 0.5f), Paint);
        Brush(finger, frames: 32);
        AssertColor(Color.Hex(BLUE), Paint);

        finger.Up();
        Restart();
        AssertColor(Color.Hex(BLUE), Paint);
    }

    [Fact]
    public void Whatever_its_colour_was_the_wall_turns_white_slowly()
    {
        Color before = Paint;
        Draggable white = All<Draggable>().Last(toy => toy.Name == "Wall brush");
        Brush(Hold(white, Part<WallPainting>("paint-wall").Transform.PositionXY + new Vector2(0, 1.5f)), frames: 3);
        Assert.InRange(Paint.B, before.B + 0.01f, before.B + 0.1f);
    }

    private static void Brush(Finger finger, int frames)
    {
        Vector2 at = finger.WorldPoint;
        for (int frame = 0; frame < frames; frame++) finger.MoveTo(at + new Vector2(frame % 2 * 0.2f, 0));
    }

    private static void AssertColor(Color expected, Color actual) =>
        Assert.True(Vector4.Distance(expected.ToVector(), actual.ToVector()) < 0.05f, $"It is {actual}, not {expected}.");
}
