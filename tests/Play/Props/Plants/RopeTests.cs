using Content;
using Framework.Custom;

namespace Play;

/// <summary>A rope with two loose ends. A finger can hold either of them, and the rope hangs down from there.</summary>
public class RopeTests() : PropTest(FurnishRoom)
{
    private const int JOINTS = 12;
    private const float JOINT_SPACING = 0.2f; // units

    // How far the ends of the hanging rope are from each other, in units. It swings and stretches, so this is only about its length.
    private const float LEAST_LENGTH = 1.8f;
    private const float MOST_LENGTH = 2.6f;

    private static void FurnishRoom(Stage room)
    {
        Piece upper = NewEnd(room, "Upper", 500, 200);
        Piece lower = NewEnd(room, "Lower", 700, 250);
        lower.Add<HingeJoint2D>(); // Hose asks for one at its second end
        Hose rope = room.AddGroup("Rope", 500, 200).Add<Hose>();
        rope.lineStartEnd = new() { lineStart = upper.GameObject, lineEnd = lower.GameObject };
        rope.ropeColor = Color.White;
        rope.segments = JOINTS;
        rope.distanceBetweenJoints = -JOINT_SPACING; // below 0, because each joint hangs below the one before
        rope.ropeWidth = 0.1f;
    }

    private static Piece NewEnd(Stage room, string name, float x, float y)
    {
        Piece end = room.AddGroup(name, x, y).Layers(Icons.Ring);
        end.TouchArea(0, 0, width: 90, height: 90).KeepsRoomFromSliding().Add<Rigidbody2D>();
        return end;
    }

    [Fact]
    public void Held_by_one_of_two_free_ends_it_hangs_from_there()
    {
        Transform upper = Part<Transform>("Upper");
        Transform lower = Part<Transform>("Lower");
        Finger finger = Press(Part<Clickable>("Upper"));
        Vector2 held = upper.PositionXY;
        WaitUntil(() => MathF.Abs(lower.X - held.X) < 0.1f && lower.Y < held.Y - LEAST_LENGTH); // the lower end hangs below the finger

        AssertNear(held, upper.PositionXY);
        Assert.InRange(Vector2.Distance(held, lower.PositionXY), LEAST_LENGTH, MOST_LENGTH);

        // Without the finger, the whole rope falls.
        finger.Up();
        WaitSeconds(0.5f);
        Assert.True(upper.Y < held.Y);
    }
}
