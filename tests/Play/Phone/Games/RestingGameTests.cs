using Content;
using Framework.Extensions;

namespace Play;

/// <summary>A game on the phone that nobody touches leaves no garbage.</summary>
public class RestingFruitGameTests() : RestingGameTest<PhoneFruitNinja>(FruitGame.Task);

public class RestingClimbingGameTests() : RestingGameTest<PhoneJumpingNinja>(ClimbingGame.Task);

public class RestingBeeGameTests() : RestingGameTest<PhoneJukeObstacles>(BeeGame.Task);

public abstract class RestingGameTest<T>(PhoneTask task) : PhoneGameTest<T>(task) where T : PhoneMiniGameBase
{
    [Fact]
    public void Untouched_it_allocates_nothing()
    {
        foreach (GameObject root in SaveScene.GetRoots().ToList()) Object.DestroyNow(root); // the street has its own test
        foreach (GameObject root in Rooms.CurrentRoom!.StaticHierarchy.Find().GetRoots().ToList()) Object.DestroyNow(root);
        WaitSeconds(30);
        long before = BytesAllocatedBy(() => WaitSeconds(10));

        PhoneGame.gamePlayDuration = 900;
        StartRound();
        WaitSeconds(60);

        // Each picture costs something once, and chance may keep one back for minutes.
        long least = long.MaxValue;
        for (int stretch = 0; stretch < 40 && least > 0; stretch++) least = Math.Min(least, BytesAllocatedBy(() => WaitSeconds(20)));
        Assert.Equal((0, 0), (before, least));
    }
}
