using Content;
using Content.Water;
using Framework.Custom;

namespace Play;

public class FishTankTests() : PropTest(FurnishRoom)
{
    private static Vector2 Feeder => Part<Socket>("Feeder/Mouth").Transform.PositionXY;

    private static void FurnishRoom(Stage room)
    {
        room.AddFishTank(500, 602);
        room.AddFishFood(1000, 720);
    }

    [Fact]
    public void Fish_swim_about_in_the_water_and_dart_away_from_a_finger_on_the_glass()
    {
        List<FishMovement> fish = All<FishMovement>();
        Assert.All(fish, each => Assert.True(MeasureMovement(() => each.Transform.X) + MeasureMovement(() => each.Transform.Y) > 0.3f));

        for (int round = 0; round < 8; round++)
        {
            Vector2 finger = fish[round % fish.Count].Transform.PositionXY + new Vector2(0.1f, 0);
            Vector2[] before = [.. fish.Select(each => each.Transform.PositionXY)];
            Tap(finger);
            WaitSeconds(0.3f);
            Assert.Contains(fish.Index(), each => Vector2.Distance(before[each.Index], each.Item.Transform.PositionXY) > 0.8f);
            Assert.Equal(fish.Count, All<SpriteRenderer>().Count(look => look.Sprite!.Name.EndsWith("-funny")));
            WaitSeconds(5);

            Assert.DoesNotContain(All<SpriteRenderer>(), look => look.Sprite!.Name.EndsWith("-funny"));
            Assert.All(fish, each => Assert.True(each.IsTouchingZone() || Vector2.Distance(each.Transform.PositionXY, finger) < 6));
        }
        Rect tank = Rect.FromCorners(Here.Place.Point(500 - 292, 602 - 52), Here.Place.Point(500 + 292, 602 - 330));
        Assert.All(fish, each => Assert.True(tank.Contains(each.Transform.PositionXY)));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Fish_come_to_the_food_over_the_feeder_also_after_a_restart(bool restarts)
    {
        if (restarts) Restart();
        Finger finger = Hold(Toy("fish-food"), Feeder + new Vector2(0, 0.6f));
        WaitSeconds(7);
        Assert.True(All<FishMovement>().Average(fish => Vector2.Distance(fish.Transform.PositionXY, Feeder)) < 1.6f);

        finger.Up();
        WaitSeconds(12);
        Assert.True(All<FishMovement>().Max(fish => Vector2.Distance(fish.Transform.PositionXY, Feeder)) > 1.8f);
        Assert.NotNull(Reach.FindTouchableSpot(Toy("fish-food")));
    }
}
