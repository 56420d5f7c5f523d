using Content;
using static Content.Pictures.LivingRoom;

namespace Play;

/// <summary>What furniture is built from, on one machine that has some of each.</summary>
public class FurnitureWordTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        Piece machine = room.AddFurniture("Machine", 600, 640, shadowRadius: 140).Layers(ButtonCupboard);
        (Holder slot, Switch paid) = machine.AddCoinSlot(90, -80);
        slot.TurnsOnWhileFull(paid);
        room.AddCoin(300, 700);
        room.AddToy(Icons.Rock, Stuff.Stone, 400, 700, height: 36);

        TextMesh display = machine.AddDigits("000", 0, -190, size: 40);
        Switch running = machine.AddSwitch();
        running.AddButton(ButtonRed, ButtonRedPressed, -52, -80).TurnsOn(running).Event.WireSet(() => display.Text, "002");
        running.TurnsOffAfter(2).Event.WireSet(() => display.Text, "000");
        machine.BeforeSave().Event.WireSet(() => display.Text, "SAVED");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_button_sleeps_while_its_machine_runs(bool leaves)
    {
        Tap("Machine/button-red");
        Assert.True(IsShown("button-red/button-red-pressed"));
        if (leaves) LeaveAndComeBack();
        Press(Part<Clickable>("Machine/button-red")).Up();
        Assert.Equal(leaves ? "SAVED" : "002", Display());

        WaitSeconds(2.3f);

        Assert.Equal(("000", false), (Display(), IsShown("button-red/button-red-pressed")));
        Tap("Machine/button-red");
        Assert.Equal("002", Display());
    }

    [Theory, InlineData("coin", true), InlineData("rock", false)]
    public void A_slot_takes_coins_only(string what, bool isPaid)
    {
        Carry(Toy(what), Part<Socket>("Coin slot/Inside"));

        Assert.Equal(isPaid, IsShown("coin-slot-front-paid"));
    }

    private static string Display() => Part<TextMesh>("Lettering").Text;
}
