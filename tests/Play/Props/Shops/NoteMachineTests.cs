using Content;
using Content.Shops;
using Framework.Custom;

namespace Play;

public class NoteMachineTests() : PropTest(FurnishRoom)
{
    private static VendingMachineNew Machine => Part<VendingMachineNew>("Note machine");

    private static int Toys => All<Draggable>().Count(item => !item.Name.StartsWith("banknote") && item.Name != "coin");

    private static string Credit => Machine.GetComponentBelow<VendingCreditDisplay>()!.GetComponent<TextMesh>()!.Text;

    private static int Lit => Machine.GetComponentsBelow<SpriteRenderer>().Count(face => face.Name == "buy-button-yes");

    private static void FurnishRoom(Stage room)
    {
        room.AddNoteMachine(683, 610);
        room.AddToy(Banknotes.Pink, 300, 700);
        room.AddCoin(400, 700);
    }

    [Fact]
    public void Notes_and_coins_add_up_and_buy_what_has_a_green_button()
    {
        Machine.ReturnChance = 0;
        Pay();
        Assert.Equal(("10", 1), (Credit, Lit));
        LeaveAndComeBack();
        Machine.ReturnChance = 0;
        Assert.Equal(("10", 1), (Credit, Lit));
        Pay("coin");
        Assert.Equal(("20", 2), (Credit, Lit));

        Tap(Machine.items[2].clickable); // too dear
        Tap(Machine.items[1].clickable);
        WaitSeconds(2);
        Assert.Equal(("0", "yo-yo(Clone)", 5), (Credit, Machine.itemSocket.Elements.Single().Name, Toys));
        Carry(Machine.itemSocket.Elements[0].GetComponent<Draggable>()!, 1000, 700);
        LeaveAndComeBack();
        Assert.Equal((0, 5), (Machine.itemSocket.Count, Toys)); // it stays with the child
    }

    [Fact]
    public void A_note_that_is_given_back_stays_in_the_slot_for_the_child()
    {
        Machine.ReturnChance = 100;
        float rest = Machine.moneySocket!.Transform.LocalY;
        Pay();
        Assert.Equal(("0", 1, rest), (Credit, Machine.moneySocket.Count, Machine.moneySocket.Transform.LocalY));
        Carry(Toy("banknote-pink"), 300, 700);

        Hold(Toy("banknote-pink"), Machine.moneySocket.Transform.PositionXY).Up();
        WaitSeconds(0.4f);
        LeaveAndComeBack(); // while the slot draws it in
        Assert.Equal((1, rest), (Machine.moneySocket!.Count, Machine.moneySocket.Transform.LocalY));
        Carry(Toy("banknote-pink"), 300, 700);
        Machine.ReturnChance = 0;
        Pay();
        Assert.Equal("10", Credit);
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
        Assert.InRange(MathF.Abs(places[1] - places[0]), 0.1f, 0.2f);
    }

    [Fact]
    public void What_is_sold_out_looks_so_until_it_is_there_again()
    {
        VendingItem teddy = Machine.items[0];
        Machine.AddCredit(100);
        for (int left = teddy.amount; left > 0; left--)
        {
            Tap(teddy.clickable);
            if (left > 1) WaitSeconds(1.5f);
        }
        LeaveAndComeBack(); // the last one is still falling
        Assert.Equal((5, 9), (Machine.items[0].amount, Toys)); // and it is full again
        Assert.Equal((false, true), (IsShown("sold-out"), Lit == 4));

        Machine.items[0].amount = 1;
        Tap(Machine.items[0].clickable);
        Assert.Equal((true, false), (IsShown("sold-out"), Lit == 4));
        WaitSeconds(31);
        Assert.Equal((false, true), (IsShown("sold-out"), Lit == 4));
    }

    private void Pay(string money = "banknote-pink")
    {
        Carry(Toy(money), Machine.moneySocket!);
        WaitUntil(() => Toy(money).GameObject.IsActiveInHierarchy);
        WaitSeconds(1);
    }
}
