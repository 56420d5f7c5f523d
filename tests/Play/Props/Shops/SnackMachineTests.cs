using Content;
using Content.Shops;
using Framework.Custom;

namespace Play;

/// <summary>
/// A machine with three rows of three snacks. A coin lights its lamps, and lets the child choose a row. The first snack of that row is
/// pushed off and falls into the tray. Some seconds later, there is a new one in the row.
/// </summary>
public class SnackMachineTests() : PropTest(FurnishRoom)
{
    private const int FULL_ROWS = 9; // snacks in all rows
    private const int COINS = 4;
    private const float SECONDS_TO_REFILL = 13;

    private static VendingMachine Machine => Part<VendingMachine>("Snack machine");

    /// <summary>Whether the child has paid, and can choose a snack.</summary>
    private static bool IsPaid => IsShown("snack-machine-lights");

    private static int SnacksInRows => Machine.machineItems.Sum(row => row.items.Count);

    /// <summary>All snacks, whether they are in the rows or sold: everything but the coins.</summary>
    private static int AllSnacks => All<Draggable>().Count(item => item.Name != "coin");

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
            Assert.Equal("red-apple", Machine.endSocket.Elements.Single().Name);
            Assert.False(IsPaid);
            Assert.Equal(Vector3.Zero, Machine.endSocket.Elements[0].Transform.LocalPosition); // the flap is open, and hides nothing
            Assert.Equal(FULL_ROWS - bought, SnacksInRows);
            Assert.Equal(FULL_ROWS, AllSnacks);
        }

        // The row of apples is empty now. So a tap on its button costs nothing, and the last coin buys a cookie.
        Pay();
        Tap("Apple button");
        Assert.True(IsPaid);
        Tap("Cookie button");
        WaitSeconds(SECONDS_TO_REFILL);
        Assert.Equal(FULL_ROWS, SnacksInRows);
        Assert.Equal(FULL_ROWS + COINS, AllSnacks);

        // The new apples stand as the first ones did, in the order in which they will be sold: the one at the right comes first.
        int[] xsOfApples = [.. Machine.machineItems[0].items.Select(item => (int)MathF.Round(Board.Pixels(item.LocalX)))];
        Assert.Equal([100, 50, 0], xsOfApples);
    }

    [Theory]
    [InlineData(0.1f)] // the coin is on its way in
    [InlineData(0.4f)]
    [InlineData(1.2f)] // what was bought is pushed, or falls
    public void Nothing_paid_for_is_lost_or_doubled_when_the_room_is_saved_meanwhile(float moment)
    {
        foreach (Action save in new Action[] { PauseAndResume, LeaveAndComeBack })
        {
            // Saves while the machine takes the coin.
            int coinsBefore = CoinsLeft;
            Hold(Toy("coin"), Machine.coinSocket!.Transform.PositionXY).Up();
            WaitSeconds(moment);
            save();
            WaitSeconds(1);
            Assert.Equal(coinsBefore - 1, CoinsLeft);
            Assert.True(IsPaid);

            // Saves while the machine gives the snack, and again after the row was refilled.
            int snacksBefore = AllSnacks;
            Tap("Juice button");
            WaitSeconds(moment);
            save();
            AssertOneSnackMore();
            WaitSeconds(SECONDS_TO_REFILL);
            save();
            AssertOneSnackMore();
            Assert.Equal(1, Machine.endSocket.Count);
            Assert.False(IsPaid);

            void AssertOneSnackMore()
            {
                Assert.Equal(FULL_ROWS, SnacksInRows);
                Assert.Equal(snacksBefore + 1, AllSnacks);
            }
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
