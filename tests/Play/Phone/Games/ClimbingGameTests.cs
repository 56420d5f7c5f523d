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
        Play();
        for (int jump = 1; jump <= 12; jump++)
        {
            bool toLeft = jump % 3 == 0; // now and then straight up
            Jump(toLeft, Normal);
            Assert.Equal((jump, toLeft), (Played.Score, Played.ninjaCharacter.X < Played.Transform.X));
            Assert.Equal(LedgeUnderFeet(toLeft).Transform.Y, Played.ninjaCharacter.Y, 0.01f);
        }
    }

    [Fact]
    public void It_is_off_a_crumbling_ledge_in_time_or_falls()
    {
        Play();
        Jump(toLeft: false, Weak);
        Jump(toLeft: true, Normal);
        WaitSeconds(1.5f);
        Assert.Equal((true, 2), (Played.gameIsRunning, Played.Score));

        Jump(toLeft: false, Weak);
        WaitSeconds(1.2f);
        Assert.Equal((false, 3, 3), (Played.gameIsRunning, Played.Score, KeptBest));
        Assert.True(Played.ninjaCharacter.Y < LedgeUnderFeet(left: true).Transform.Y - 1);

        Play();
        WaitSeconds(1.5f);
        Assert.Equal(LedgeUnderFeet(left: true).Transform.Y, Played.ninjaCharacter.Y, 0.01f);
        Assert.Equal(Pictures.Phone.ClimberStand1.Value, Played.ninjaCharacter.GetComponentBelow<SpriteRenderer>()!.Sprite);
    }

    [Fact]
    public void No_point_is_won_on_a_cactus_or_after_the_time_is_up()
    {
        Play();
        Jump(toLeft: false, Prohibited);
        Assert.Equal((false, 0), (Played.gameIsRunning, Played.Score));

        Play();
        NextLedge(left: false).ForceChangeToNormal();
        TapOnScreen(OnScreen(new(3, 0)));
        Played.StopGame();
        WaitSeconds(JUMPS_FOR);
        Assert.Equal(0, Played.Score);
    }

    // Which storey is next: the one before the climber's own, round and round.
    private PhoneJumpingNinjaPlatform NextLedge(bool left)
    {
        int next = (Played.currentWallPairIndex + Played.walls.Length - 1) % Played.walls.Length;
        return Played.walls[next].platforms[left ? 0 : 1];
    }

    private PhoneJumpingNinjaPlatform LedgeUnderFeet(bool left) =>
        Played.walls[Played.currentWallPairIndex].platforms[left ? 0 : 1];

    private void Jump(bool toLeft, PhoneJumpingNinjaPlatform.PlatformType onto)
    {
        PhoneJumpingNinjaPlatform ledge = NextLedge(toLeft);
        ledge.currentPlatformType = onto;
        ledge.ChangeToCurrentPlatformType();
        TapOnScreen(OnScreen(new(toLeft ? -3 : 3, 0)));
        WaitSeconds(JUMPS_FOR);
    }
}
