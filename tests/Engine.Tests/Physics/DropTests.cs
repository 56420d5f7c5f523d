namespace Engine.Tests;

/// <summary>
/// Tests what the game does with every thing that a finger lets go: the thing falls onto the one surface that is chosen for it,
/// and stays there. Its foot is a small box, half a unit below its middle.
/// </summary>
public class DropTests : PhysicsTest
{
    private readonly BoxCollider2D _foot; // on the same object as the body
    private readonly Rigidbody2D _item;

    public DropTests()
    {
        _foot = Box("item", 0, 5, 0.05f, 0.1f);
        _foot.GameObject.Layer = LayerTable.OBJECT_INTERACTIVE;
        _foot.Offset = new Vector2(0, -0.45f);
        _foot.GameObject.AddComponent<BoxCollider2D>().IsTrigger = true;
        _item = WithBody(_foot);
        _item.GravityScale = 2;
        _item.FreezeRotation = true;
        _item.CollisionDetection = CollisionDetection2D.Continuous;
        Listen(_item).OnTouched = Land;
    }

    [Fact]
    public void It_falls_past_ignored_surfaces_and_stays_where_the_hook_puts_it()
    {
        EdgeCollider2D shelf = Floor("shelf", 3);
        BoxCollider2D table = Box("table", 0, 1, 4, 0.2f);
        table.EdgeRadius = 0.05f;
        Listen(table);
        Floor();

        _foot.Cast(-Vector2.UnitY, Hits, filter: QueryFilter.CollidingWith(_foot, triggers: false));
        Assert.Equal(["shelf", "table", "floor"], HitNames);

        Physics2D.IgnoreCollision(_foot, shelf);
        WaitSeconds(2);

        Assert.Equal(
            ["table touched item", "item touched table", "table untouched item", "item untouched table"],
            Heard.Where(line => line.Contains("touched")));
        AssertNear(new Vector2(0, 1.65f), At(_item), 1e-5f); // the table's top is at 1.15
        Assert.True(_foot.IsTouching(table));
        Assert.True(Physics2D.IsCollisionIgnored(shelf, _foot));
    }

    [Fact]
    public void It_lands_again_each_time_it_is_let_go_even_without_being_lifted()
    {
        Floor();
        foreach (float height in new[] { 0.5f, 0.5f, 0.51f, 4, 0.48f, 0.5f }) // at 0.5, it stands on the floor
        {
            _item.IsSimulated = false;
            _item.Transform.SetParent(null);
            _item.Transform.Position = new Vector3(1, height, 0);
            Tick();
            _item.IsSimulated = true;
            _item.BodyType = BodyType2D.Dynamic;
            Assert.False(_item.IsAsleep);
            WaitSeconds(1);

            Assert.Equal(BodyType2D.Kinematic, _item.BodyType);
            AssertNear(new Vector2(1, 0.5f), At(_item), 1e-5f);
        }
    }

    [Fact]
    public void A_landed_thing_that_is_told_to_fall_at_once_lands_once_more()
    {
        Floor();
        int landings = 0;
        _item.GetRequiredComponent<ContactListener>().OnTouched += _ =>
        {
            if (++landings < 3) _item.BodyType = BodyType2D.Dynamic;
        };
        WaitSeconds(2);
        Assert.Equal((3, BodyType2D.Kinematic), (landings, _item.BodyType));
    }

    [Fact]
    public void It_lands_on_only_one_of_two_surfaces_at_the_same_height()
    {
        Floor("left");
        Floor("right");
        WaitSeconds(2);
        Assert.Single(Heard, line => line.StartsWith("item touched"));
    }

    [Fact]
    public void A_throw_is_a_force_that_lasts_one_step()
    {
        _item.AddForce(new Vector2(300, 400));
        _item.BodyType = BodyType2D.Dynamic;
        Tick();

        // The force lasts for a step of 1/60 second, and twice the usual gravity for the whole frame.
        AssertNear(new Vector2(300 / 60f, 400 / 60f - 2 * 9.81f / 30), _item.Velocity);
    }

    [Fact]
    public void It_rides_on_the_surface_that_it_landed_on()
    {
        Rigidbody2D cart = WithBody(Box("cart", 0, 0, 4, 1), BodyType2D.Kinematic);
        WaitSeconds(1);

        cart.Velocity = Vector2.UnitX;
        Tick(30);
        AssertNear(new Vector2(1, 1), At(_item));
    }

    /// <summary>Does what the game does when a thing lands: puts it exactly onto the surface, and holds it there.</summary>
    private void Land(Contact2D contact)
    {
        float top = contact.Collider.Bounds.Max.Y + ((contact.Collider as BoxCollider2D)?.EdgeRadius ?? 0);
        _item.Transform.SetParent(contact.Transform);
        _item.Transform.Position += new Vector3(0, top - _foot.Bounds.Min.Y, 0);
        _item.BodyType = BodyType2D.Kinematic;
        _item.Velocity = Vector2.Zero;
    }
}
