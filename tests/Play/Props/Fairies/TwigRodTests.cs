using Content;
using Content.Fairies;
using Framework.Custom;

namespace Play;

public class TwigRodTests() : PropTest(FurnishRoom)
{
    private const string ROD = "Twig rod/Rod";

    private static int Fish => Rod.FishSocket.Count;

    private static CorvelleTwoFishingRod Rod => Part<CorvelleTwoFishingRod>(ROD);

    private static bool Bites => IsShown($"{ROD}/Cast/Bitten");

    private static void FurnishRoom(Stage room) => room.AddTwigRod(700, 690);

    [Fact]
    public void Whoever_pulls_while_it_bites_has_a_fish_and_nobody_else()
    {
        Tap(ROD);
        Assert.True(IsShown($"{ROD}/Cast"));
        WaitSeconds(2);
        Tap(ROD); // too soon
        Assert.Equal((false, 0), (IsShown($"{ROD}/Cast"), Fish));

        for (int caught = 0; caught < 3; caught++)
        {
            Tap(ROD);
            Assert.Equal(0, Fish); // what hung there has fallen off
            WaitUntil(() => Bites, maxSeconds: 6);
            Tap(ROD);
            Assert.Equal((false, 1), (Bites, Fish));
            Assert.Equal(caught + 1, All<Draggable>().Count);
        }
        Tap(ROD);
        WaitUntil(() => Bites, maxSeconds: 6);
        WaitSeconds(3.5f);
        Tap(ROD); // too late
        Assert.Equal(0, Fish);

        Tap(ROD);
        WaitUntil(() => Bites, maxSeconds: 6);
        WaitUntil(() => !Bites, maxSeconds: 4);
        WaitUntil(() => Bites, maxSeconds: 6); // the next one
        Tap(ROD);
        Assert.Equal((false, 1), (IsShown($"{ROD}/Cast"), Fish));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_in_the_water_it_goes_on_fishing_there(bool hasBitten)
    {
        Tap(ROD);
        if (hasBitten) WaitUntil(() => Bites, maxSeconds: 6);
        LeaveAndComeBack();
        Assert.True(IsShown($"{ROD}/Cast/Calm"));
        Assert.False(Bites);
        WaitUntil(() => Bites, maxSeconds: 6);
        Tap(ROD);
        Assert.Equal(1, Fish);
    }
}
