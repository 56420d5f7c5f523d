using Content;
using Content.Household;
using Content.Puzzles;
using Framework.Custom;

namespace Play;

public class ShadowHuntTests() : PropTest(FurnishRoom)
{
    private static CorvelleTwoTobrinShadow Hunt => Part<CorvelleTwoTobrinShadow>("Sunny stone");

    private static Socket Bowl => Part<Socket>("Offering");

    private static Socket Cave => Part<Socket>("Cave/Inside");

    private static string Wish => Hunt.randItem!.itemKey;

    private static IEnumerable<bool> Stripes => Hunt.rainbow.Select(stripe => stripe.Transform.LocalEulerAngles.Y < 10);

    private static void FurnishRoom(Stage room)
    {
        room.AddShadowHunt(500, 604);
        foreach ((int i, Picture look) in ShadowHunts.Things.Index()) room.AddWish(look, Stuff.Wood, 60 + 90 * i + (i > 6 ? 250 : 0), 745);
        room.AddToy(Baskets.FishCrate, 1150, 640);
    }

    [Fact]
    public void Each_thing_that_it_longs_for_hangs_up_a_stripe_until_the_hero_is_there()
    {
        Assert.Equal(7, Hunt.generatedItems.DistinctBy(item => item.itemKey).Count());
        for (int found = 1; found <= 7; found++)
        {
            WaitSeconds(10.5f);
            Assert.True(IsShown("Sunny stone/wish-umbrella-shadow"));
            Carry(Toy(Wish), Bowl);
            if (found is 3 or 7) LeaveAndComeBack(); // while its stripe still swings
            else WaitSeconds(2);
            Assert.Equal(found, Stripes.Count(isHungUp => isHungUp));
        }
        Assert.Equal(0, Hunt.tobrin.Color.A);

        WaitSeconds(32);
        Assert.All(ShadowHunts.Things, thing => Press(Toy(thing.Value.Name)).Up()); // all have grown back
    }

    [Fact]
    public void What_is_let_go_on_the_stone_is_offered_and_what_is_put_down_before_it_is_not()
    {
        WaitSeconds(10.5f);
        Carry(Toy(ShadowHunts.Things.First(thing => thing.Value.Name != Wish).Value.Name), 800, 740);
        Carry(Toy(Wish), 830, 440);
        WaitSeconds(2);
        Assert.Equal((1, 0), (Stripes.Count(isHungUp => isHungUp), Cave.Count));
    }

    [Fact]
    public void Anything_else_flies_into_the_cave_and_the_hint_comes_again()
    {
        Carry(Toy(Hunt.generatedItems[0].itemKey), Bowl); // before it has asked for anything
        Assert.Equal(1, Cave.Count);
        WaitSeconds(10);
        string wrong = Hunt.allItems.First(item => item.itemKey != Wish && item.itemKey != Hunt.generatedItems[0].itemKey).itemKey;
        Carry(Toy(wrong), Bowl);
        Assert.Equal((0, 2), (Bowl.Count, Cave.Count));
        WaitSeconds(2.5f);
        Assert.True(Hunt.itemShadow.GameObject.IsActiveInHierarchy);
        Assert.DoesNotContain(true, Stripes);
    }

    [Fact]
    public void A_found_thing_that_has_grown_back_earns_no_second_stripe()
    {
        WaitSeconds(10.5f);
        Draggable found = Toy(Wish);
        found.respawnInterval = 1;
        Carry(found, Bowl);
        WaitSeconds(3);
        Carry(found, Bowl);
        Assert.Equal((1, 1), (Hunt.acceptedItems, Cave.Count));
    }

    [Fact]
    public void What_is_offered_in_a_basket_is_taken_out_of_it()
    {
        WaitSeconds(10.5f);
        Draggable wish = Toy(Wish);
        Draggable basket = Toy("Fish crate");
        Carry(wish, basket.GetComponentBelow<Socket>()!);
        basket.GetComponent<DraggableSocketHandler>()!.tagData = [new(Bowl.tags[0])];
        Carry(basket, Bowl);
        Assert.True(basket.GameObject.IsActiveInHierarchy);
        Assert.False(wish.GameObject.IsActiveInHierarchy);
        Assert.Equal(1, Hunt.acceptedItems);
    }

    [Fact]
    public void Left_while_something_sinks_into_the_bowl_it_is_judged_later()
    {
        WaitSeconds(10.5f);
        Hold(Toy(Wish), Bowl.Transform.PositionXY).Up();
        Tick(2);
        LeaveAndComeBack();
        WaitSeconds(1);
        Assert.Equal((0, 1), (Bowl.Count, Hunt.acceptedItems));
    }
}
