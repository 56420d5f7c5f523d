using Content;
using Framework.Extensions;
using static Framework.Extensions.PhoneJumpingNinjaPlatform.PlatformType;

namespace Play;

/// <summary>
/// Tests the phone's game in which a climber jumps from storey to storey. Each storey has a ledge on the left and one on the right. A tap
/// on one side of the screen makes the climber jump up to the ledge there, which is firm, crumbles after a second, or bears a cactus.
/// </summary>
public class ClimbingGameTests() : PhoneGameTest<PhoneJumpingNinja>(ClimbingGame.Task)
{
    private const float JUMP_SECONDS = 0.5f; // until the climber stands
    private const float CRUMBLING_SECONDS = 1; // for which a weak ledge still carries the climber

    [Fact]
    public void It_hops_from_wall_to_wall_past_new_storeys()
    {
        StartRound();
        for (int jump = 1; jump <= 12; jump++)
        {
            bool toLeft = jump % 3 == 0; // right, right, left: the second jump to the right goes straight up
            Jump(toLeft, Normal);
            Assert.Equal(jump, PhoneGame.Score);
            Assert.Equal(toLeft, PhoneGame.ninjaCharacter.X < PhoneGame.Transform.X);
            Assert.Equal(LedgeUnderFeet(toLeft).Transform.Y, PhoneGame.ninjaCharacter.Y, 0.01f);
        }
    }

    [Fact]
    public void It_is_off_a_crumbling_ledge_in_time_or_falls()
    {
        StartRound();
        Jump(toLeft: false, Weak);
        Jump(toLeft: true, Normal);
        WaitSeconds(CRUMBLING_SECONDS + 0.5f);
        Assert.True(PhoneGame.gameIsRunning);
        Assert.Equal(2, PhoneGame.Score);

        Jump(toLeft: false, Weak);
        WaitSeconds(CRUMBLING_SECONDS + 0.2f);
        Assert.False(PhoneGame.gameIsRunning);
        Assert.Equal(3, PhoneGame.Score);
        Assert.Equal(3, SavedHighScore);
        Assert.True(PhoneGame.ninjaCharacter.Y < LedgeUnderFeet(left: true).Transform.Y - 1);

        // In the next round, the climber stands on firm ground again.
        StartRound();
        WaitSeconds(CRUMBLING_SECONDS + 0.5f);
        Assert.Equal(LedgeUnderFeet(left: true).Transform.Y, PhoneGame.ninjaCharacter.Y, 0.01f);
        Assert.Equal(Pictures.Phone.ClimberStand1.Value, PhoneGame.ninjaCharacter.GetComponentBelow<SpriteRenderer>()!.Sprite);
    }

    [Fact]
    public void No_point_is_won_on_a_cactus_or_after_the_time_is_up()
    {
        StartRound();
        Jump(toLeft: false, Prohibited);
        Assert.False(PhoneGame.gameIsRunning);
        Assert.Equal(0, PhoneGame.Score);

        StartRound();
        NextLedge(left: false).ForceChangeToNormal();
        TapSide(left: false);
        PhoneGame.StopGame(); // while the climber is in the air
        WaitSeconds(JUMP_SECONDS);
        Assert.Equal(0, PhoneGame.Score);
    }

    /// <summary>Returns a ledge of the next storey up. The storeys take turns: the next one has the index before the present one.</summary>
    private PhoneJumpingNinjaPlatform NextLedge(bool left)
    {
        int next = (PhoneGame.currentWallPairIndex + PhoneGame.walls.Length - 1) % PhoneGame.walls.Length;
        return PhoneGame.walls[next].platforms[left ? 0 : 1];
    }

    /// <summary>Returns a ledge of the storey on which the climber is.</summary>
    private PhoneJumpingNinjaPlatform LedgeUnderFeet(bool left) =>
        PhoneGame.walls[PhoneGame.currentWallPairIndex].platforms[left ? 0 : 1];

    /// <summary>Makes the next ledge one of this kind, lets the climber jump there, and waits until the jump is over.</summary>
    private void Jump(bool toLeft, PhoneJumpingNinjaPlatform.PlatformType onto)
    {
        PhoneJumpingNinjaPlatform ledge = NextLedge(toLeft);
        ledge.currentPlatformType = onto;
        ledge.ChangeToCurrentPlatformType();
        TapSide(toLeft);
        WaitSeconds(JUMP_SECONDS);
    }

    private void TapSide(bool left) => TapOnScreen(ToScreen(new Vector2(left ? -3 : 3, 0)));
}
