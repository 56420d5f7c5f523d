using Content;
using Content.Fairies;
using Framework.Custom;
using static Content.Pictures.FairyHouse;

namespace Play;

public class HoppingFairyTests() : PropTest(FurnishRoom)
{
    private const float ARRIVES_IN = 1.5f; // seconds

    private static readonly Vector2 _carpet = Board.Point(640, 688);

    private static CorvelleSecondFairy Fairy => Part<CorvelleSecondFairy>("Hopping fairy");

    private static Clickable[] Landings => [.. All<Clickable>().Where(spot => spot.Name == "Landing" && spot.clickableCollider.IsEnabled)];

    private static void FurnishRoom(Stage room) => room.AddHoppingFairy(
        640, 700,
        ([SpotCoral1, SpotCoral2, SpotCoral3], 300, 424), ([SpotYellow1, SpotYellow2, SpotYellow3], 520, 300),
        ([SpotLilac1, SpotLilac2, SpotLilac3], 800, 400), ([SpotTeal1, SpotTeal2, SpotTeal3], 1000, 262));

    [Fact]
    public void Three_hops_each_to_another_mushroom_then_four_touches_and_she_is_on_her_carpet()
    {
        for (int round = 0; round < 2; round++)
        {
            AssertNear(_carpet, Fairy.Transform.PositionXY, within: 0.01f);
            Tap("Hopping fairy/Start");
            List<Vector2> places = [];
            for (int hop = 0; hop < 3; hop++)
            {
                WaitSeconds(ARRIVES_IN);
                places.Add(Fairy.Transform.PositionXY);
                Tap(Assert.Single(Landings));
            }
            Assert.DoesNotContain(places.Zip(places.Skip(1)), way => way.First == way.Second);

            WaitSeconds(ARRIVES_IN);
            AssertNear(places[^1], Fairy.Transform.PositionXY, within: 0.01f);
            for (int touch = 0; touch < 4; touch++) Tap("Hopping fairy");
            WaitSeconds(ARRIVES_IN);
        }
    }

    [Theory, InlineData(0.2f), InlineData(ARRIVES_IN), InlineData(2 * ARRIVES_IN)]
    public void Left_on_her_way_she_flies_home_and_plays_on(float after)
    {
        Tap("Hopping fairy/Start");
        if (after > ARRIVES_IN)
        {
            WaitSeconds(ARRIVES_IN);
            Tap(Landings[0]);
        }
        WaitSeconds(after % ARRIVES_IN);

        Restart();
        WaitSeconds(ARRIVES_IN);
        AssertNear(_carpet, Fairy.Transform.PositionXY, within: 0.01f);
        Assert.Empty(Landings);
        Tap("Hopping fairy/Start");
        WaitSeconds(ARRIVES_IN);
        Assert.Single(Landings);
    }
}
