namespace Engine.Tests;

/// <summary>Tests how bodies move, bounce and come to rest.</summary>
public class BodyTests : PhysicsTest
{
    private const float FAST = 110; // units a second: several times the size of the things here in each tick

    private const string PICKED_UP = "picked up";

    /// <summary>Changes to a table after which it no longer carries the ball that sleeps on it.</summary>
    private static readonly Dictionary<string, Action<BoxCollider2D, Rigidbody2D>> _changes = new()
    {
        ["moved"] = (table, _) => table.Transform.Position = new Vector3(-9, 0, 0),
        ["narrowed"] = (table, _) => table.Size = Vector2.One,
        ["switched off"] = (table, _) => table.IsEnabled = false,
        ["destroyed"] = (table, _) => Object.Destroy(table.GameObject),
        [PICKED_UP] = (table, _) => table.AttachedBody!.IsSimulated = false,
        ["ignored"] = (table, ball) => Physics2D.IgnoreCollision(table, ball.GetRequiredComponent<Collider2D>()),
        ["put on another layer"] = (table, _) => table.GameObject.Layer = LayerTable.OBJECT_WITH_SELF,
        ["made a trigger"] = (table, _) => table.IsTrigger = true,
        ["scaled to nothing"] = (table, _) => table.Transform.LocalScale = Vector3.Zero,
    };

    public static TheoryData<string> Changes => [.. _changes.Keys];

    [Theory]
    [InlineData(true, BodyType2D.Static)]
    [InlineData(false, BodyType2D.Static)]
    [InlineData(true, BodyType2D.Kinematic)]
    [InlineData(false, BodyType2D.Kinematic)]
    public void Small_fast_things_stay_inside_thin_walls(bool isRound, BodyType2D walls)
    {
        EdgeCollider2D rink = Place("rink", 0, 0).AddComponent<EdgeCollider2D>();
        rink.Points = [new(-3, -2), new(3, -2), new(3, 2), new(-3, 2), new(-3, -2)];
        WithBody(rink, walls);
        Rigidbody2D puck = isRound ? Ball(0, 0, 0.03f) : WithBody(Box("puck", 0, 0, 0.05f, 0.1f));
        puck.SharedMaterial = new PhysicsMaterial2D { Bounciness = 1, Friction = 0 };
        puck.FreezeRotation = true;

        for (int shot = 0; shot < 200; shot++)
        {
            puck.Velocity = new Vector2(MathF.Cos(shot), MathF.Sin(shot)) * FAST; // each shot goes another way
            Tick(2);
            Assert.True(MathF.Abs(At(puck).X) < 3 && MathF.Abs(At(puck).Y) < 2, $"Shot {shot} ended at {At(puck)}.");
        }
    }

    [Fact]
    public void A_continuous_body_does_not_pass_through_a_dynamic_one()
    {
        Rigidbody2D bullet = Ball(-5, 0, 0.03f);
        Rigidbody2D board = WithBody(Box("board", 0, 0, 0.05f, 4));
        bullet.CollisionDetection = CollisionDetection2D.Continuous;
        bullet.Velocity = new Vector2(FAST, 0);
        board.Mass = 100;

        Tick(5); // without the board, the bullet would be far to the right by now
        Assert.True(At(bullet).X < At(board).X);
    }

    [Fact]
    public void A_bouncy_ball_comes_back_up_and_reports_each_bounce()
    {
        Floor();
        Rigidbody2D ball = Ball(0, 2.25f);
        ball.GetRequiredComponent<Collider2D>().SharedMaterial = new PhysicsMaterial2D { Bounciness = 0.8f };
        Contact2D first = default;
        Listen(ball).OnTouched = contact => first = contact;
        Tick(34); // until the ball is at its highest after the first bounce

        // With 0.8 of its speed, the ball comes up to 0.8² of the 2 units from which it fell. Its radius is 0.25.
        Assert.Equal(0.25f + 2 * 0.64f, At(ball).Y, 0.1f);
        Assert.Equal(["ball touched floor", "ball untouched floor"], Heard);
        AssertNear(Vector2.Zero, first.Point, 0.02f);
        AssertNear(Vector2.UnitY, first.Normal);
        AssertNear(new Vector2(0, 6.3f), first.RelativeVelocity, 0.2f); // the speed after a fall of 2 units: √(2 × 9.81 × 2)
    }

    [Theory, MemberData(nameof(Changes))]
    public void A_sleeper_falls_when_what_it_lies_on_is(string change)
    {
        BoxCollider2D table = Box("table", 0, 0, 4, 1);
        Rigidbody2D ball = Ball(1.5f, 0.8f); // just above the right part of the table
        if (change == PICKED_UP) WithBody(table, BodyType2D.Kinematic); // only a thing with a body can be picked up
        WaitSeconds(2);
        Assert.True(ball.IsAsleep);

        _changes[change](table, ball);

        WaitSeconds(1);
        Assert.True(At(ball).Y < -2);
    }

    [Fact]
    public void Mass_drag_and_constraints_shape_the_motion()
    {
        Rigidbody2D body = WithBody(Box("box", 0, 0, 2, 3));
        body.GravityScale = 0;
        body.AngularDrag = 0;
        body.UseAutoMass = true;
        Tick();
        Assert.Equal(6, body.Mass, 0.001f); // the area of the box

        // A push and a turn at once. The body can't move up or down.
        body.UseAutoMass = false;
        body.Mass = 12;
        body.Constraints = Constraints2D.FreezeY;
        body.AddForce(new Vector2(24, 24), ForceMode2D.Impulse); // moves a mass of 12 by 2 units a second
        body.AddTorque(13, ForceMode2D.Impulse); // turns it by 1 radian a second, as its inertia is 12 × (2² + 3²) ÷ 12
        Tick(30);
        AssertNear(new Vector2(2, 0), At(body));
        Assert.Equal(float.RadiansToDegrees(1), body.Transform.EulerAngles.Z, 0.1f);

        body.LinearDrag = 1;
        Tick(30); // in a second, a drag of 1 slows the body down by the factor e
        Assert.Equal(2 / MathF.E, body.Velocity.X, 0.02f);
    }

    [Fact]
    public void A_body_under_a_mirrored_parent_is_seen_to_roll_the_way_it_goes()
    {
        Floor();
        Transform parent = Place("parent", 0, 0).Transform;
        Rigidbody2D ball = Ball(0, 0.26f);
        parent.LocalScale = new Vector3(-1, 1, 0);
        ball.Transform.SetParent(parent, keepWorld: false);
        ball.Velocity = new Vector2(0.5f, 0);
        Tick(15);

        Assert.True(ball.Transform.ToWorld(Vector3.UnitY).X > At(ball).X + 0.3f); // what was its top has rolled to the right
    }

    [Fact]
    public void Things_that_grow_from_nothing_or_are_hollow_rest_on_the_floor()
    {
        Floor();
        Rigidbody2D speck = WithBody(Box("speck", -5, 1));
        speck.Transform.LocalScale = Vector3.Zero; // as a thing that is about to grow

        // A pill falls into a hollow cup, whose bottom is 0.2 thick.
        PolygonCollider2D cup = Place("cup", 0, 0.1f).AddComponent<PolygonCollider2D>();
        cup.Points =
            [new(-1, 0), new(1, 0), new(1, 2), new(0.8f, 2), new(0.8f, 0.2f), new(-0.8f, 0.2f), new(-0.8f, 2), new(-1, 2)];
        WithBody(cup);
        Rigidbody2D pill = WithBody(Place("pill", 0, 3).AddComponent<CapsuleCollider2D>());
        WaitSeconds(3);

        Assert.Equal(0, At(speck).Y, 0.03f);
        Assert.Equal(0.2f, pill.GetRequiredComponent<Collider2D>().Bounds.Min.Y, 0.05f);
    }

    [Fact]
    public void A_clone_keeps_settings_but_not_motion_and_may_start_asleep()
    {
        Rigidbody2D ball = Ball(0, 5, 0.7f);
        ball.SleepMode = SleepMode2D.StartAsleep;
        ball.Mass = 3;
        ball.Velocity = Vector2.One;

        Rigidbody2D copy = Object.Clone(ball.GameObject).GetRequiredComponent<Rigidbody2D>();
        Object.DestroyNow(ball.GameObject);
        Tick(5);

        Assert.Equal(3, copy.Mass);
        Assert.Equal(0.7f, copy.GetRequiredComponent<CircleCollider2D>().Radius);
        Assert.Equal(new Vector2(0, 5), At(copy)); // the copy sleeps in the air
    }
}
