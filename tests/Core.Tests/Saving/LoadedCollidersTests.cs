/*
 * Drops three shapes onto three supports after a load, and works out from their sizes where they
 * must come to rest. The falling things are kinematic while the scene is built, left and loaded
 * again, so they still hang at y = 3 when the test makes them dynamic.
 */
namespace Core.Tests;

/// <summary>Tests that shapes of all kinds still collide after a load.</summary>
public class LoadedCollidersTests : FrameworkTest
{
    [Fact]
    public void An_orange_a_bottle_and_a_box_come_to_rest_in_a_loaded_bowl_on_a_table_and_on_a_worktop()
    {
        Build(() =>
        {
            AddCollider<PolygonCollider2D>("Bowl", 2, 1).Points = [new(-1, 1), new(0, 0), new(1, 1), new(1, -0.2f), new(-1, -0.2f)];
            AddCollider<BoxCollider2D>("Table", 5, 1).Size = new Vector2(2, 0.4f);
            AddCollider<EdgeCollider2D>("Worktop", 8, 1).Points = [new(-1, 0), new(1, 0)];
            AddHangingThing<CircleCollider2D>("Orange", 2.3f).Radius = 0.2f;
            AddHangingThing<CapsuleCollider2D>("Bottle", 5).Size = new Vector2(0.3f, 0.9f);
            AddHangingThing<BoxCollider2D>("Box", 8).Size = new Vector2(0.5f);
        });
        LeaveAndComeBack();

        foreach (Rigidbody2D thing in FindAll<Rigidbody2D>()) thing.BodyType = BodyType2D.Dynamic;
        WaitSeconds(4);

        // The bowl's sides rise at 45 degrees from (2, 1), so an orange of radius 0.2 rests 0.2 ×
        // √2 ≈ 0.28 above that point, having rolled in from x = 2.3.
        AssertNear(new Vector2(2, 1.28f), Find<Transform>("Orange").PositionXY, within: 0.04f);
        // The table's top is at 1 + 0.2, and half the bottle is 0.45, which makes 1.65.
        AssertNear(new Vector2(5, 1.65f), Find<Transform>("Bottle").PositionXY, within: 0.04f);
        AssertNear(new Vector2(8, 1.25f), Find<Transform>("Box").PositionXY, within: 0.04f);
    }

    private static T AddCollider<T>(string name, float x, float y) where T : Collider2D, new() =>
        Things.AddObject(name, x, y).AddComponent<T>();

    /// <summary>Adds a thing that stays in the air until its body becomes dynamic.</summary>
    private static T AddHangingThing<T>(string name, float x) where T : Collider2D, new()
    {
        T shape = AddCollider<T>(name, x, 3);
        Rigidbody2D body = shape.GameObject.AddComponent<Rigidbody2D>();
        body.BodyType = BodyType2D.Kinematic;
        // The expected heights hold only for things that stay upright.
        body.FreezeRotation = true;
        return shape;
    }
}
