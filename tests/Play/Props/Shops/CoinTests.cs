using Content;
using Content.Shops;

namespace Play;

public class CoinTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddCoinMachine(300, 640);
        Piece machine = room.AddFurniture("Machine", 800, 640, shadowRadius: 100);
        machine.Put(Pictures.Arcade.CoinMachine);
        (Holder slot, Switch paid) = machine.AddCoinSlot(0, -200);
        slot.Received.TurnsOn(paid);
        room.AddCoin(500, 700);
        room.AddClothing(Clothes.Cap, 1100, 740).TakesMoney();
    }

    [Fact]
    public void A_slot_swallows_its_coin_which_grows_back()
    {
        Draggable coin = Toy("coin");
        Vector2 home = coin.Transform.PositionXY;
        Carry(coin, Part<Socket>("Coin slot/Inside"));
        Assert.False(coin.GameObject.IsActiveInHierarchy);
        Assert.True(IsShown("Coin slot/coin-slot-front-paid"));
        Assert.Equal(0, Part<Socket>("Coin slot/Inside").Count);

        WaitSeconds(8);
        Assert.True(coin.GameObject.IsActiveInHierarchy);
        Assert.Equal(home, coin.Transform.PositionXY);
    }

    [Fact]
    public void A_coin_for_the_busker_stays_in_the_cap_until_a_finger_takes_it()
    {
        Carry(Toy("coin"), Toy("cap").draggableCollider!.Bounds.Center.XY());
        LeaveAndComeBack();
        Assert.True(Toy("coin").IsChildOf(Toy("cap")));

        Carry(Toy("coin"), 400, 740);
        Assert.False(Toy("coin").IsChildOf(Toy("cap")));
    }

    [Fact]
    public void The_coin_machine_always_has_another_one()
    {
        for (int taken = 1; taken <= 3; taken++)
        {
            Tap("Coin machine");
            WaitSeconds(1);
            Tap("Coin machine");
            WaitSeconds(1);
            Draggable coin = Assert.Single(Part<Transform>("Coin tray").GetComponentsBelow<Draggable>());
            Carry(coin, 500 + 50 * taken, 740);
        }
        LeaveAndComeBack();
        Assert.Equal(5, All<Draggable>().Count);
        Carry(Toy("coin(Clone)"), Part<Socket>("Coin slot/Inside"));
        Assert.Equal(4, All<Draggable>().Count);
    }
}
