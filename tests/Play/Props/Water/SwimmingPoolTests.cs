using Content;
using Content.Water;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests a swimming pool, seen from the side. Each thing or person that falls into it gets a holder that floats about with them. There can
/// be only so many holders; whatever else falls in sinks to the bottom.
/// </summary>
public class SwimmingPoolTests() : PropTest(FurnishRoom)
{
    private const float MIDDLE = 683; // pixels: the middle of the pool
    private const float WATERLINE = 596; // pixels from the top of the place
    private const int CAPACITY = 12; // how many can float at the same time
    private const int DUCKS = CAPACITY + 1;

    private static PoolManager Pool => Part<PoolManager>("Swimming pool/Water");

    private static void FurnishRoom(Stage room)
    {
        room.AddSwimmingPool(MIDDLE, WATERLINE).Bottom.AddToy(Icons.Ring, Stuff.Plastic, -50, height: 44).Named("Diving ring");
        room.AddPerson(Cast.Greta, 60, 730);
        room.AddPerson(Cast.Max, 130, 740);
        Surface shelf = room.AddFurniture("Shelf", MIDDLE, 120).AddShelf(-400, 400, 0);
        for (int i = 0; i < DUCKS; i++) shelf.AddToy(Icons.Duck, Stuff.Plastic, 60 * (i - DUCKS / 2), height: 44).Named($"Duck {i}");
        room.AddToy(SwimRings.Coral, 1290, 730);
    }

    [Theory]
    [InlineData("Greta", 300)]
    [InlineData("Greta", 560)] // let go with her hips under water
    [InlineData("Duck 0", 200)]
    [InlineData("Duck 0", 620)] // let go under water
    [InlineData("Swim ring", 480)]
    public void Whatever_falls_in_or_is_let_go_under_water_floats_also_after_a_restart(string name, float y)
    {
        Carry(Toy(name), MIDDLE, y);
        WaitSeconds(4);
        AssertFloats(Toy(name));

        Restart();
        WaitSeconds(2);
        AssertFloats(Toy(name));

        // Nothing bumps into the holder that is left behind.
        Carry(Toy(name), 1290, 730);
        Assert.True(Pool.charactersHolders.Single() is { isEmpty: true, rigidbody2d.IsSimulated: false });
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_ring_that_is_let_go_on_somebody_is_round_them_and_floats_with_them(bool swims)
    {
        Draggable max = Toy("Max");
        Draggable ring = Toy("Swim ring");
        if (swims) Carry(max, MIDDLE, 300);
        WaitSeconds(4);

        Carry(ring, max.draggableCollider.Bounds.Center.XY());
        WaitSeconds(4);

        Assert.True(max.IsChildOf(ring));
        Assert.Equal(swims, IsAfloat(ring));
    }

    [Fact]
    public void What_a_trembling_finger_hardly_lifts_off_the_bottom_lies_there_again()
    {
        Draggable ring = Toy("Diving ring");
        Finger finger = Press(ring);
        finger.MoveTo(finger.WorldPoint + new Vector2(0.03f, 0.12f)).Rest(3).Up();
        WaitSeconds(3);
        Assert.Equal("Swimming pool", ring.Transform.Parent!.Parent!.Name); // its parent is the bottom, and not a holder
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_full_pool_lets_one_more_sink_to_where_it_is_seen_or_drops_another(bool discards)
    {
        const float DEPTH = 134; // of the pool, in pixels

        Pool.discardIfFull = discards;
        for (int i = 0; i < DUCKS; i++) Carry(Toy($"Duck {i}"), MIDDLE - 300 + 55 * i, 480);
        WaitSeconds(3);

        // The last duck finds no holder, or gets that of the duck before it.
        Draggable sunk = Toy(discards ? "Duck 11" : "Duck 12");
        Assert.Equal(CAPACITY, Pool.charactersHolders.Count);
        IEnumerable<Draggable> ducks = All<Draggable>().Where(toy => toy.Name.StartsWith("Duck"));
        Assert.Equal([sunk], ducks.Where(duck => !IsAfloat(duck)));
        Assert.Equal(Here.Place.Point(0, WATERLINE + DEPTH).Y, sunk.supportCollider.Bounds.Min.Y, 0.05f);
        Assert.NotNull(Reach.FindTouchableSpot(sunk));
    }

    [Fact]
    public void What_floats_leaves_no_garbage_also_along_the_walls()
    {
        for (int i = 0; i < CAPACITY; i++)
        {
            float nextToWall = i % 2 == 0 ? MIDDLE + 430 : MIDDLE - 300;
            Carry(Toy($"Duck {i}"), nextToWall, 480);
        }
        WaitSeconds(10);
        AssertAllocatesNothing(() => WaitSeconds(10));
    }

    // A thing falls into the pool if its upward speed is below -0.5 units a second.
    [Theory, InlineData(-0.4f, false), InlineData(-0.6f, true)]
    public void What_only_drifts_in_is_left_alone(float speed, bool floats)
    {
        Draggable duck = Toy("Duck 0");
        duck.Transform.PositionXY = Here.Place.Point(MIDDLE, WATERLINE - 10);
        Rigidbody2D body = duck.draggableRigidbody2D;
        body.BodyType = BodyType2D.Dynamic;
        body.GravityScale = 0;
        body.Velocity = new Vector2(0, speed);
        WaitSeconds(0.5f);

        Assert.Equal(floats, IsAfloat(duck));
    }

    [Fact]
    public void Things_bump_into_each_other_but_not_into_a_place_that_was_left()
    {
        Carry(Toy("Duck 0"), MIDDLE, 500);
        Carry(Toy("Duck 1"), MIDDLE + 150, 500);
        WaitSeconds(2);
        Draggable obstacle = Toy("Duck 1");
        float obstacleX = obstacle.Transform.X;
        PushFirstDuckRight();
        Assert.True(obstacle.Transform.X > obstacleX + 0.2f);

        // Once the other duck was taken out, the first one floats through the place where it was.
        Carry(obstacle, 1290, 730);
        PushFirstDuckRight();
        Assert.True(Toy("Duck 0").Transform.X > obstacleX + 1);

        void PushFirstDuckRight()
        {
            Toy("Duck 0").GetComponentAbove<PoolSocket>()!.rigidbody2d.Velocity = new Vector2(8, 0); // units a second
            WaitSeconds(2);
        }
    }

    [Fact]
    public void Whoever_falls_onto_a_swimmer_slips_off_and_is_seen_before_them_also_after_a_restart()
    {
        Carry(Toy("Greta"), MIDDLE, 400);
        WaitSeconds(2);
        Restart();
        Carry(Toy("Max"), MIDDLE + 10, 200);
        WaitSeconds(4);

        Draggable greta = Toy("Greta");
        Draggable max = Toy("Max");
        Assert.True(MathF.Abs(max.Transform.X - greta.Transform.X) > 0.5f);
        Assert.Equal(greta.Transform.Y, max.Transform.Y, 0.2f);
        Assert.True(SortingOrderOf(max) > SortingOrderOf(greta)); // Max is in front

        static int SortingOrderOf(Draggable swimmer) =>
            swimmer.GetComponentAbove<PoolSocket>()!.GetComponent<SortingGroup>()!.SortingOrder;
    }

    [Fact]
    public void Whoever_is_let_go_on_somebody_in_a_ring_swims_beside_them()
    {
        Draggable max = Toy("Max");
        Draggable ring = Toy("Swim ring");
        Carry(ring, MIDDLE, 480);
        WaitSeconds(2);
        Carry(Toy("Greta"), ring.Transform.PositionXY + new Vector2(0, 0.3f));
        Assert.True(Toy("Greta").IsChildOf(ring));

        Carry(max, ring.Transform.PositionXY);
        WaitSeconds(2);

        Assert.True(IsAfloat(max));
        Assert.Equal(ring.Transform.X, max.Transform.X, tolerance: 1.5f); // units: beside the ring
    }

    [Fact]
    public void Whoever_falls_onto_the_steps_sits_down_there()
    {
        Socket steps = All<Talloway2WaterCharacterSocket>().Single().socket;
        Carry(Toy("Max"), MIDDLE - 420, 60);
        WaitSeconds(2);
        Assert.True(steps.IsHoldingMe(Person("Max").GameObject));

        // The steps tell the seat what touches them, which may be any part of a person. Toys don't count.
        Carry(Toy("Max"), 130, 740);
        Talloway2WaterCharacterSocket seat = All<Talloway2WaterCharacterSocket>().Single();
        seat.TryToSetCharacterInSocket(Toy("Duck 0").GameObject);
        Assert.Equal(0, steps.Count);
        GameObject topOfHead = Person("Max").socketData.hat!.GameObject;
        seat.TryToSetCharacterInSocket(topOfHead);
        Assert.True(steps.IsHoldingMe(Person("Max").GameObject));
    }

    /// <summary>Whether a thing or person is in one of the pool's floating holders.</summary>
    private static bool IsAfloat(Draggable thing) => thing.GetComponentAbove<PoolSocket>() is { isEmpty: false };

    private void AssertFloats(Draggable thing)
    {
        const float FLOATING_DEPTH = 14; // pixels from the waterline down to the pivot of what floats

        Assert.True(IsAfloat(thing));
        Assert.Equal(Here.Place.Point(0, WATERLINE + FLOATING_DEPTH).Y, thing.Transform.Y, 0.12f);
        Assert.Equal(0, MeasureMovement(() => thing.Transform.Y), 0.06f);
    }
}
