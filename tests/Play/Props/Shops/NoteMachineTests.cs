using Content;
using Content.Shops;
using Framework.Custom;

namespace Play;

/// <summary>
/// A machine that sells four toys: the first costs 10, the second 20, and so on. Each banknote and each coin is worth 10. A display shows
/// the credit, and the button of each toy that the child can buy for it is green. Now and then, the machine gives a banknote back.
/// </summary>
public class NoteMachineTests() : PropTest(FurnishRoom)
{
    private const string NOTE = "banknote-pink";
    private const int TOYS_ON_SHOW = 4; // one of each kind; these are never sold
    private const int FULL_STOCK = 5; // of each kind

    // How likely the machine gives money back, in percent. It is set after each visit, which begins with another chance.
    private const float NEVER = 0;
    private const float ALWAYS = 100;

    private static VendingMachineNew Machine => Part<VendingMachineNew>("Note machine");

    /// <summary>How many toys there are, on show and sold: everything but the money.</summary>
    private static int ToyCount => All<Draggable>().Count(item => !item.Name.StartsWith("banknote") && item.Name != "coin");

    private static string Credit => Machine.GetComponentBelow<VendingCreditDisplay>()!.GetComponent<TextMesh>()!.Text;

    /// <summary>How many toys have a green button.</summary>
    private static int AffordableCount => Machine.GetComponentsBelow<SpriteRenderer>().Count(face => face.Name == "buy-button-yes");

    private static void FurnishRoom(Stage room)
    {
        room.AddNoteMachine(683, 610);
        room.AddToy(Banknotes.Pink, 300, 700);
        room.AddCoin(400, 700);
    }

    [Fact]
    public void Notes_and_coins_add_up_and_buy_what_has_a_green_button()
    {
        Machine.ReturnChance = NEVER;
        Pay(NOTE);
        AssertShows(credit: "10", affordable: 1);
        LeaveAndComeBack();
        Machine.ReturnChance = NEVER;
        AssertShows(credit: "10", affordable: 1);
        Pay("coin");
        AssertShows(credit: "20", affordable: 2);

        Tap(Machine.items[2].clickable); // too dear
        Tap(Machine.items[1].clickable);
        WaitSeconds(2);
        Assert.Equal("0", Credit);
        Assert.Equal("yo-yo(Clone)", Machine.itemSocket.Elements.Single().Name);
        Assert.Equal(TOYS_ON_SHOW + 1, ToyCount);

        // The child keeps what was bought.
        Carry(Machine.itemSocket.Elements[0].GetComponent<Draggable>()!, 1000, 700);
        LeaveAndComeBack();
        Assert.Equal(0, Machine.itemSocket.Count);
        Assert.Equal(TOYS_ON_SHOW + 1, ToyCount);
    }

    [Fact]
    public void A_note_that_is_given_back_stays_in_the_slot_for_the_child()
    {
        Machine.ReturnChance = ALWAYS;
        float slotAtRest = Machine.moneySocket!.Transform.LocalY;
        Pay(NOTE);
        Assert.Equal("0", Credit);
        AssertSlotOffersNote();
        Carry(Toy(NOTE), 300, 700);

        // The child leaves while the slot draws the note in.
        Hold(Toy(NOTE), Machine.moneySocket.Transform.PositionXY).Up();
        WaitSeconds(0.4f);
        LeaveAndComeBack();
        AssertSlotOffersNote();
        Carry(Toy(NOTE), 300, 700);

        Machine.ReturnChance = NEVER;
        Pay(NOTE);
        Assert.Equal("10", Credit);

        void AssertSlotOffersNote()
        {
            Assert.Equal(1, Machine.moneySocket!.Count);
            Assert.Equal(slotAtRest, Machine.moneySocket.Transform.LocalY);
        }
    }

    [Fact]
    public void Two_of_a_kind_lie_side_by_side_in_the_tray()
    {
        Machine.AddCredit(20);
        for (int i = 0; i < 2; i++)
        {
            Tap(Machine.items[0].clickable);
            WaitSeconds(2);
        }
        float[] places = [.. Machine.itemSocket.Elements.Select(toy => toy.Transform.X)];
        Assert.InRange(MathF.Abs(places[1] - places[0]), 0.1f, 0.2f); // both can be seen
    }

    [Fact]
    public void What_is_sold_out_looks_so_until_it_is_there_again()
    {
        // Buys all teddy bears, and leaves while the last one is still falling. At the next visit, the machine is full again.
        VendingItem teddy = Machine.items[0];
        Machine.AddCredit(100);
        for (int left = teddy.amount; left > 0; left--)
        {
            Tap(teddy.clickable);
            if (left > 1) WaitSeconds(1.5f);
        }
        LeaveAndComeBack();
        Assert.Equal(FULL_STOCK, Machine.items[0].amount);
        Assert.Equal(TOYS_ON_SHOW + FULL_STOCK, ToyCount);
        AssertTeddyIsSoldOut(false);

        // During a visit, a sold-out toy is there again after 30 seconds.
        Machine.items[0].amount = 1;
        Tap(Machine.items[0].clickable);
        AssertTeddyIsSoldOut(true);
        WaitSeconds(31);
        AssertTeddyIsSoldOut(false);
    }

    private static void AssertShows(string credit, int affordable)
    {
        Assert.Equal(credit, Credit);
        Assert.Equal(affordable, AffordableCount);
    }

    /// <summary>Checks the sign, and the buttons: there is enough credit for any toy, so all are green unless one is sold out.</summary>
    private static void AssertTeddyIsSoldOut(bool isSoldOut)
    {
        Assert.Equal(isSoldOut, IsShown("sold-out"));
        Assert.Equal(!isSoldOut, AffordableCount == TOYS_ON_SHOW);
    }

    /// <summary>Puts money into the slot, and waits until it can be seen again: in the slot, or grown back.</summary>
    private void Pay(string money)
    {
        Carry(Toy(money), Machine.moneySocket!);
        WaitUntil(() => Toy(money).GameObject.IsActiveInHierarchy);
        WaitSeconds(1);
    }
}
