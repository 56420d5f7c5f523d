/*
 * Ties bodies together with joints, runs the simulation until they settle, and compares their
 * places or angles with simple geometry. Several tests then change a joint or its partner in
 * mid-run, to check that the change takes hold without building the scene anew.
 */
namespace Engine.Tests;

/// <summary>Tests what ties bodies to each other or to a point: hinges, rods, strings and springs.</summary>
public class JointTests : PhysicsTest
{
    [Fact]
    public void A_chain_without_colliders_built_while_inactive_hangs_from_its_hook_and_follows_it()
    {
        // Everything below hangs under an inactive root, so the bodies and joints start together
        // when the root is switched on.
        var root = new GameObject("chain") { IsActiveSelf = false };
        Rigidbody2D hook = WithBody(Place("hook", 0, 0).Transform, BodyType2D.Kinematic);
        hook.Transform.SetParent(root.Transform);

        // Each link is 1 long, with its middle on its object.
        Rigidbody2D last = hook;
        for (int i = 0; i < 5; i++)
        {
            // The links lie in a level row at first, with middles at 0.5 to 4.5.
            GameObject link = Place("link", i + 0.5f, 0);
            link.Transform.SetParent(last.Transform);
            HingeJoint2D hinge = link.AddComponent<HingeJoint2D>();
            hinge.ConnectedBody = last;
            // This is the link's left end, which lies at x = i, where the link before it ends.
            hinge.Anchor = new Vector2(-0.5f, 0);
            // No body was added by hand; the hinge brought it along.
            last = link.GetRequiredComponent<Rigidbody2D>();
            // Drag makes the swinging die down in the time that the test waits.
            last.LinearDrag = 2;
            last.AngularDrag = 2;
        }

        root.IsActiveSelf = true;
        WaitSeconds(15);
        // Four whole links and half of the last make 4.5.
        AssertNear(new Vector2(0, -4.5f), At(last), 0.1f);

        hook.Velocity = Vector2.UnitX;
        Tick(60); // 2 units to the right
        hook.Velocity = Vector2.Zero;
        WaitSeconds(15);
        AssertNear(new Vector2(2, -4.5f), At(last), 0.1f);
    }

    [Fact]
    public void A_hinge_is_switched_and_reconnected_while_the_game_runs()
    {
        Rigidbody2D fish = Ball(0, 0);
        Rigidbody2D hook = WithBody(Place("hook", 3, 3).Transform, BodyType2D.Kinematic);
        HingeJoint2D hinge = fish.GameObject.AddComponent<HingeJoint2D>();
        WaitSeconds(1);
        AssertNear(Vector2.Zero, At(fish), 0.01f); // tied to the world, where it is

        // The anchor is set by hand, so it must not be worked out anew when the hook is connected.
        // One unit below the hook at (3, 3) is (3, 2).
        hinge.AutoConfigureConnectedAnchor = false;
        hinge.ConnectedAnchor = -Vector2.UnitY;
        hinge.ConnectedBody = hook;
        WaitSeconds(1);
        AssertNear(new Vector2(3, 2), At(fish), 0.01f);

        hinge.IsEnabled = false;
        WaitSeconds(1);
        // A free fall of one second is about 4.9 units, from 2 to about -2.9.
        Assert.True(At(fish).Y < 0);

        hinge.IsEnabled = true;
        WaitSeconds(1);
        AssertNear(new Vector2(3, 2), At(fish), 0.01f);

        // Without its hook the fish falls, and isn't tied to the world instead.
        Object.DestroyNow(hook.GameObject);
        WaitSeconds(1);
        Assert.True(At(fish).Y < -2);
    }

    [Fact]
    public void A_motor_turns_up_to_the_limit()
    {
        HingeJoint2D hinge = Box("gate", 0, 0).GameObject.AddComponent<HingeJoint2D>();
        hinge.UseMotor = true;
        hinge.MotorSpeed = 30; // degrees a second
        hinge.UseLimits = true;
        hinge.UpperAngle = 45;

        Tick(30);
        Assert.Equal(30, hinge.Transform.EulerAngles.Z, 1f);

        // Three seconds at this speed would make 90 degrees, so the limit must have stopped the
        // gate.
        Tick(60);
        Assert.Equal(45, hinge.Transform.EulerAngles.Z, 2.5f);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, -2)]
    public void A_rod_holds_up_what_a_string_lets_fall(bool isString, float restsAt)
    {
        Rigidbody2D ball = Ball(0, 2);
        // The ball starts straight above the origin. A rod keeps it balanced there, while a string
        // lets it drop until it hangs 2 below.
        ball.GameObject.AddComponent<DistanceJoint2D>().MaxDistanceOnly = isString; // the other end is at the origin
        WaitSeconds(3);
        AssertNear(new Vector2(0, restsAt), At(ball), 0.02f);
    }

    [Fact]
    public void A_target_draws_its_body_until_it_breaks()
    {
        Rigidbody2D ball = Ball(1, 1);
        TargetJoint2D spring = ball.GameObject.AddComponent<TargetJoint2D>();
        WaitSeconds(2);
        // The target started at the ball's own place, (1, 1), so this moves it to (4, 1).
        spring.Target += new Vector2(3, 0);
        WaitSeconds(2);
        AssertNear(new Vector2(4, 1), At(ball), 0.05f);

        // Holding the ball against gravity takes more than this, so the joint breaks.
        spring.BreakForce = 5;
        WaitSeconds(1);
        // A broken joint is destroyed and then compares equal to null.
        Assert.True(spring == null && At(ball).Y < -2);
    }
}
