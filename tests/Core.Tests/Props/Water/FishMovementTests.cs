using Framework.Custom;

namespace Core.Tests;

/// <summary>
/// Tests a fish in a tank of 4 × 4 units around the origin. The least and the most of each of its intervals are the same, so
/// that its speeds and distances don't depend on chance.
/// </summary>
public class FishMovementTests : FrameworkTest
{
    private readonly BoxCollider2D _water = new GameObject("Water").AddComponent<BoxCollider2D>();
    private readonly FishMovement _fish;

    public FishMovementTests()
    {
        _water.IsTrigger = true;
        _water.Size = new Vector2(4);
        _fish = Build<FishMovement>(() =>
        {
            var fish = new GameObject("Fish", _water.Transform);
            BoxCollider2D body = fish.AddComponent<BoxCollider2D>();
            body.IsTrigger = true;
            body.Size = new Vector2(0.1f);
            FishMovement movement = fish.AddComponent<FishMovement>();
            movement.myColliders = [body];
            movement.moveOnStart = true;
            movement.speedInterval = new Vector2(2);
            movement.scareSpeedInterval = new Vector2(5);
            movement.moveDistanceInterval = new Vector2(1);
            movement.scareDurationInterval = new Vector2(0.2f);
            movement.scareClickable = Things.AddClickable(0, 0, size: 4);
            return movement;
        });
        Tick(2);
    }

    [Fact]
    public void It_stops_at_the_point_where_it_was_called_and_goes_on_from_there_although_it_was_tapped_before_it_set_out()
    {
        var calledTo = new Vector2(1.03f, -0.71f);
        _fish.stopDurationInterval = new Vector2(60);
        _fish.moveDistanceInterval = default;
        _fish.MoveTo(calledTo.WithZ(0), delay: 0.5f);
        Vector2 before = _fish.Transform.PositionXY;
        Tap(0.5f, 0.5f); // scares it
        Assert.Equal(before, _fish.Transform.PositionXY);

        WaitSeconds(3);
        AssertNear(calledTo, _fish.Transform.PositionXY, within: 0.01f);
    }

    [Fact]
    public void It_comes_back_into_water_that_was_moved_away()
    {
        Vector2 left = _fish.Transform.PositionXY;
        var pond = new GameObject("Pond").AddComponent<BoxCollider2D>();
        pond.IsTrigger = true;
        pond.Size = new Vector2(2);
        pond.Transform.PositionXY = left + new Vector2(6, 3);
        _fish.ChangeZoneCollider(pond);
        WaitSeconds(8);
        Assert.True(Vector2.Distance(pond.Transform.PositionXY, _fish.Transform.PositionXY) < 1.8f);
    }
}
