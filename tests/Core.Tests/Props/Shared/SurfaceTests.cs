using Framework.Custom;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Tests surfaces that do something to what lands on them: a trampoline, and a shelf to which balls stick.</summary>
public class SurfaceTests : SocketTest
{
    // Two toys, each one unit wide, fall onto the trampoline.
    [Theory]
    [InlineData(3, 2)]
    [InlineData(0.8f, 0)] // the trampoline is too narrow for the toys, so that they fall through
    public void A_trampoline_throws_what_fits_and_all_of_it_comes_to_rest_beside_it(float width, int thrown)
    {
        Phisics2DOnCollisionEnter mat = Build(() => AddShelf(5, 2, width).GameObject.AddComponent<Phisics2DOnCollisionEnter>());
        mat.physicActionType = Phisics2DOnCollisionEnter.PhysicActionType.AddVelocity;
        mat.forceValue = new Vector2(3, 8);
        Draggable[] toys = Build<Draggable[]>(() => [AddToy(4.8f, 4), AddToy(5.2f, 4)]);

        WaitSeconds(3);

        Assert.Equal(thrown, toys.Count(toy => toy.Transform.X > 6.5f)); // thrown to the right
        Assert.All(toys, toy => Assert.True(toy.kinematicWhenDown && toy.Transform.Y < 1.1f)); // at rest on the floor
    }

    [Fact]
    public void A_ball_sticks_to_the_shelf_until_it_is_pressed_also_after_a_load()
    {
        Build(() => AddShelf(5, 2).GameObject.AddComponent<KinematicOnCollider>());
        Build(() => AddToyForSockets(5, 4)).draggable.kinematicWhenDown = false; // the ball doesn't come to rest by itself
        WaitSeconds(1);
        LeaveAndComeBack();
        Draggable ball = Find<Draggable>();
        Assert.Equal(BodyType2D.Kinematic, ball.draggableRigidbody2D.BodyType); // the shelf holds the ball

        FingerDown(ball.Transform.PositionXY);

        Assert.False(ball.kinematicWhenDown);
        Assert.Empty(Find<KinematicOnCollider>().draggables); // what the shelf holds
    }
}
