using Content;
using Content.Games;
using Framework.Actions;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the mole machine. After a coin is paid, moles look out of their holes for half a minute. The machine counts those that are hit.
/// </summary>
public class MoleMachineTests() : PropTest(FurnishRoom)
{
    private static WhackAMole Machine => Part<WhackAMole>("Mole machine");

    private static bool IsPaid => IsShown("coin-slot-front-paid");

    private static void FurnishRoom(Stage room)
    {
        room.AddMoleMachine(700, 640);
        room.AddCoin(300, 700);
        room.AddToy(MoleMachines.NewHammer(), 400, 700);
    }

    [Fact]
    public void A_mole_counts_once_each_time_it_rises_however_long_the_finger_stays()
    {
        Tap(Part<Clickable>("Mole")); // in its hole, where it doesn't count
        Assert.Equal("000", Machine.scoreText.Text);

        PayAndAwaitMole();
        Finger finger = Press(RisenMole());
        WaitSeconds(0.3f);
        finger.Up();
        Assert.Equal("001", Machine.scoreText.Text);
        Assert.StartsWith("mole-", SpriteOf(RisenMole()));
    }

    [Fact]
    public void A_coin_lasts_for_half_a_minute_or_until_the_child_leaves()
    {
        PayAndAwaitMole();
        WaitSeconds(28);
        Assert.True(IsPaid);
        WaitSeconds(5);
        Assert.False(IsPaid);
        Assert.Equal("000", Machine.timerText.Text);

        WaitSeconds(6); // until the coin is back
        PayAndAwaitMole();
        LeaveAndComeBack();
        Assert.False(IsPaid);
        WaitSeconds(3);
        Assert.DoesNotContain(Machine.moleActionTransforms, IsRising);
    }

    [Fact]
    public void A_hammer_hits_the_mole_that_it_is_held_over()
    {
        PayAndAwaitMole();
        Hold(Toy("hammer"), RisenMole().GetCollider()!.Bounds.Center.XY());
        Assert.Equal("001", Machine.scoreText.Text);
    }

    /// <summary>Returns whether a mole is on its way up.</summary>
    private static bool IsRising(ActionTransform mole) => mole.isOn;

    /// <summary>Finds a mole that isn't in its hole. It may be on its way up or down.</summary>
    private static Clickable RisenMole()
    {
        ActionTransform risen = Machine.moleActionTransforms.First(mole => mole.m_transform.tweenProgress >= 0); // -1 in the hole
        return risen.GetRequiredComponent<Clickable>();
    }

    private void PayAndAwaitMole()
    {
        Carry(Toy("coin"), Machine.coinSocket);
        WaitUntil(() => Machine.moleActionTransforms.Any(IsRising));
    }
}
