using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of two ovens, which bake raw food until it is done, and then until it burns. The oven of a stove is on while its door is shut, and
/// the other, which has no door, is turned on and off by a button.
/// </summary>
public class OvenTests() : PropTest(FurnishRoom)
{
    // The door of the stove's oven, by the picture that it shows.
    private const string SHUT_DOOR = "oven-door-1";
    private const string OPEN_DOOR = "oven-door-3";

    private const float BAKING_SECONDS = 5; // after which food is certainly done, and not yet burnt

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
        WaitSeconds(BAKING_SECONDS - 2);
        Assert.False(Steak.isCooked);
        WaitSeconds(2);
        Assert.True(Steak.isCooked);
        Assert.False(Steak.isBurned);
        Assert.True(IsShown("lamp-ready-on"));
        Assert.True(IsShown("oven-glow"));
        WaitSeconds(4);
        Assert.True(Steak.isBurned);

        Tap(SHUT_DOOR); // opens the door, which turns the oven off
        Assert.False(IsShown("lamp-ready-on"));
        Assert.False(IsShown("oven-glow"));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Oven));
        Carry(Toy("steak-raw"), 1000, 720);
        Assert.Equal(0, Inside.Count);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_in_the_middle_it_is_cold_and_bakes_on_when_it_is_opened_and_shut(bool restarts)
    {
        PutSteakIn();
        WaitSeconds(2);
        if (restarts) Restart();
        else LeaveAndComeBack();

        // The oven is off, though its door is shut.
        Assert.False(IsShown("oven-glow"));
        Assert.Equal(0, CountPlaying(Sounds.Appliance.Oven));
        WaitSeconds(BAKING_SECONDS);
        Assert.False(Steak.isCooked);

        Tap(SHUT_DOOR);
        Tap(OPEN_DOOR);
        WaitSeconds(BAKING_SECONDS);
        Assert.True(Steak.isCooked);
    }

    [Fact]
    public void A_press_on_the_button_of_a_lit_one_bakes_what_was_put_in_meanwhile()
    {
        Oven oven = Part<Oven>("Oven with a button");
        Carry(Toy("steak-raw"), oven.ovenSocket);
        Tap("Start");
        WaitSeconds(BAKING_SECONDS);
        Carry(Toy("steak-raw"), 300, 720);
        Carry(Toy("chicken-raw"), oven.ovenSocket);

        // As there is other food in the oven by now, the button begins anew, and doesn't turn the oven off.
        Tap("Start");
        WaitSeconds(BAKING_SECONDS);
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
        Tap(SHUT_DOOR);
        Carry(Toy("steak-raw"), Inside);
        Tap(OPEN_DOOR);
    }
}
