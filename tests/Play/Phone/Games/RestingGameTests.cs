using Content;
using Framework.Extensions;

namespace Play;

public class RestingFruitGameTests() : RestingGameTest<PhoneFruitNinja>(FruitGame.Task);

public class RestingClimbingGameTests() : RestingGameTest<PhoneJumpingNinja>(ClimbingGame.Task);

public class RestingBeeGameTests() : RestingGameTest<PhoneJukeObstacles>(BeeGame.Task);

/// <summary>Tests that a game on the phone allocates no memory while it runs and nobody touches it.</summary>
public abstract class RestingGameTest<T>(PhoneTask task) : PhoneGameTest<T>(task) where T : PhoneMiniGameBase
{
    [Fact]
    public void Untouched_it_allocates_nothing()
    {
        EmptyStreet();
        WaitSeconds(30);
        long bytesBeforeRound = BytesAllocatedBy(() => WaitSeconds(10));

        PhoneGame.gamePlayDuration = 900; // seconds: longer than this test
        StartRound();
        WaitSeconds(60);

        // A picture costs memory when it is first shown. Which ones are shown is left to chance, so some come only after minutes. The game
        // is measured again and again until no new picture has come for 20 seconds.
        long fewestBytes = long.MaxValue;
        for (int stretch = 0; stretch < 40 && fewestBytes > 0; stretch++)
        {
            long bytes = BytesAllocatedBy(() => WaitSeconds(20));
            fewestBytes = Math.Min(fewestBytes, bytes);
        }
        Assert.Equal(0, bytesBeforeRound);
        Assert.Equal(0, fewestBytes);
    }

    /// <summary>Destroys all that is in the street behind the phone, so that only the game is measured.</summary>
    private static void EmptyStreet()
    {
        foreach (GameObject root in SaveScene.GetRoots().ToList()) Object.DestroyNow(root);
        foreach (GameObject root in Rooms.CurrentRoom!.StaticHierarchy.Find().GetRoots().ToList()) Object.DestroyNow(root);
    }
}
