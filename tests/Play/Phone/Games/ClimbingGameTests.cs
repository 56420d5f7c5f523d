using Content;
using Framework.Extensions;
using static Framework.Extensions.PhoneJumpingNinjaPlatform.PlatformType;

namespace Play;

public class ClimbingGameTests() : PhoneGameTest<PhoneJumpingNinja>(ClimbingGame.Task)
{
    private const float JUMPS_FOR = 0.5f; // seconds, until it stands

    [Fact]
    public void It_hops_from_wall_to_wall_past_new_storeys()
    {
        StartRound();
        for (int jump = 1; jump <= 12; jump++)
        {
            bool toLeft = jump % 3 == 0; // now and then straight up
            Jump(toLeft, Normal);
            Assert.Equal((jump, toLeft), (PhoneGame.Score, PhoneGame.ninjaCharacter.X < PhoneGame.Transform.X));
            Assert.Equal(LedgeUnderFeet(toLeft).Transform.Y, PhoneGame.ninjaCharacter.Y, 0.01f);
        }
    }

    [Fact]
    public void It_is_off_a_crumbling_ledge_in_time_or_falls()
    {
        StartRound();
        Jump(toLeft: false, Weak);
        Jump(toLeft: true, Normal);
        WaitSeconds(1.5f);
        Assert.Equal((true, 2), (PhoneGame.gameIsRunning, PhoneGame.Score));

        Jump(toLeft: false, Weak);
        WaitSeconds(1.2f);
        Assert.Equal((false, 3, 3), (PhoneGame.gameIsRunning, PhoneGame.Score, SavedHighScore));
        Assert.True(PhoneGame.ninjaCharacter.Y < LedgeUnderFeet(left: true).Transform.Y - 1);

        StartRound();
        WaitSeconds(1.5f);
        Assert.Equal(LedgeUnderFeet(left: true).Transform.Y, PhoneGame.ninjaCharacter.Y, 0.01f);
        Assert.Equal(Pictures.Phone.ClimberStand1.Value, PhoneGame.ninjaCharacter.GetComponentBelow<SpriteRenderer>()!.Sprite);
    }

    [Fact]
    public void No_point_is_won_on_a_cactus_or_after_the_time_is_up()
    {
        StartRound();
        Jump(toLeft: false, Prohibited);
        Assert.Equal((false, 0), (PhoneGame.gameIsRunning, PhoneGame.Score));

        StartRound();
        NextLedge(left: false).ForceChangeToNormal();
        TapOnScreen(ToScreen(new(3, 0)));
        PhoneGame.StopGame();
        WaitSeconds(JUMPS_FOR);
        Assert.Equal(0, PhoneGame.Score);
    }

    // Which storey is next: the one before the climber's own, round and round.
    private PhoneJumpingNinjaPlatform NextLedge(bool left)
    {
        int next = (PhoneGame.currentWallPairIndex + PhoneGame.walls.Length - 1) % PhoneGame.walls.Length;
        return PhoneGame.walls[next].platforms[left ? 0 : 1];
    }

    private PhoneJumpingNinjaPlatform LedgeUnderFeet(bool left) =>
        PhoneGame.walls[PhoneGame.currentWallPairIndex].platforms[left ? 0 : 1];

    private void Jump(bool toLeft, PhoneJumpingNinjaPlatform.PlatformType onto)
    {
        PhoneJumpingNinjaPlatform ledge = NextLedge(toLeft);
        ledge.currentPlatformType = onto;
        ledge.ChangeToCurrentPlatformType();
        TapOnScreen(ToScreen(new(toLeft ? -3 : 3, 0)));
        WaitSeconds(JUMPS_FOR);
    }
}
