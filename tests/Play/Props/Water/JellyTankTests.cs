using Content;
using Content.Water;
using Framework.Extensions;

namespace Play;

/// <summary>Tests a tank with jellyfish, which drift about slowly. A button makes them dash for a few seconds.</summary>
public class JellyTankTests() : PropTest(FurnishRoom)
{
    // The middle of the tank's foot, in pixels.
    private const float TANK_X = 683;
    private const float TANK_Y = 602;

    private static void FurnishRoom(Stage room) => room.AddJellyTank(TANK_X, TANK_Y);

    [Fact]
    public void Jellyfish_drift_in_loops_in_their_tank_and_dash_at_the_button()
    {
        // Each loop ends where it began.
        SmoothTransformMovement[] jellies = [.. All<SmoothTransformMovement>()];
        List<Vector2> endsOfLoops = [];
        jellies[0].OnMovementEnded += () => endsOfLoops.Add(jellies[0].Transform.PositionXY);
        WaitUntil(() => endsOfLoops.Count == 3, maxSeconds: 200);
        Assert.Single(endsOfLoops.Distinct());

        // The speed changes along a loop, so the limits are wide.
        const float SECONDS = 0.5f;
        float calm = MeasureWay(SECONDS);
        Tap("jelly-button");
        float dashing = MeasureWay(SECONDS);
        WaitSeconds(5);
        float calmAgain = MeasureWay(SECONDS);
        Assert.InRange(calmAgain, 0.5f * calm, 1.5f * calm);
        Assert.InRange(dashing, 3 * calm, 20 * calm);

        // The glass is 224 pixels wide, and reaches from 60 to 441 above the tank's foot.
        Vector2 lowerLeft = Here.Place.Point(TANK_X - 112, TANK_Y - 60);
        Vector2 upperRight = Here.Place.Point(TANK_X + 112, TANK_Y - 441);
        var glass = Rect.FromCorners(lowerLeft, upperRight);
        Assert.All(jellies, jelly => Assert.True(glass.Contains(jelly.Transform.PositionXY)));

        // Returns how far all jellyfish together swim in the next seconds, in units.
        float MeasureWay(float seconds)
        {
            float way = 0;
            Vector2[] positions = [.. jellies.Select(jelly => jelly.Transform.PositionXY)];
            for (int frame = 0; frame < seconds * Time.TargetFrameRate; frame++)
            {
                Tick();
                for (int i = 0; i < jellies.Length; i++)
                {
                    Vector2 position = jellies[i].Transform.PositionXY;
                    way += Vector2.Distance(positions[i], position);
                    positions[i] = position;
                }
            }
            return way;
        }
    }
}
