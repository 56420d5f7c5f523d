using Content;
using Content.Water;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests a fish tank. Its fish dart away from a finger that taps the glass, and come to food that is held over the feeder on its top.
/// </summary>
public class FishTankTests() : PropTest(FurnishRoom)
{
    // The middle of the tank's foot, in pixels.
    private const float TANK_X = 500;
    private const float TANK_Y = 602;

    private static Vector2 Feeder => Part<Socket>("Feeder/Mouth").Transform.PositionXY;

    /// <summary>How many fish show a frightened face.</summary>
    private static int FrightenedFish => All<SpriteRenderer>().Count(look => look.Sprite!.Name.EndsWith("-funny"));

    private static void FurnishRoom(Stage room)
    {
        room.AddFishTank(TANK_X, TANK_Y);
        room.AddFishFood(1000, 720);
    }

    [Fact]
    public void Fish_swim_about_in_the_water_and_dart_away_from_a_finger_on_the_glass()
    {
        List<FishMovement> allFish = All<FishMovement>();
        foreach (FishMovement fish in allFish)
        {
            float wayX = MeasureMovement(() => fish.Transform.X);
            float wayY = MeasureMovement(() => fish.Transform.Y);
            Assert.True(wayX + wayY > 0.3f);
        }

        for (int round = 0; round < 8; round++)
        {
            // Tap beside another fish each time. Within a moment, at least one fish has darted off.
            Vector2 finger = allFish[round % allFish.Count].Transform.PositionXY + new Vector2(0.1f, 0);
            Vector2[] before = [.. allFish.Select(fish => fish.Transform.PositionXY)];
            Tap(finger);
            WaitSeconds(0.3f);
            IEnumerable<float> ways = allFish.Select((fish, i) => Vector2.Distance(before[i], fish.Transform.PositionXY));
            Assert.Contains(ways, way => way > 0.8f);
            Assert.Equal(allFish.Count, FrightenedFish);

            // All are calm again, and in the water or on their way back to it.
            WaitSeconds(5);
            Assert.Equal(0, FrightenedFish);
            Assert.All(allFish, fish => Assert.True(fish.IsTouchingZone() || Vector2.Distance(fish.Transform.PositionXY, finger) < 6));
        }

        // In the end, all are behind the glass. Its sides are 292 pixels from the tank's middle, and its edges 52 and 330 above the foot.
        Vector2 lowerLeft = Here.Place.Point(TANK_X - 292, TANK_Y - 52);
        Vector2 upperRight = Here.Place.Point(TANK_X + 292, TANK_Y - 330);
        var glass = Rect.FromCorners(lowerLeft, upperRight);
        Assert.All(allFish, fish => Assert.True(glass.Contains(fish.Transform.PositionXY)));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Fish_come_to_the_food_over_the_feeder_also_after_a_restart(bool restarts)
    {
        if (restarts) Restart();
        Finger finger = Hold(Toy("fish-food"), Feeder + new Vector2(0, 0.6f));
        WaitSeconds(7);
        Assert.True(All<FishMovement>().Average(DistanceToFeeder) < 1.6f);

        // Without food, they scatter again.
        finger.Up();
        WaitSeconds(12);
        Assert.True(All<FishMovement>().Max(DistanceToFeeder) > 1.8f);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("fish-food")));

        static float DistanceToFeeder(FishMovement fish) => Vector2.Distance(fish.Transform.PositionXY, Feeder);
    }
}
