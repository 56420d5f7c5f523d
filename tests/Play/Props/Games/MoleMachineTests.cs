using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class MoleMachineTests() : PropTest(FurnishRoom)
{
    private static WhackAMole Machine => Part<WhackAMole>("Mole machine");

    private static void FurnishRoom(Stage room)
    {
        room.AddMoleMachine(700, 640);
        room.AddCoin(300, 700);
        room.AddToy(MoleMachines.NewHammer(), 400, 700);
    }

    [Fact]
    public void A_mole_counts_once_each_time_it_rises_however_long_the_finger_stays()
    {
        Clickable resting = Part<Clickable>("Mole");
        Tap(resting);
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
        Assert.True(IsShown("coin-slot-front-paid"));
        WaitSeconds(5);
        Assert.Equal((false, "000"), (IsShown("coin-slot-front-paid"), Machine.timerText.Text));

        WaitSeconds(6); // the coin grows back
        PayAndAwaitMole();
        LeaveAndComeBack();
        Assert.False(IsShown("coin-slot-front-paid"));
        WaitSeconds(3);
        Assert.DoesNotContain(Machine.moleActionTransforms, mole => mole.isOn);
    }

    [Fact]
    public void A_hammer_hits_the_mole_that_it_is_held_over()
    {
        PayAndAwaitMole();
        Hold(Toy("hammer"), RisenMole().GetCollider()!.Bounds.Center.XY());
        Assert.Equal("001", Machine.scoreText.Text);
    }

    private static Clickable RisenMole() =>
        Machine.moleActionTransforms.First(mole => mole.m_transform.tweenProgress >= 0).GetRequiredComponent<Clickable>();

    private void PayAndAwaitMole()
    {
        Carry(Toy("coin"), Machine.coinSocket);
        WaitUntil(() => Machine.moleActionTransforms.Any(mole => mole.isOn));
    }
}
