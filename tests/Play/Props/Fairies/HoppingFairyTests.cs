using Content;
using Content.Fairies;
using Framework.Custom;
using static Content.Pictures.FairyHouse;

namespace Play;

/// <summary>
/// Tests of a fairy who hops from mushroom to mushroom. At each one she waits until the child touches the mushroom. After three hops she
/// rests, and when the child has tickled her four times, she flies home to her carpet.
/// </summary>
public class HoppingFairyTests() : PropTest(FurnishRoom)
{
    private const float HOP_SECONDS = 1.5f; // after which any hop is over
    private const float CARPET_X = 640; // pixels
    private const float CARPET_Y = 700; // pixels

    private static readonly Vector2 _onCarpet = Board.Point(CARPET_X, CARPET_Y - 12); // the carpet is 12 pixels thick

    private static CorvelleSecondFairy Fairy => Part<CorvelleSecondFairy>("Hopping fairy");

    /// <summary>The mushrooms on which a touch makes the fairy hop on: the one on which she waits, or none.</summary>
    private static Clickable[] Landings => [.. All<Clickable>().Where(spot => spot.Name == "Landing" && spot.clickableCollider.IsEnabled)];

    private static void FurnishRoom(Stage room) => room.AddHoppingFairy(
        CARPET_X, CARPET_Y,
        ([SpotCoral1, SpotCoral2, SpotCoral3], 300, 424), ([SpotYellow1, SpotYellow2, SpotYellow3], 520, 300),
        ([SpotLilac1, SpotLilac2, SpotLilac3], 800, 400), ([SpotTeal1, SpotTeal2, SpotTeal3], 1000, 262));

    [Fact]
    public void Three_hops_each_to_another_mushroom_then_four_touches_and_she_is_on_her_onCarpet()
    {
        for (int round = 0; round < 2; round++) // at home, she can set out again
        {
            AssertNear(_onCarpet, Fairy.Transform.PositionXY, within: 0.01f);
            Tap("Hopping fairy/Start");
            List<Vector2> places = [];
            for (int hop = 0; hop < 3; hop++)
            {
                WaitSeconds(HOP_SECONDS);
                places.Add(Fairy.Transform.PositionXY);
                Tap(Assert.Single(Landings));
            }
            for (int hop = 1; hop < places.Count; hop++) Assert.NotEqual(places[hop - 1], places[hop]);

            // She rests on the last mushroom, where the child tickles her.
            WaitSeconds(HOP_SECONDS);
            AssertNear(places[^1], Fairy.Transform.PositionXY, within: 0.01f);
            for (int touch = 0; touch < 4; touch++) Tap("Hopping fairy");
            WaitSeconds(HOP_SECONDS);
        }
    }

    /// <param name="hops">How many hops she has begun when the child leaves.</param>
    /// <param name="secondsInFlight">How long ago the last one began.</param>
    [Theory, InlineData(1, 0.2f), InlineData(1, 0), InlineData(2, 0)]
    public void Left_on_her_way_she_flies_home_and_plays_on(int hops, float secondsInFlight)
    {
        Tap("Hopping fairy/Start");
        if (hops > 1)
        {
            WaitSeconds(HOP_SECONDS);
            Tap(Landings[0]);
        }
        WaitSeconds(secondsInFlight);

        Restart();
        WaitSeconds(HOP_SECONDS);
        AssertNear(_onCarpet, Fairy.Transform.PositionXY, within: 0.01f);
        Assert.Empty(Landings);
        Tap("Hopping fairy/Start");
        WaitSeconds(HOP_SECONDS);
        Assert.Single(Landings);
    }
}
