using Content;
using static Content.Pictures.LivingRoom;

namespace Play;

/// <summary>
/// Tests the words in which furniture is described, which are methods such as <c>AddSwitch</c> and <c>TurnsOnWhileFull</c>. The tests play
/// with a machine that is made with some of them: it has a coin slot, and a button that makes it run for two seconds.
/// </summary>
public class FurnitureWordTests() : PropTest(FurnishRoom)
{
    // What the machine's display shows.
    private const string AT_REST = "000";
    private const string JUST_STARTED = "002";
    private const string SAVED = "SAVED"; // tells that the machine was told of the save

    private static string Display => Part<TextMesh>("Lettering").Text;

    private static void FurnishRoom(Stage room)
    {
        Piece machine = room.AddFurniture("Machine", 600, 640, shadowRadius: 140).Layers(ButtonCupboard);
        (Holder slot, Switch paid) = machine.AddCoinSlot(90, -80);
        slot.TurnsOnWhileFull(paid);
        room.AddCoin(300, 700);
        room.AddToy(Icons.Rock, Stuff.Stone, 400, 700, height: 36);

        TextMesh display = machine.AddDigits(AT_REST, 0, -190, size: 40);
        Switch running = machine.AddSwitch();
        running.AddButton(ButtonRed, ButtonRedPressed, -52, -80).TurnsOn(running).Event.WireSet(() => display.Text, JUST_STARTED);
        running.TurnsOffAfter(2).Event.WireSet(() => display.Text, AT_REST);
        machine.BeforeSave().Event.WireSet(() => display.Text, SAVED);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_button_sleeps_while_its_machine_runs(bool leaves)
    {
        Tap("Machine/button-red");
        Assert.True(IsShown("button-red/button-red-pressed"));
        if (leaves) LeaveAndComeBack();
        Press(Part<Clickable>("Machine/button-red")).Up(); // does nothing, or the display would change
        Assert.Equal(leaves ? SAVED : JUST_STARTED, Display);

        WaitSeconds(2.3f);

        Assert.Equal(AT_REST, Display);
        Assert.False(IsShown("button-red/button-red-pressed"));
        Tap("Machine/button-red");
        Assert.Equal(JUST_STARTED, Display);
    }

    [Theory, InlineData("coin", true), InlineData("rock", false)]
    public void A_slot_takes_coins_only(string thing, bool isPaid)
    {
        Carry(Toy(thing), Part<Socket>("Coin slot/Inside"));

        Assert.Equal(isPaid, IsShown("coin-slot-front-paid"));
    }
}
