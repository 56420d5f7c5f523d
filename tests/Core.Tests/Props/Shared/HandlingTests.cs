using Framework.Custom;
using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Tests props that follow a finger, such as drawers and magnets, or that move things, such as a trampoline.</summary>
public class HandlingTests : SocketTest
{
    [Theory]
    [InlineData(ObjectDrag.ClmapTypes.Square, 6, 4)]
    [InlineData(ObjectDrag.ClmapTypes.Circle, 5.6f, 4.8f)]
    [InlineData(ObjectDrag.ClmapTypes.NoClamp, 6.5f, 6)]
    public void A_drawer_follows_the_finger_as_far_as_it_may(ObjectDrag.ClmapTypes limit, float endX, float endY)
    {
        ObjectDrag drawer = BuildClickable<ObjectDrag>();
        drawer.click = drawer.GetComponent<Clickable>();
        drawer.ClampSetup = limit;
        drawer.moveX = true;
        drawer.maxPoint = PointAt(6, 7);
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
        Assert.Equal(0, View.Min.X, 0.01f);
        finger.Rest(30);
        Assert.InRange(View.Min.X, 1, 5);
    }

    [Fact]
    public void A_magnet_stays_on_its_board()
    {
        Magnets magnet = BuildClickable<Magnets>();
        magnet.min = PointAt(4, 3);
        magnet.max = PointAt(6, 5);
        Drag(new(5, 4), new(1, 4.5f));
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
    [InlineData(2, 20)]
    [InlineData(3.5f, 0)] // the finger is too far ahead, and the body slips away
    public void A_pulled_body_hurries_after_a_finger_that_is_near_enough(float distance, float speed)
    {
        QV5SimpleDraggable pull = BuildClickable<QV5SimpleDraggable>();
        pull.clickable = pull.GetComponent<Clickable>()!;
        pull.draggableTransform = pull.Transform;
        pull.draggableRigidbody = pull.colliderRigidbody = PointAt(0, 0).GameObject.AddComponent<Rigidbody2D>();

        FingerDown(5, 4).MoveTo(5 + distance, 4);

        Assert.Equal(speed, pull.draggableRigidbody.Velocity.X, precision: 0);
    }

    [Fact]
    public void A_spotlight_turns_to_the_button_that_was_tapped()
    {
        Clickable[] buttons = Build<Clickable[]>(() => [AddClickable(3, 4), AddClickable(7, 4)]);
        LookClickRotation light = PointAt(5, 2).GameObject.AddComponent<LookClickRotation>();
        light.clickables = buttons;
        WaitSeconds(1.1f);
        Assert.Equal(light.startAngle, light.Transform.Angle, precision: 0);

        Tap(7, 4);
        WaitSeconds(1.1f);
        Assert.Equal(360 - 45, light.Transform.Angle, precision: 0); // up and to the right

        Tap(3, 4);
        Tap(7, 4); // so soon that the first button still takes no other tap
        WaitSeconds(1.1f);
        Assert.Equal(360 - 45, light.Transform.Angle, precision: 0);
    }

    [Theory]
    [InlineData(3, 2)]
    [InlineData(0.8f, 0)] // too narrow for toys that are 1 unit wide
    public void A_trampoline_throws_what_fits_and_all_of_it_comes_to_rest_beside_it(float width, int thrown)
    {
        Phisics2DOnCollisionEnter mat = Build(() => AddShelf(5, 2, width).GameObject.AddComponent<Phisics2DOnCollisionEnter>());
        mat.physicActionType = Phisics2DOnCollisionEnter.PhysicActionType.AddVelocity;
        mat.forceValue = new Vector2(3, 8);
        Draggable[] toys = Build<Draggable[]>(() => [AddToy(4.8f, 4), AddToy(5.2f, 4)]);

        WaitSeconds(3);

        Assert.Equal(thrown, toys.Count(toy => toy.Transform.X > 6.5f)); // the others fell through
        Assert.All(toys, toy => Assert.True(toy.kinematicWhenDown && toy.Transform.Y < 1.1f));
    }

    [Fact]
    public void A_ball_sticks_to_the_shelf_until_it_is_pressed_also_after_a_load()
    {
        Build(() => AddShelf(5, 2).GameObject.AddComponent<KinematicOnCollider>());
        Build(() => AddToyForSockets(5, 4)).draggable.kinematicWhenDown = false;
        WaitSeconds(1);
        LeaveAndComeBack();
        Draggable ball = Find<Draggable>();
        Assert.Equal(BodyType2D.Kinematic, ball.draggableRigidbody2D.BodyType);

        FingerDown(ball.Transform.PositionXY);

        Assert.False(ball.kinematicWhenDown);
        Assert.Empty(Find<KinematicOnCollider>().draggables);
    }

    private static Transform PointAt(float x, float y) => AddObject("Point", x, y).Transform;

    /// <summary>Builds a square at (5, 4) that a finger can press, with the tested component.</summary>
    private T BuildClickable<T>() where T : Component => Build(() => AddClickable(5, 4)).GameObject.AddComponent<T>();
}
