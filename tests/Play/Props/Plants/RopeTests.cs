using Content;
using Framework.Custom;

namespace Play;

public class RopeTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        Piece upper = NewEnd(room, "Upper", 500, 200);
        Piece lower = NewEnd(room, "Lower", 700, 250);
        lower.Add<HingeJoint2D>();
        Hose rope = room.AddGroup("Rope", 500, 200).Add<Hose>();
        rope.lineStartEnd = new() { lineStart = upper.GameObject, lineEnd = lower.GameObject };
        rope.ropeColor = Color.White;
        rope.segments = 12;
        rope.distanceBetweenJoints = -0.2f;
        rope.ropeWidth = 0.1f;
    }

    private static Piece NewEnd(Stage room, string name, float x, float y)
    {
        Piece end = room.AddGroup(name, x, y).Layers(Icons.Ring);
        end.TouchArea(0, 0, 90, 90).KeepsRoomFromSliding().Add<Rigidbody2D>();
        return end;
    }

    [Fact]
    public void Held_by_one_of_two_free_ends_it_hangs_from_there()
    {
        Transform upper = Part<Transform>("Upper");
        Transform lower = Part<Transform>("Lower");
        Finger finger = Press(Part<Clickable>("Upper"));
        Vector2 held = upper.PositionXY;
        WaitUntil(() => MathF.Abs(lower.X - held.X) < 0.1f && lower.Y < held.Y - 1.8f);

        AssertNear(held, upper.PositionXY);
        Assert.InRange(Vector2.Distance(held, lower.PositionXY), 1.8f, 2.6f);
        finger.Up();
        WaitSeconds(0.5f);
        Assert.True(upper.Y < held.Y);
    }
}
