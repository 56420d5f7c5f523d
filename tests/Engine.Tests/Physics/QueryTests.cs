namespace Engine.Tests;

/// <summary>Tests how the game asks what is at a point, in an area or on a way.</summary>
public class QueryTests : PhysicsTest
{
    [Fact]
    public void Queries_see_every_change_at_once()
    {
        BoxCollider2D box = Box("box", 0, 0);
        Rigidbody2D tray = WithBody(Place("tray", 0, 0).Transform);
        var point = new Vector2(5, 0.9f); // above a box that is 1 high, and inside one that is 2 high

        // Changes, each with the number of colliders that are at the point afterwards.
        (Action Change, int Found)[] story =
        [
            (() => box.Transform.Position = new Vector3(5, 0, 0), 0), // the box is still too low
            (() => box.Size = new Vector2(1, 2), 1),
            (() => tray.IsSimulated = false, 1),
            (() => box.Transform.SetParent(tray.Transform), 0), // a part of a body that isn't simulated can't be found
            (() => tray.IsSimulated = true, 1),
            (() => tray.Transform.LocalScale = new Vector3(-1, 1, 0), 0), // mirrors the box to the other side of the tray
            (() => tray.Transform.LocalScale = new Vector3(1, 1, 0), 1),
            (() => tray.IsSimulated = false, 0),
            (() => WithBody(box), 1), // a body of its own, which is simulated
            (() => Object.DestroyNow(box.AttachedBody), 0), // the box belongs to the tray again
            (() => Object.DestroyNow(tray), 1), // and now to no body
            (() => box.IsEnabled = false, 0),
        ];

        Assert.All(story, step =>
        {
            step.Change();
            Assert.Equal(step.Found, Physics2D.OverlapPoint(point, Hits));
        });
    }

    [Fact]
    public void Filters_choose_layers_and_triggers()
    {
        Box("solid", 0, 0).GameObject.Layer = LayerTable.FLOOR;
        Box("zone", 0, 0, trigger: true).GameObject.Layer = LayerTable.ZONE;
        Box("hidden", 0, 0).GameObject.Layer = LayerTable.IGNORE_RAYCAST; // found only if its layer is asked for

        (QueryFilter Filter, string[] Found)[] cases =
        [
            (default, ["solid", "zone"]),
            (LayerMask.Nothing, []),
            (LayerMask.Named("L_ZONE", "no such layer"), ["zone"]), // unknown names are left out
            (new QueryFilter(LayerMask.Everything, triggers: false), ["solid", "hidden"]),
        ];

        Assert.All(cases, row =>
        {
            Physics2D.OverlapPoint(Vector2.Zero, Hits, row.Filter);
            Assert.Equal(row.Found, HitNames);
        });
    }

    [Fact]
    public void A_short_buffer_gets_the_nearest_hits_and_of_equal_ones_the_front_most()
    {
        Box("far", 9, 0);
        Box("back", 3, 0);
        Box("front", 3, 0).Transform.Position = new Vector3(3, 0, -1); // a lower z is nearer to the viewer
        var two = new Hit2D[2];

        Assert.Equal(2, Physics2D.CastRay(Vector2.Zero, Vector2.UnitX, two));
        Assert.Equal(["front", "back"], two.Select(hit => hit.GameObject.Name));

        // The ray meets the left side of the box, at x = 2.5.
        Assert.Equal(new Hit2D(two[0].Collider, 2.5f, new Vector2(2.5f, 0), -Vector2.UnitX), two[0]);
    }

    [Fact]
    public void A_carried_thing_finds_others_but_not_its_own_colliders_and_is_not_found()
    {
        BoxCollider2D zone = Box("zone", 0, 0, trigger: true);
        BoxCollider2D item = Box("item", 0, 0);
        Box("handle", 0, 0).Transform.SetParent(item.Transform);
        Rigidbody2D body = WithBody(item);
        Physics2D.IgnoreCollision(item, zone);

        item.Overlap(Hits);
        Assert.Equal(["zone"], HitNames);

        body.IsSimulated = false; // as while a finger carries it
        Assert.Equal(1, item.Overlap(Hits));
        Assert.Equal(0, zone.Overlap(Hits));
    }

    [Fact]
    public void A_cast_from_very_far_away_still_lands_on_the_surface()
    {
        Floor("shelf", 2).EdgeRadius = 0.1f;
        Floor();
        Physics2D.CastBox(new Vector2(1, 9999), size: new Vector2(0.5f), 0, -Vector2.UnitY, Hits);

        Assert.Equal(["shelf", "floor"], HitNames);
        Assert.Equal(9999 - 2.35f, Hits[0].Distance, 0.002f); // the shelf's top is at 2.1, and half of the box is 0.25
        AssertNear(new Vector2(1, 2.1f), Hits[0].Point, 0.002f);
    }

    [Theory]
    [InlineData("L_OBJECT_INTERACTIVE", "L_FLOOR", true)]
    [InlineData("L_OBJECT_INTERACTIVE", "L_FLOOR_CHARACTER", false)]
    [InlineData("L_CHARACTER_INTERACTIVE", "L_FLOOR_CHARACTER", true)]
    [InlineData("L_OBJECT_INTERACTIVE", "L_OBJECT_INTERACTIVE", false)]
    [InlineData("L_OBJECT_WITH_SELF", "L_OBJECT_WITH_SELF", true)]
    [InlineData("L_OBJECT_WITH_SELF", "Default", false)]
    public void The_matrix_decides_who_lands_on_whom(string layer, string floorLayer, bool meet)
    {
        // The table says so, and a ball that falls onto the floor does so.
        Assert.Equal(meet, LayerTable.DoCollide(LayerTable.NumberOf(floorLayer), LayerTable.NumberOf(layer)));

        Floor().GameObject.Layer = LayerTable.NumberOf(floorLayer);
        Rigidbody2D ball = Ball(0, 1);
        ball.GameObject.Layer = LayerTable.NumberOf(layer);
        WaitSeconds(1);

        Assert.Equal(meet, At(ball).Y > 0);
    }

    [Fact]
    public void Queries_and_ticks_at_rest_allocate_nothing()
    {
        Floor();
        BoxCollider2D zone = Box("zone", 0, 0, 100, 4, trigger: true);
        Listen(zone);
        for (int i = 0; i < 10; i++) Listen(Ball(i, 0.3f));
        BoxCollider2D carried = Box("carried", 0, 3);
        WithBody(carried).IsSimulated = false;
        WaitSeconds(2);
        MoveAndQuery(); // the first round may still allocate

        AssertAllocatesNothing(MoveAndQuery);

        void MoveAndQuery()
        {
            for (int i = 0; i < 10; i++)
            {
                carried.Transform.Position = new Vector3(i, 3, 0);
                carried.Cast(-Vector2.UnitY, Hits);
                carried.SeparationFrom(zone);
                Physics2D.OverlapBox(Vector2.Zero, new Vector2(30), 10, Hits);
                Tick();
            }
        }
    }
}
