using Content;
using Content.Shops;
using Framework.Custom;

namespace Play;

public class SnackMachineTests() : PropTest(FurnishRoom)
{
    private const int IN_THE_ROWS = 9;
    private const int COINS = 4;

    private static VendingMachine Machine => Part<VendingMachine>("Snack machine");

    /// <summary>Those in the rows, and all that there are.</summary>
    private static (int, int) Snacks =>
        (Machine.machineItems.Sum(row => row.items.Count), All<Draggable>().Count(item => item.Name != "coin"));

    private static int CoinsLeft => All<Draggable>().Count(item => item.Name == "coin");

    private static void FurnishRoom(Stage room)
    {
        room.AddSnackMachine(683, 610);
        for (int i = 0; i < COINS; i++) room.AddCoin(200 + 60 * i, 720);
    }

    [Fact]
    public void A_coin_buys_one_snack_and_that_is_there_again_later()
    {
        Assert.Null(Reach.FindTouchableSpot(Part<Clickable>("Apple button"))); // nobody has paid
        for (int bought = 1; bought <= 3; bought++)
        {
            Buy("Apple");
            Assert.Equal(("red-apple", false), (Machine.endSocket.Elements.Single().Name, IsShown("snack-machine-lights")));
            Assert.Equal(Vector3.Zero, Machine.endSocket.Elements[0].Transform.LocalPosition); // the flap is open, and hides nothing
            Assert.Equal((IN_THE_ROWS - bought, IN_THE_ROWS), Snacks);
        }

        Pay();
        Tap("Apple button"); // that row is empty
        Assert.True(IsShown("snack-machine-lights"));
        Tap("Cookie button");
        WaitSeconds(13);
        Assert.Equal((IN_THE_ROWS, IN_THE_ROWS + COINS), Snacks);
        int[] places = [.. Machine.machineItems[0].items.Select(item => (int)MathF.Round(Board.Pixels(item.LocalX)))];
        Assert.Equal([100, 50, 0], places); // the first to go is in front again
    }

    [Theory]
    [InlineData(0.1f)] // the coin is on its way in
    [InlineData(0.4f)]
    [InlineData(1.2f)] // what was bought is pushed, or falls
    public void Nothing_paid_for_is_lost_or_doubled_when_the_room_is_saved_meanwhile(float moment)
    {
        foreach (Action save in new Action[] { PauseAndResume, LeaveAndComeBack })
        {
            int coins = CoinsLeft;
            Hold(Toy("coin"), Machine.coinSocket!.Transform.PositionXY).Up();
            WaitSeconds(moment);
            save();
            WaitSeconds(1);
            Assert.Equal((coins - 1, true), (CoinsLeft, IsShown("snack-machine-lights")));

            int snacks = Snacks.Item2;
            Tap("Juice button");
            WaitSeconds(moment);
            save();
            Assert.Equal((IN_THE_ROWS, snacks + 1), Snacks);
            WaitSeconds(13);
            save();
            Assert.Equal((IN_THE_ROWS, snacks + 1), Snacks);
            Assert.Equal((1, false), (Machine.endSocket.Count, IsShown("snack-machine-lights")));
        }
    }

    private void Pay() => Carry(Toy("coin"), Machine.coinSocket!);

    private void Buy(string snack)
    {
        Pay();
        Tap($"{snack} button");
        WaitSeconds(1.5f);
    }
}
