using Content;
using Content.Household;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

/// <summary>
/// A stone with the shadow of a hero, who wishes for seven things, one after another. As a hint, the shadow of the wished thing falls
/// beside him. The child puts things into a bowl: the right one adds a stripe to a rainbow, and any other flies into a cave. With the last
/// stripe the hero himself appears.
/// </summary>
public class ShadowHuntTests() : PropTest(FurnishRoom)
{
    private const int WISHES = 7; // there is a stripe for each

    private static CorvelleTwoTobrinShadow Hunt => Part<CorvelleTwoTobrinShadow>("Sunny stone");

    private static Socket Bowl => Part<Socket>("Offering");

    private static Socket Cave => Part<Socket>("Cave/Inside");

    /// <summary>The name of the thing that the shadow wishes for now. It is another one after each that was found.</summary>
    private static string Wish => Hunt.randItem!.itemKey;

    /// <summary>How many stripes of the rainbow can be seen. The others are turned by 90 degrees.</summary>
    private static int StripesShown => Hunt.rainbow.Count(stripe => stripe.Transform.LocalEulerAngles.Y < 10);

    private static IEnumerable<string> ThingNames => ShadowHunts.Things.Select(thing => thing.Value.Name);

    private static void FurnishRoom(Stage room)
    {
        const float SPACING = 90; // pixels
        const int THINGS_AT_LEFT = 7;
        const float GAP = 250; // pixels: between the seventh and the eighth thing, the floor before the stone is free

        room.AddShadowHunt(500, 604);
        foreach ((int i, Picture look) in ShadowHunts.Things.Index())
        {
            float x = 60 + SPACING * i;
            if (i >= THINGS_AT_LEFT) x += GAP;
            room.AddWish(look, Stuff.Wood, x, 745);
        }
        room.AddToy(Baskets.FishCrate, 1150, 640);
    }

    [Fact]
    public void Each_thing_that_it_longs_for_hangs_up_a_stripe_until_the_hero_is_there()
    {
        Assert.Equal(WISHES, Hunt.generatedItems.DistinctBy(item => item.itemKey).Count());
        for (int found = 1; found <= WISHES; found++)
        {
            AwaitWish();
            Assert.True(IsShown("Sunny stone/wish-umbrella-shadow")); // the hint
            Carry(Toy(Wish), Bowl);

            // Twice, the child leaves while the new stripe still swings.
            if (found is 3 or WISHES) LeaveAndComeBack();
            else WaitSeconds(2);
            Assert.Equal(found, StripesShown);
        }
        Assert.Equal(0, Hunt.tobrin.Color.A); // the shadow that hid the hero

        WaitSeconds(32); // until all things have grown back
        Assert.All(ThingNames, thing => Press(Toy(thing)).Up()); // fails if no finger reaches one of them
    }

    [Fact]
    public void What_is_let_go_on_the_stone_is_offered_and_what_is_put_down_before_it_is_not()
    {
        AwaitWish();
        Carry(SomethingOtherThan(Wish), 800, 740); // onto the floor before the stone
        Carry(Toy(Wish), 830, 440); // onto the stone
        WaitSeconds(2);
        Assert.Equal(1, StripesShown);
        Assert.Equal(0, Cave.Count);
    }

    [Fact]
    public void Anything_else_flies_into_the_cave_and_the_hint_comes_again()
    {
        // At first, the shadow wishes for nothing yet.
        string offeredTooEarly = Hunt.generatedItems[0].itemKey;
        Carry(Toy(offeredTooEarly), Bowl);
        Assert.Equal(1, Cave.Count);

        WaitSeconds(10); // until it wishes for something
        Carry(SomethingOtherThan(Wish, offeredTooEarly), Bowl);
        Assert.Equal(0, Bowl.Count);
        Assert.Equal(2, Cave.Count);
        WaitSeconds(2.5f);
        Assert.True(Hunt.itemShadow.GameObject.IsActiveInHierarchy);
        Assert.Equal(0, StripesShown);
    }

    [Fact]
    public void A_found_thing_that_has_grown_back_earns_no_second_stripe()
    {
        AwaitWish();
        Draggable found = Toy(Wish);
        found.respawnInterval = 1;
        Carry(found, Bowl);
        WaitSeconds(3);
        Carry(found, Bowl);
        Assert.Equal(1, Hunt.acceptedItems);
        Assert.Equal(1, Cave.Count);
    }

    [Fact]
    public void What_is_offered_in_a_basket_is_taken_out_of_it()
    {
        AwaitWish();
        Draggable wish = Toy(Wish);
        Draggable basket = Toy("Fish crate");
        Carry(wish, basket.GetComponentBelow<Socket>()!);
        basket.GetComponent<DraggableSocketHandler>()!.tagData = [new(Bowl.tags[0])]; // lets the basket fit into the bowl
        Carry(basket, Bowl);
        Assert.True(basket.GameObject.IsActiveInHierarchy);
        Assert.False(wish.GameObject.IsActiveInHierarchy);
        Assert.Equal(1, Hunt.acceptedItems);
    }

    [Fact]
    public void Left_while_something_sinks_into_the_bowl_it_is_judged_later()
    {
        AwaitWish();
        Hold(Toy(Wish), Bowl.Transform.PositionXY).Up();
        Tick(2);
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.Equal(0, Bowl.Count);
        Assert.Equal(1, Hunt.acceptedItems);
    }

    private static Draggable SomethingOtherThan(params string[] names) => Toy(ThingNames.First(name => !names.Contains(name)));

    /// <summary>Waits until the shadow wishes for something, 10 seconds after the child came or found the last thing.</summary>
    private void AwaitWish() => WaitSeconds(10.5f);
}
