using Content;
using Content.Fairies;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the twig rod. A tap casts it, and some seconds later a fish bites for a while. A second tap pulls out the rod, with a fish if one
/// is biting.
/// </summary>
public class TwigRodTests() : PropTest(FurnishRoom)
{
    private const string ROD = "Twig rod/Rod";
    private const float LONGEST_WAIT_SECONDS = 6; // for a fish to bite

    private static int FishOnHook => Part<CorvelleTwoFishingRod>(ROD).FishSocket.Count;

    private static bool IsCast => IsShown($"{ROD}/Cast");

    private static bool IsBiting => IsShown($"{ROD}/Cast/Bitten");

    private static void FurnishRoom(Stage room) => room.AddTwigRod(700, 690);

    [Fact]
    public void Whoever_pulls_while_it_bites_has_a_fish_and_nobody_else()
    {
        Tap(ROD);
        Assert.True(IsCast);
        WaitSeconds(2);
        Tap(ROD); // too soon
        Assert.False(IsCast);
        Assert.Equal(0, FishOnHook);

        for (int fishBefore = 0; fishBefore < 3; fishBefore++)
        {
            Tap(ROD);
            Assert.Equal(0, FishOnHook); // the last fish has fallen off
            AwaitBite();
            Tap(ROD);
            Assert.False(IsBiting);
            Assert.Equal(1, FishOnHook);
            Assert.Equal(fishBefore + 1, All<Draggable>().Count); // with the fish on the ground
        }

        Tap(ROD);
        AwaitBite();
        WaitSeconds(CorvelleTwoFishingRod.BITE_SECONDS + 0.5f);
        Tap(ROD); // too late: the fish has escaped
        Assert.Equal(0, FishOnHook);

        // After a fish that has escaped, the next one bites without another tap.
        Tap(ROD);
        AwaitBite();
        WaitUntil(() => !IsBiting, maxSeconds: 4);
        AwaitBite();
        Tap(ROD);
        Assert.False(IsCast);
        Assert.Equal(1, FishOnHook);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_in_the_water_it_goes_on_fishing_there(bool hasBitten)
    {
        Tap(ROD);
        if (hasBitten) AwaitBite();
        LeaveAndComeBack();
        Assert.True(IsShown($"{ROD}/Cast/Calm"));
        Assert.False(IsBiting);
        AwaitBite();
        Tap(ROD);
        Assert.Equal(1, FishOnHook);
    }

    private void AwaitBite() => WaitUntil(() => IsBiting, LONGEST_WAIT_SECONDS);
}
