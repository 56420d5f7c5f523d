using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the claw machine. For a coin, its button sends the claw down for a toy behind the glass, which then falls into the tray. As soon
/// as a finger takes the toy away, another one appears behind the glass.
/// </summary>
public class ClawMachineTests() : PropTest(FurnishRoom)
{
    private const int TOYS_BEHIND_GLASS = 4;
    private const float GAME_SECONDS = 5; // enough for a whole game

    private static ClawMachine Machine => Part<ClawMachine>("Claw machine");

    /// <summary>All toys that the machine has made, wherever they are. They are copies of templates, as their names tell.</summary>
    private static IEnumerable<Draggable> Prizes => All<Draggable>().Where(toy => toy.Name.EndsWith("(Clone)"));

    private static Draggable? ToyInTray => Machine.wonToySocket.GetComponentBelow<Draggable>();

    private static void FurnishRoom(Stage room)
    {
        room.AddClawMachine(700, 640);
        room.AddCoin(300, 700);
    }

    [Fact]
    public void For_a_coin_it_brings_a_toy_to_the_tray_and_another_comes_once_that_is_taken()
    {
        Pay();
        SendClawDown();
        WaitSeconds(GAME_SECONDS);

        Draggable won = ToyInTray!;
        Assert.Equal(TOYS_BEHIND_GLASS - 1, Prizes.Count(toy => toy != won));
        Carry(won, 300, 720);
        Assert.Equal(TOYS_BEHIND_GLASS + 1, Prizes.Count()); // with the one that was won
        AssertClawIsOverChute();
    }

    [Fact]
    public void Over_the_chute_it_comes_back_empty_and_without_a_coin_it_stays_where_it_is()
    {
        Tap("Not paid"); // covers the button until somebody pays
        AssertClawIsOverChute();

        Pay();
        MoveClaw(toTheRight: false); // back over the chute, where there is no toy
        SendClawDown();
        WaitSeconds(2);
        Assert.Equal("claw-face-lose", SpriteOf("Face/claw-face-off"));
        WaitSeconds(3);
        Assert.Null(ToyInTray);
        Assert.Equal("claw-face-off", SpriteOf("Face/claw-face-off"));

        Tap("Not paid");
        Pay();
        Assert.True(Machine.hasCoin);
    }

    [Theory, InlineData(0.5f), InlineData(1.4f), InlineData(2f), InlineData(2.3f), InlineData(2.6f)]
    public void Left_in_the_middle_it_is_at_rest_again_and_no_toy_is_lost(float seconds)
    {
        Pay();
        MoveClaw(toTheRight: true);
        SendClawDown();
        WaitSeconds(seconds);
        Machine.clawMovingLoopSound.Execute(); // as if a finger had just pressed the lever
        LeaveAndComeBack();
        Assert.Equal(0, CountPlaying(Sounds.Arcade.ClawMotor));

        Assert.Equal(TOYS_BEHIND_GLASS, Prizes.Count(IsBehindGlass));
        Assert.All(Prizes, toy => Assert.True(IsBehindGlass(toy) || IsInTray(toy)));
        Assert.Equal(0, Machine.clawSocket.Count);
        Assert.False(IsShown("Face/Lights"));
        Pay();
        Assert.True(Machine.hasCoin);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_prize_for_which_the_tray_has_no_room_lands_on_the_floor(bool leaves)
    {
        Pay();
        SendClawDown();
        WaitSeconds(GAME_SECONDS);

        Pay();
        MoveClaw(toTheRight: true); // where the claw took the first toy, there is none now
        SendClawDown();
        if (leaves)
        {
            WaitUntil(() => Machine.clawSocket.Count > 0);
            LeaveAndComeBack();
        }
        WaitSeconds(GAME_SECONDS);

        Assert.Single(Prizes, IsInTray);
        Draggable dropped = Assert.Single(Prizes, toy => !toy.IsChildOf(Machine));
        Carry(dropped, 300, 720); // fails if no finger can reach the toy
    }

    private static bool IsBehindGlass(Draggable toy) => toy.GetComponentAbove<ClickIgnorer>() is not null;

    private static bool IsInTray(Draggable toy) => toy.GetComponentAbove<Socket>() == Machine.wonToySocket;

    private static void AssertClawIsOverChute() => Assert.Equal(Machine.dropPrizeClawPosition, Machine.claw.LocalXY);

    /// <summary>
    /// Puts the coin into the machine, as soon as it is back after the last game. The claw then moves over a toy by itself.
    /// </summary>
    private void Pay()
    {
        WaitUntil(() => Toy("coin").GameObject.IsActiveInHierarchy);
        WaitSeconds(1);
        Carry(Toy("coin"), Machine.coinSocket);
    }

    private void SendClawDown() => Press(Machine.goDownButton).Up();

    /// <summary>
    /// Holds the lever until the claw is at one end of its rail. The left end is over the chute, and the right one over the last toy.
    /// </summary>
    private void MoveClaw(bool toTheRight)
    {
        const float FINGER_OFFSET = 0.4f; // units from the middle of the lever

        Vector2 lever = Machine.clawMovingArm.GetCollider()!.Bounds.Center.XY();
        Finger finger = Press(Machine.clawMovingArm).MoveTo(lever + new Vector2(toTheRight ? FINGER_OFFSET : -FINGER_OFFSET, 0));
        WaitSeconds(1.2f);
        finger.Up();
        Assert.Equal(toTheRight, Machine.claw.LocalX > 0); // the middle of the machine is at 0
    }
}
