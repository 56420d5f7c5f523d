using Content;
using Content.Art;
using Framework.Custom;

namespace Play;

public class PaintWallTests() : PropTest(FurnishRoom)
{
    private const int BLUE = 0x6cc5ee;

    private static Color WallColor =>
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
        Color before = WallColor;
        Vector2 middle = Part<WallPainting>("paint-wall").Transform.PositionXY + new Vector2(0, 1.5f);
        Finger finger = Hold(Toy("Wall brush"), middle);
        Brush(finger, frames: 30); // one second
        AssertColor(Color.Lerp(before, Color.Hex(BLUE), 0.5f), WallColor);
        Brush(finger, frames: 32);
        AssertColor(Color.Hex(BLUE), WallColor);

        finger.Up();
        Restart();
        AssertColor(Color.Hex(BLUE), WallColor);
    }

    [Fact]
    public void Whatever_its_colour_was_the_wall_turns_white_slowly()
    {
        Color before = WallColor;
        Draggable whiteBrush = All<Draggable>().Last(toy => toy.Name == "Wall brush");
        Vector2 middle = Part<WallPainting>("paint-wall").Transform.PositionXY + new Vector2(0, 1.5f);
        Brush(Hold(whiteBrush, middle), frames: 3);
        Assert.InRange(WallColor.B, before.B + 0.01f, before.B + 0.1f);
    }

    /// <summary>Moves a brush to and fro.</summary>
    private static void Brush(Finger finger, int frames)
    {
        Vector2 left = finger.WorldPoint;
        Vector2 right = left + new Vector2(0.2f, 0);
        for (int frame = 0; frame < frames; frame++) finger.MoveTo(frame % 2 == 0 ? left : right);
    }

    private static void AssertColor(Color expected, Color actual) =>
        Assert.True(Vector4.Distance(expected.ToVector(), actual.ToVector()) < 0.05f, $"It is {actual}, not {expected}.");
}
