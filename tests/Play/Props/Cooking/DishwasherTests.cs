using Content;
using Content.Cooking;
using Framework.Custom;
using Framework.Extensions;
using static Content.Pictures.Cooking;

namespace Play;

public class DishwasherTests() : PropTest(FurnishRoom)
{
    private static Socket Rack => Part<Dishwasher>("Dishwasher").socket;

    private static void FurnishRoom(Stage room)
    {
        Holder rack = room.AddFurniture("Units", 683, 620).AddDishwasher(0);
        room.AddFurniture("Table", 1100, 640).AddRefillingSpot(0, -100, Burgers.Bottom);
        rack.AddPlate(-30, isDirty: true);
        room.AddToy(Fork, Stuff.LightMetal, 300, 720);
        room.AddCup(Pictures.Kitchen.CupBlue, 400).Holds(Drinks.Cocoa);
    }

    [Fact]
    public void It_throws_a_fork_out_and_keeps_a_cup()
    {
        Carry(Toy("fork"), Rack);
        Carry(Toy("cup-blue"), Rack);

        Assert.Equal(["Dirty plate", "cup-blue"], Rack.Elements.Select(item => item.Name));
        Carry(Toy("fork"), 900, 720); // the fork lies where a finger can take it
    }

    [Fact]
    public void A_bun_that_it_throws_out_takes_no_filling_yet()
    {
        Draggable bun = Toy("Bun bottom(Clone)");
        Carry(bun, Rack);

        Assert.Equal(0, Rack.Elements.Count(item => item.Name == bun.Name));
        Assert.False(bun.GetComponentBelow<Socket>()!.zone!.zoneCollider!.IsEnabled);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Shut_it_washes_and_opens_by_itself_also_if_the_child_left_meanwhile(bool leaves)
    {
        Carry(Toy("cup-blue"), Rack);
        Tap("dishwasher-door-3");
        Assert.Equal(1, CountPlaying(Sounds.Appliance.Dishwasher));
        Assert.True(IsShown("plate-standing-dirty"));
        if (leaves) Restart();

        WaitSeconds(9);

        Assert.Equal(0, CountPlaying(Sounds.Appliance.Dishwasher));
        Assert.False(IsShown("plate-standing-dirty"));
        Assert.Equal(0, Toy("cup-blue").GameObject.GetRequiredComponent<LiquidItem>().Percent);
        WaitSeconds(9);
        Assert.True(IsShown("dishwasher-door-3"));
    }
}
