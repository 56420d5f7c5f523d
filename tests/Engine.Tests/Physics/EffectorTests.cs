/*
 * Checks effectors by the speed or the resting place that they give to bodies. Each test puts an
 * effector on a box through one helper, lets time pass and compares the result with a value worked
 * out from gravity, sizes and speeds.
 */
namespace Engine.Tests;

/// <summary>Tests colliders that act on what touches them: winds, platforms and belts.</summary>
public class EffectorTests : PhysicsTest
{
    [Fact]
    public void A_wind_pushes_only_the_dynamic_bodies_of_its_layers()
    {
        AreaEffector2D wind = Add<AreaEffector2D>(Box("wind", 0, 0, 50, 50, trigger: true));
        wind.Transform.EulerAngles = new Vector3(0, 0, 60);
        wind.ForceAngle = 30;
        wind.ForceMagnitude = 11.81f; // 2 more than gravity, and straight up: 60 + 30 degrees
        wind.ColliderMask = LayerMask.Of(LayerTable.DEFAULT);

        Rigidbody2D leaf = Ball(0, 0);
        Rigidbody2D stone = Ball(2, 0);
        Rigidbody2D post = Ball(4, 0);
        stone.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        post.BodyType = BodyType2D.Kinematic;
        Tick(30);

        AssertNear(new Vector2(0, 2), leaf.Velocity, 0.25f);
        // Thirty frames are one second, so a body that only falls has a velocity equal to gravity.
        AssertNear(Physics2D.Gravity, stone.Velocity);
        Assert.Equal(new Vector2(4, 0), At(post));
    }

    [Fact]
    public void A_thing_jumps_up_through_a_platform_and_lands_on_it()
    {
        Add<PlatformEffector2D>(Box("shelf", 0, 2, 4, 0.5f));
        Rigidbody2D ball = Ball(0, 0);
        Listen(ball);
        // A speed of 8 carries the ball up about 3.26 units, clear of the shelf.
        ball.Velocity = new Vector2(0, 8);
        WaitSeconds(3);

        Assert.Equal(2.5f, At(ball).Y, 0.02f); // the shelf's top is at 2.25, and the ball's radius is 0.25
        // The way up through the shelf must stay silent, so the landing is the only line.
        Assert.Equal(["ball touched shelf"], Heard);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.1f, false)]
    public void A_belt_carries_things_at_its_speed_by_friction_or_by_force(float forceScale, bool friction)
    {
        SurfaceEffector2D belt = Add<SurfaceEffector2D>(Box("belt", 0, 0, 40, 1));
        // In each case only one of force and friction is at work. The parcel travels less than 4
        // units, so it stays on the belt.
        belt.Speed = 2;
        belt.ForceScale = forceScale;
        belt.UseFriction = friction;

        Rigidbody2D parcel = WithBody(Box("parcel", 0, 1.1f));
        WaitSeconds(2);

        AssertNear(new Vector2(2, 0), parcel.Velocity, 0.02f);
    }

    /// <summary>Makes a collider act on what touches it.</summary>
    private static T Add<T>(Collider2D collider) where T : Effector2D, new()
    {
        collider.UsedByEffector = true;
        return collider.GameObject.AddComponent<T>();
    }
}
