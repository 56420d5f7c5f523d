using Content;
using Content.Water;
using Framework.Extensions;

namespace Play;

public class JellyTankTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddJellyTank(683, 602);

    [Fact]
    public void Jellyfish_drift_in_loops_in_their_tank_and_dash_at_the_button()
    {
        SmoothTransformMovement[] jellies = [.. All<SmoothTransformMovement>()];
        List<Vector2> homes = [];
        jellies[0].OnMovementEnded += () => homes.Add(jellies[0].Transform.PositionXY);
        WaitUntil(() => homes.Count == 3, maxSeconds: 200);
        Assert.Single(homes.Distinct());

        float calm = WayIn(0.5f);
        Tap("jelly-button");
        float dashing = WayIn(0.5f);
        WaitSeconds(5);
        Assert.InRange(WayIn(0.5f), 0.5f * calm, 1.5f * calm);
        Assert.InRange(dashing, 3 * calm, 20 * calm);

        Rect glass = Rect.FromCorners(Here.Place.Point(683 - 112, 602 - 60), Here.Place.Point(683 + 112, 602 - 441));
        Assert.All(jellies, jelly => Assert.True(glass.Contains(jelly.Transform.PositionXY)));

        float WayIn(float seconds)
        {
            float way = 0;
            for (int frame = 0; frame < seconds * Time.TargetFrameRate; frame++)
            {
                Vector2[] before = [.. jellies.Select(jelly => jelly.Transform.PositionXY)];
                Tick();
                way += jellies.Index().Sum(jelly => Vector2.Distance(before[jelly.Index], jelly.Item.Transform.PositionXY));
            }
            return way;
        }
    }
}
