using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class OvenTests() : PropTest(FurnishRoom)
{
    private static Socket Inside => Part<Oven>("Oven").ovenSocket;

    private static FoodItem Steak => Toy("steak-raw").GameObject.GetRequiredComponent<FoodItem>();

    private static void FurnishRoom(Stage room)
    {
        room.AddStove(683, 620);
        room.AddToy(Meats.Steak, 300, 720);
        room.AddToy(Meats.Chicken, 420, 720);

        // An oven without a door, which a button turns on and off.
        Piece box = room.AddFurniture("Oven with a button", 1060, 640);
        Piece start = box.AddGroup("Start", 150, -60).TouchArea(0, 0, 80, 80);
        Oven oven = box.Add<Oven>();
        oven.ovenSocket = box.AddContainer(0, -40, width: 180).Socket;
        oven.toggleButton = start.Clickable;
    }

    [Fact]
    public void Shut_it_bakes_a_steak_done_and_then_burnt_until_it_is_opened()
    {
        PutSteakIn();
        WaitSeconds(3);
        Assert.False(Steak.isCooked);
        WaitSeconds(2);
        Assert.True(Steak.isCooked);
        Assert.False(Steak.isBurned);
        Assert.True(IsShown("lamp-ready-on"));
        Assert.True(IsShown("oven-glow"));
        WaitSeconds(4);
        Assert.True(Steak.isBurned);

        Tap("oven-door-1");
        Assert.False(IsShown("lamp-ready-on"));
        Assert.False(IsShown("oven-glow"));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Oven));
        Carry(Toy("steak-raw"), 1000, 720);
        Assert.Equal(0, Inside.Count);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_in_the_middle_it_is_cold_and_bakes_on_when_it_is_opened_and_shut(bool isClosed)
    {
        PutSteakIn();
        WaitSeconds(2);
        if (isClosed) Restart();
        else LeaveAndComeBack();

        Assert.False(IsShown("oven-glow"));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Oven));
        WaitSeconds(5);
        Assert.False(Steak.isCooked);
        Tap("oven-door-1");
        Tap("oven-door-3");
        WaitSeconds(5);
        Assert.True(Steak.isCooked);
    }

    [Fact]
    public void A_press_on_the_button_of_a_lit_one_bakes_what_was_put_in_meanwhile()
    {
        Oven oven = Part<Oven>("Oven with a button");
        Carry(Toy("steak-raw"), oven.ovenSocket);
        Tap("Start");
        WaitSeconds(5);
        Carry(Toy("steak-raw"), 300, 720);
        Carry(Toy("chicken-raw"), oven.ovenSocket);

        Tap("Start");
        WaitSeconds(5);

        Assert.True(Toy("chicken-raw").GameObject.GetRequiredComponent<FoodItem>().isCooked);
        Tap("Start");
        Assert.False(oven.isOn);
    }

    [Fact]
    public void Raw_food_that_is_taken_out_while_it_runs_is_done_all_the_same()
    {
        Carry(Toy("steak-raw"), Part<Oven>("Oven with a button").ovenSocket);
        Tap("Start");
        WaitSeconds(1.5f);
        Carry(Toy("steak-raw"), 300, 720);
        WaitSeconds(4);
        Assert.True(Steak.isCooked);
    }

    private void PutSteakIn()
    {
        Tap("oven-door-1");
        Carry(Toy("steak-raw"), Inside);
        Tap("oven-door-3");
    }
}
