using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class ClawMachineTests() : PropTest(FurnishRoom)
{
    private static ClawMachine Machine => Part<ClawMachine>("Claw machine");

    private static IEnumerable<Draggable> Prizes => All<Draggable>().Where(toy => toy.Name.EndsWith("(Clone)"));

    private static void FurnishRoom(Stage room)
    {
        room.AddClawMachine(700, 640);
        room.AddCoin(300, 700);
    }

    [Fact]
    public void For_a_coin_it_brings_a_toy_to_the_tray_and_another_comes_once_that_is_taken()
    {
        Pay();
        Press(Machine.goDownButton).Up();
        WaitSeconds(5);

        Draggable won = Won()!;
        Assert.Equal(3, Prizes.Count(toy => toy != won));
        Carry(won, 300, 720);
        Assert.Equal(5, Prizes.Count());
        Assert.Equal(Machine.dropPrizeClawPosition, Machine.claw.LocalXY);
    }

    [Fact]
    public void Over_the_chute_it_comes_back_empty_and_without_a_coin_it_stays_where_it_is()
    {
        Tap("Not paid");
        Assert.Equal(Machine.dropPrizeClawPosition, Machine.claw.LocalXY);
        Pay();
        MoveClaw(-0.4f);
        Press(Machine.goDownButton).Up();
        WaitSeconds(2);
        Assert.Equal("claw-face-lose", SpriteOf("Face/claw-face-off"));
        WaitSeconds(3);
        Assert.Null(Won());
        Assert.Equal("claw-face-off", SpriteOf("Face/claw-face-off"));
        Tap("Not paid");
        Pay();
        Assert.True(Machine.hasCoin);
    }

    [Theory, InlineData(0.5f), InlineData(1.4f), InlineData(2f), InlineData(2.3f), InlineData(2.6f)]
    public void Left_in_the_middle_it_is_at_rest_again_and_no_toy_is_lost(float seconds)
    {
        Pay();
        MoveClaw();
        Press(Machine.goDownButton).Up();
        WaitSeconds(seconds);
        Machine.clawMovingLoopSound.Execute();
        LeaveAndComeBack();
        Assert.Equal(0, CountPlaying(Sounds.Arcade.ClawMotor));

        Assert.Equal(4, Prizes.Count(toy => toy.GetComponentAbove<ClickIgnorer>() is not null));
        Assert.All(Prizes, toy => Assert.True(
            toy.GetComponentAbove<ClickIgnorer>() is not null || toy.GetComponentAbove<Socket>() == Machine.wonToySocket));
        Assert.Equal((0, false), (Machine.clawSocket.Count, IsShown("Face/Lights")));
        Pay();
        Assert.True(Machine.hasCoin);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_prize_for_which_the_tray_has_no_room_lands_on_the_floor(bool leaves)
    {
        for (int game = 0; game < 2; game++)
        {
            Pay();
            if (game == 1) MoveClaw(); // where it took the first, there is none now
            Press(Machine.goDownButton).Up();
            if (game == 1 && leaves)
            {
                WaitUntil(() => Machine.clawSocket.Count > 0);
                LeaveAndComeBack();
            }
            WaitSeconds(5);
        }
        Assert.Single(Prizes, toy => toy.GetComponentAbove<Socket>() == Machine.wonToySocket);
        Draggable dropped = Assert.Single(Prizes, toy => !toy.IsChildOf(Machine));
        Carry(dropped, 300, 720);
    }

    private static Draggable? Won() => Machine.wonToySocket.GetComponentBelow<Draggable>();

    private void Pay()
    {
        WaitUntil(() => Toy("coin").GameObject.IsActiveInHierarchy);
        WaitSeconds(1);
        Carry(Toy("coin"), Machine.coinSocket);
    }

    private void MoveClaw(float way = 0.4f)
    {
        Vector2 lever = Machine.clawMovingArm.GetCollider()!.Bounds.Center.XY();
        Finger finger = Press(Machine.clawMovingArm).MoveTo(lever + new Vector2(way, 0));
        WaitSeconds(1.2f);
        finger.Up();
        Assert.Equal(way > 0, Machine.claw.LocalX > 0);
    }
}
