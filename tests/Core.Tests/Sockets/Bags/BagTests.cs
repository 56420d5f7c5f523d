/*
 * Tests how a bag takes, turns, hides and saves what is put into it. The constructor builds a new
 * bag for each test case, with a socket above it as its opening, and each test then sets the
 * options it needs. Toys get in either by a finger, which takes time, or directly through HoldMe,
 * for tests that only need a filled bag.
 */
using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>Tests a bag that stands open on the floor. Its opening is 1.2 units wide and 2.2 high.</summary>
public class BagTests : SocketTest
{
    private static readonly Vector2 BagAt = new(5, 1);
    private static readonly Vector2 Opening = new(5, 3);

    private readonly Bag _bag;
    private readonly Socket _inside;

    public BagTests() => (_bag, _inside) = Build(() =>
    {
        DraggableSocketHandler item = AddToyForSockets(BagAt.X, BagAt.Y, SocketTagValues.SANITARY_TRASHCAN, Ground, name: "Bag");
        Bag bag = item.GameObject.AddComponent<Bag>();
        bag.lidOpen = new GameObject("Open", bag.Transform);
        bag.lidClosed = new GameObject("Closed", bag.Transform);
        // The bag starts open, so only the open lid may be active.
        bag.lidClosed.IsActiveSelf = false;
        Socket inside = AddSocket(Opening.X, Opening.Y, on: bag);
        ((BoxCollider2D)inside.zone!.zoneCollider).Size = new Vector2(1.2f, 2.2f);
        return (bag, inside);
    });

    /// <summary>
    /// Lying down, the baguette is 2 wide and the opening only 1.2. Shrunk by half it is 1 wide and
    /// goes in at angle 0, and turned by 90 degrees it is 1 wide and 2 high, which fits unshrunk.
    /// </summary>
    [Theory]
    [InlineData(Bag.ForceVerticalItem.Never, 0, null)] // too long
    [InlineData(Bag.ForceVerticalItem.Never, 0.5f, 0)]
    [InlineData(Bag.ForceVerticalItem.Dynamic, 0, 90)]
    public void A_baguette_fits_only_upright(Bag.ForceVerticalItem turning, float shrinkFactor, int? angleInside)
    {
        _bag.forceVerticalItems = turning;
        _bag.shrinkFactor = shrinkFactor;
        DraggableSocketHandler baguette = AddToyOnFloor();

        // Its picture is 2 units wide and 1 high.
        PictureOf(baguette).GameObject.AddComponent<SpriteRenderer>().Sprite =
            Sprite.Create(new Texture2D(200, 100, hasMips: false), new Rect(0, 0, 200, 100), new Vector2(0.5f));

        Put(baguette, Opening);

        // Null stands for a baguette that was not taken in.
        Assert.Equal(angleInside, baguette.InSocket ? (int)MathF.Round(baguette.Transform.LocalAngle) : null);
    }

    [Fact]
    public void A_bag_that_shuts_over_what_is_still_on_its_way_in_has_turned_it_upright()
    {
        _bag.forceVerticalItems = Bag.ForceVerticalItem.Always;
        _bag.shrinkFactor = 0.5f;
        _bag.hideItemsWhenClosed = true;
        DraggableSocketHandler baguette = AddToyOnFloor();

        HoldAt(baguette, Opening).Up();
        // The bag shuts right after the finger lets go, while the baguette is still moving.
        _bag.CloseBag();
        WaitSeconds(1);

        Assert.Equal(90, baguette.Transform.LocalAngle, tolerance: 0.1f);
    }

    [Fact]
    public void A_closed_bag_hides_what_it_has_and_takes_nothing()
    {
        _bag.hideItemsWhenClosed = true;
        _bag.autoCloseWhenMoved = true;
        // With room for two, the pear can't be refused because the bag is full, only because it is
        // closed.
        _inside.maxAcceptedItems = 2;
        GameObject apple = AddToyOnFloor(1).GameObject;
        GameObject pear = AddToyOnFloor(3).GameObject;
        _inside.HoldMe(apple);

        Tap(BagAt);
        Assert.Equal((false, false), (apple.IsActiveInHierarchy, _inside.CanHold(pear)));
        WaitSeconds(0.3f);
        Tap(BagAt);
        Assert.Equal((true, true), (apple.IsActiveInHierarchy, _inside.CanHold(pear)));
        // The second tap opened the bag, so it is the move that shuts it here.
        Put(_bag, new Vector2(8, 2));

        Assert.False(_bag.IsOpen);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(SocketBase.UNLIMITED, false)]
    public void The_contents_of_a_full_bag_hop_and_are_saved_in_their_place(int capacity, bool hops)
    {
        // At a capacity of 1 the apple alone fills the bag, and a toy let go at the opening makes
        // it hop. An unlimited bag is not full, so its apple stays down.
        _inside.maxAcceptedItems = capacity;
        DraggableSocketHandler apple = AddToyOnFloor(3);
        _inside.HoldMe(apple.GameObject);

        HoldAt(AddToyOnFloor(tag: SocketTagValues.FIRE), Opening + new Vector2(0.7f, 0)).Up();
        Tick(2);
        Assert.Equal(hops, apple.Transform.LocalY > 0.05f);
        // This starts a hop in both cases, so that the pause always comes with the apple in the
        // air.
        _bag.DoLocalJumpAnimation();
        Tick();
        Assert.True(apple.Transform.LocalY > 0.05f, "The apple is not in the air when the game is paused.");
        Game.Pause();

        // The tolerance is smaller than the 0.05 checked above, so an apple still in mid-hop would
        // fail.
        AssertNear(Opening, apple.Transform.PositionXY, within: 0.02f);
    }

    [Fact]
    public void The_bin_refuses_a_bag_with_something_in_it_that_may_not_be_binned()
    {
        Socket bin = Build(() => AddSocket(8, 4, SocketTagValues.SANITARY_TRASHCAN));

        _inside.HoldMe(AddToyOnFloor().GameObject); // a toy without the bin's tag
        Assert.False(bin.CanHold(_bag.GameObject));
        _inside.TryToRemoveAll(drop: true);

        // The bag itself has the bin's tag, so once it is empty nothing stands in the way.
        Assert.True(bin.CanHold(_bag.GameObject));
    }
}
