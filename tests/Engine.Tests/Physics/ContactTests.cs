/*
 * Drops balls and boxes onto floors, into trigger zones and past walls, and checks which contact
 * messages come out. Each test builds its scene with the inherited helpers, attaches listeners and
 * lets frames pass. The listeners write into one shared list, so its order is the order of the
 * messages across objects. The table of changes serves two tests: one applies a single named
 * change inside a hook, the other draws from the table at random.
 */
namespace Engine.Tests;

/// <summary>Tests what components learn of contacts, also if they change things in the middle of one.</summary>
public class ContactTests : PhysicsTest
{
    // What a component may do to its object when a contact begins.
    private static readonly Dictionary<string, Action<GameObject>> Changes = new()
    {
        ["move"] = thing => thing.Transform.Position = new Vector3(70, 9, 0),
        ["re-parent"] = thing => thing.Transform.SetParent(Ball(90, 0).Transform),
        ["deactivate"] = thing => thing.IsActiveSelf = false,
        ["destroy"] = thing => Object.Destroy(thing),
        ["destroy now"] = thing => Object.DestroyNow(thing),
        ["remove body"] = thing => Object.DestroyNow(thing.GetRequiredComponent<Rigidbody2D>()),
        ["remove collider"] = thing => Object.DestroyNow(thing.GetComponent<Collider2D>()),
        ["stop simulating"] = thing => thing.GetRequiredComponent<Rigidbody2D>().IsSimulated = false,
        ["make static"] = thing => thing.GetRequiredComponent<Rigidbody2D>().BodyType = BodyType2D.Static,
        ["change layer"] = thing => thing.Layer = LayerTable.OBJECT_WITH_SELF,
        ["clone"] = thing => Object.Clone(thing).Transform.Position = new Vector3(70, 9, 0),
    };

    /// <summary>
    /// The cases are keys, not delegates, so each run shows a readable name and the test looks the
    /// action up again.
    /// </summary>
    public static TheoryData<string> ChangeNames => [.. Changes.Keys];

    [Theory]
    [MemberData(nameof(ChangeNames))]
    public void A_hook_may_change_anything_and_every_beginning_still_has_its_end(string change)
    {
        EdgeCollider2D floor = Floor();
        BoxCollider2D water = Box("water", 0, 0, 4, 1, trigger: true);
        Rigidbody2D solid = Ball(-9, 1); // falls onto the floor
        Rigidbody2D wet = Ball(0, 1); // falls into the water
        Rigidbody2D bystander = Ball(9, 1);
        solid.Name = "solid";
        wet.Name = "wet";
        // The tail has a body but no collider, so each change also hits an object that is tied by
        // a joint.
        solid.GameObject.AddComponent<HingeJoint2D>().ConnectedBody = WithBody(Place("tail", -9, 2).Transform);
        Listen(floor);
        Listen(water);
        Listen(solid).OnTouched = _ => Changes[change](solid.GameObject);
        Listen(wet).OnEntered = () => Changes[change](wet.GameObject);

        WaitSeconds(1.5f);
        // A ball of radius 0.25 that rests on the floor at height 0 has its middle at 0.25. This
        // shows that the changes didn't disturb the rest of the simulation.
        AssertNear(new Vector2(9, 0.25f), At(bystander), 0.02f);

        // Some changes, such as "clone", can leave a contact open. Destroying both things forces
        // its end, and the tick gives that message time to arrive.
        Object.DestroyNow(solid.GameObject);
        Object.DestroyNow(wet.GameObject);
        Tick();
        // Only the first pair counts here, as the thing may touch the floor again after its
        // change.
        Assert.Equal(["floor touched solid", "floor untouched solid"], Heard.Where(line => line.EndsWith(" solid")).Take(2));
        Assert.Equal(["water entered wet", "water left wet"], Heard.Where(line => line.StartsWith("water")));
    }

    [Fact]
    public void A_near_miss_is_no_contact()
    {
        // The wall reaches from -10 to 10, and the ball falls about 5 units in a second, so it
        // stays beside the wall throughout.
        Box("wall", 0, 0, 1, 20);
        Listen(Ball(0.8f, 5)); // falls past the wall, 0.05 units away from it
        WaitSeconds(1);
        Assert.Empty(Heard);
    }

    [Fact]
    public void A_hook_that_throws_keeps_nobody_else_from_hearing()
    {
        Listen(Floor()).OnTouched = _ => throw new InvalidOperationException("Out of order");
        Listen(Ball(0, 0.3f));
        Tick(10);
        // The exception doesn't leave the tick, or the test would have ended there. It is asked
        // for by its text instead.
        ExpectError("Out of order");
        Assert.Contains("ball touched floor", Heard);
    }

    [Fact]
    public void A_room_survives_any_order_of_changes()
    {
        // The fixed seed makes a failure repeatable. One more or one less draw anywhere shifts all
        // later ones.
        var random = new Random(3);
        // The additions undo some of the named changes, so that things come back into play. The
        // scale can be -1, 0 or 1 across and 0, 1 or 2 upwards, which includes mirrored and flat
        // shapes.
        var changes = Changes.Values.Concat<Action<GameObject>>(
        [
            thing => thing.IsActiveSelf = true,
            thing => thing.Transform.SetParent(null),
            thing => thing.Transform.LocalScale = new Vector3(random.Next(-1, 2), random.Next(0, 3), 0),
            thing => thing.GetRequiredComponent<Rigidbody2D>().IsSimulated = true,
            thing => thing.GetRequiredComponent<Rigidbody2D>().BodyType = (BodyType2D)random.Next(3),
        ]).ToArray();
        List<GameObject> things = [];
        ContactListener floor = Listen(Floor());

        for (int frame = 0; frame < 300; frame++)
        {
            float x = random.NextSingle() * 30;
            Rigidbody2D body = frame % 2 == 0 ? Ball(x, 1) : WithBody(Box("box", x, 1, 0.5f, 0.5f, trigger: frame % 3 == 0));

            // Some things are tied to the one before.
            Rigidbody2D? partner = frame % 5 == 1 ? things[^1].GetComponent<Rigidbody2D>() : null;
            // The first tie comes in frame 1, when the list already holds a thing. There is no
            // partner if that thing has lost its body.
            if (partner != null) body.GameObject.AddComponent<HingeJoint2D>().ConnectedBody = partner;

            ContactListener listener = Listen(body);
            listener.OnEntered = ChangeAnything;
            listener.OnTouched = _ => ChangeAnything();
            things.Add(body.GameObject);

            Tick();
            // Destroyed things compare equal to null and are skipped. The length is not finite if
            // any coordinate isn't, so one check covers all three.
            Assert.All(things, thing => Assert.True(thing == null || float.IsFinite(thing.Transform.Position.Length())));
        }

        things.ForEach(Object.DestroyNow);
        Tick();
        int begun = floor.Heard.Count(line => line.StartsWith("floor touched"));
        // Without a lower bound, the comparison below would also pass if nothing had ever touched
        // the floor.
        Assert.InRange(begun, 50, int.MaxValue);
        Assert.Equal(begun, floor.Heard.Count(line => line.StartsWith("floor untouched")));

        // Changes one of the last twenty things, if it still has a body.
        void ChangeAnything()
        {
            // With 3 things and a draw of 7, the index would be -5 and becomes 0.
            GameObject thing = things[Math.Max(0, things.Count - 1 - random.Next(20))];
            // Many of the changes require a body, which an earlier change may have removed.
            if (thing != null && thing.GetComponent<Rigidbody2D>() != null) changes[random.Next(changes.Length)](thing);
        }
    }

    [Fact]
    public void Hooks_reach_the_colliders_object_and_the_bodys_even_when_disabled()
    {
        Floor();
        Rigidbody2D body = WithBody(Place("body", 0, 1).Transform);
        // The box is 1 high, so its lower side starts 0.02 above the floor. It is the body's only
        // collider.
        BoxCollider2D foot = Box("foot", 0, 0.52f);
        foot.Transform.SetParent(body.Transform);
        Listen(body).IsEnabled = false;
        ContactListener listener = Listen(foot);
        WaitSeconds(2);
        // Counting from here leaves out the steps of the landing, whose number depends on when the
        // foot arrived.
        int steps = listener.Steps;
        Tick(3);

        Assert.Equal(["foot touched floor", "body touched floor"], Heard);
        Assert.Equal(6, listener.Steps - steps); // the physics take two steps a frame
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData(BodyType2D.Static, true)]
    [InlineData(BodyType2D.Kinematic, true)]
    public void Triggers_report_moves_by_transform_if_one_side_has_a_body(BodyType2D? type, bool reports)
    {
        BoxCollider2D zone = Box("zone", 0, 0, trigger: true);
        BoxCollider2D prop = Box("prop", 5, 0, trigger: true);
        if (type != null) WithBody(prop, type.Value);
        ContactListener listener = Listen(zone);

        // Both boxes are 1 wide, so they touch while x is less than 1.
        foreach (float x in new[] { 5, 0.9f, 0.2f, 1.1f })
        {
            prop.Transform.Position = new Vector3(x, 0, 0);
            Tick();
        }

        Assert.Equal(reports ? ["zone entered prop", "zone left prop"] : [], Heard);
        // Two frames inside make four steps. The step that reports the entry doesn't count as a
        // stay, which leaves 3.
        Assert.Equal(reports ? 3 : 0, listener.Steps);
    }

    [Theory]
    [InlineData(false, "ball untouched table", "ball touched table")]
    [InlineData(true, "ball left table", "ball entered table")]
    public void Only_switching_off_and_on_renews_a_contact_that_lasts(bool trigger, string end, string beginning)
    {
        // The table's top is at 0.5 and the ball reaches down to 0.49, so they overlap from the
        // start.
        BoxCollider2D table = Box("table", 0, 0, trigger: trigger);
        Rigidbody2D ball = Ball(0, 0.74f);
        // Nothing holds a ball up in a trigger, so gravity would pull it out.
        ball.GravityScale = trigger ? 0 : 1;
        Listen(ball);
        WaitSeconds(2);
        Heard.Clear();

        // The ball is back at its old size before the next tick, so no step sees the large one.
        // Reading the bounds in between proves that the change took effect.
        ball.Transform.LocalScale = new Vector3(3);
        Assert.Equal(1.5f, ball.GetRequiredComponent<Collider2D>().Bounds.Size.X, 0.001f);
        ball.Transform.LocalScale = Vector3.One;
        Tick();
        Assert.True(ball.IsAsleep);

        // Both layers collide with the table's, so the contact goes on.
        ball.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        Tick(2);
        Assert.Empty(Heard);

        table.IsEnabled = false;
        table.IsEnabled = true;
        Tick(2);
        Assert.Equal([end, beginning], Heard);

        // The list isn't cleared, so this adds a second pair to the first.
        ball.IsSimulated = false;
        ball.IsSimulated = true;
        Tick(2);
        Assert.Equal([end, beginning, end, beginning], Heard);
    }
}
