using Framework.Custom;
using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Tests props that follow a finger, such as drawers and magnets, or that turn to where it taps.</summary>
public class HandlingTests : SocketTest
{
    // The finger goes to (6.5, 6).
    [Theory]
    [InlineData(ObjectDrag.ClmapTypes.Square, 6, 4)] // only sideways, and as far as maxPoint
    [InlineData(ObjectDrag.ClmapTypes.Circle, 5.6f, 4.8f)] // one unit from the anchor towards the finger
    [InlineData(ObjectDrag.ClmapTypes.NoClamp, 6.5f, 6)]
    public void A_drawer_follows_the_finger_as_far_as_it_may(ObjectDrag.ClmapTypes limit, float endX, float endY)
    {
        ObjectDrag drawer = BuildClickable<ObjectDrag>();
        drawer.click = drawer.GetComponent<Clickable>();
        drawer.ClampSetup = limit;

        // The settings for a square
        drawer.moveX = true;
        drawer.maxPoint = PointAt(6, 7);

        // The settings for a circle
        drawer.Anchor = PointAt(5, 4);
        drawer.RotationClampDistance = 1;

        Drag(new(5, 4), new(6.5f, 6));

        AssertNear(new Vector2(endX, endY), drawer.Transform.PositionXY, 0.02f);
    }

    [Fact]
    public void A_drawer_scrolls_the_room_once_it_is_held_still_at_the_edge_of_the_view()
    {
        ObjectDrag drawer = BuildClickable<ObjectDrag>();
        drawer.click = drawer.GetComponent<Clickable>();
        drawer.moveX = true;
        const float VIEW_EDGE_X = 13.4f;

        Finger finger = FingerDown(5, 4).MoveTo(VIEW_EDGE_X, 4, frames: 10).Rest(5);
        Assert.Equal(0, View.Min.X, 0.01f); // the finger hasn't been still for long enough
        finger.Rest(30);
        Assert.InRange(View.Min.X, 1, 5);
    }

    [Fact]
    public void A_magnet_stays_on_its_board()
    {
        Magnets magnet = BuildClickable<Magnets>();
        magnet.min = PointAt(4, 3);
        magnet.max = PointAt(6, 5);
        Drag(new(5, 4), new(1, 4.5f)); // beyond the left edge of the board
        AssertNear(new Vector2(4, 4.5f), magnet.Transform.PositionXY, 0.02f);
    }

    [Fact]
    public void A_pause_leaves_a_magnet_where_the_finger_has_it()
    {
        Magnets magnet = BuildClickable<Magnets>();
        magnet.min = PointAt(4, 3);
        magnet.max = PointAt(6, 5);
        FingerDown(5, 4).MoveTo(5.5f, 4.5f);
        Game.Pause();
        AssertNear(new Vector2(5.5f, 4.5f), magnet.Transform.PositionXY, 0.02f);
    }

    [Theory]
    [InlineData(2, 20)] // 10 units a second for each unit of distance
    [InlineData(3.5f, 0)] // the finger is too far ahead, and the body slips away
    public void A_pulled_body_hurries_after_a_finger_that_is_near_enough(float distance, float speed)
    {
        QV5SimpleDraggable pull = BuildClickable<QV5SimpleDraggable>();
        pull.clickable = pull.GetComponent<Clickable>()!;
        pull.draggableTransform = pull.Transform;
        Rigidbody2D body = PointAt(0, 0).GameObject.AddComponent<Rigidbody2D>();
        pull.draggableRigidbody = body;
        pull.colliderRigidbody = body;

        FingerDown(5, 4).MoveTo(5 + distance, 4);

        Assert.Equal(speed, body.Velocity.X, precision: 0);
    }

    [Fact]
    public void A_spotlight_turns_to_the_button_that_was_tapped()
    {
        const float TURN_SECONDS = 1.1f; // a little more than a turn takes
        const float UP_AND_TO_THE_RIGHT = 360 - 45; // degrees; 0 is up, and 90 is to the left
        Clickable[] buttons = Build<Clickable[]>(() => [AddClickable(3, 4), AddClickable(7, 4)]);
        LookClickRotation light = PointAt(5, 2).GameObject.AddComponent<LookClickRotation>();
        light.clickables = buttons;
        WaitSeconds(TURN_SECONDS);
        Assert.Equal(light.startAngle, light.Transform.Angle, precision: 0);

        Tap(7, 4);
        WaitSeconds(TURN_SECONDS);
        Assert.Equal(UP_AND_TO_THE_RIGHT, light.Transform.Angle, precision: 0);

        Tap(3, 4);
        Tap(7, 4); // so soon that the first button still takes no other tap
        WaitSeconds(TURN_SECONDS);
        Assert.Equal(UP_AND_TO_THE_RIGHT, light.Transform.Angle, precision: 0);
    }

    private static Transform PointAt(float x, float y) => AddObject("Point", x, y).Transform;

    /// <summary>Builds a square at (5, 4) that a finger can press, with the tested component.</summary>
    private T BuildClickable<T>() where T : Component => Build(() => AddClickable(5, 4)).GameObject.AddComponent<T>();
}
