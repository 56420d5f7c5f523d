using Framework.Actions;

namespace Core.Tests;

/// <summary>Actions that move, turn or scale their target along curves.</summary>
public class CurveEffectTests : EffectTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Curves_go_on_from_where_they_were_on_both_axes(bool restart)
    {
        AddSlidingThing().Execute();
        WaitSeconds(3); // three quarters of the way to (4, 4)
        SaveAndReload(restart);
        Transform moved = Find<ActionTransformCurves>().Transform;
        Assert.InRange(moved.Y, 2.9f, 3.9f);
        Assert.Equal(moved.Y, moved.X, tolerance: 1e-3f);

        WaitSeconds(1.1f);
        AssertNear(new Vector2(4), moved.PositionXY);
    }

    // Half way, a turn by 60 degrees to the right is at -30 degrees, and a growth from 1 to 3 is at 2.
    [Theory]
    [InlineData(AnimationType.LocalRotation, 60, -30, 1)]
    [InlineData(AnimationType.UniformScale, 3, 0, 2)]
    [InlineData(AnimationType.FreeScale, 3, 0, 2)]
    public void A_turn_or_a_growth_along_curves_goes_on_from_where_it_was(
        AnimationType type, float goal, float halfWayAngle, float halfWayScale)
    {
        ActionTransformCurves balloon = BuildProp<ActionTransformCurves>(built =>
        {
            built.property = LinearTiming(4);
            built.curves.modules = [new() { type = type, value = new(goal) }];
        });

        balloon.Execute();
        WaitSeconds(2);
        LeaveAndCheckHalfWay();
        WaitSeconds(3);
        Find<ActionTransformCurves>().Revert();
        WaitSeconds(2);
        LeaveAndCheckHalfWay();

        void LeaveAndCheckHalfWay()
        {
            LeaveAndComeBack();
            Transform changed = Find<ActionTransformCurves>().Transform;
            Assert.Equal(halfWayAngle, MathF.IEEERemainder(changed.LocalAngle, 360), tolerance: 5f);
            Assert.Equal(halfWayScale, changed.LocalScale.X, tolerance: 0.2f);
            Assert.Equal(halfWayScale, changed.LocalScale.Y, tolerance: 0.2f);
        }
    }

    [Fact]
    public void A_pause_in_the_middle_of_curves_shortens_no_later_run()
    {
        ActionTransformCurves thing = AddSlidingThing();

        thing.Execute();
        WaitSeconds(3);
        PauseAndResume();
        WaitSeconds(2); // the run of 4 seconds has ended
        thing.Revert();
        WaitSeconds(1);
        Assert.Equal(3, thing.Transform.X, tolerance: 0.05f); // from 4 towards 0, by one unit a second
    }

    [Fact]
    public void A_revert_along_curves_replaces_the_execute_on_both_axes()
    {
        ActionTransformCurves thing = AddSlidingThing();
        RecordEvents(thing.curves);

        thing.Execute();
        WaitSeconds(1);
        thing.SetDuration(0.1f); // for the way back; the way there takes 4 seconds
        thing.Revert();
        WaitSeconds(4);
        AssertNear(Vector2.Zero, thing.Transform.PositionXY);
        Assert.Equal(["execute", "revert", "reverted"], RaisedEvents);
    }

    // Adds a thing that slides from (0, 0) to (4, 4) in 4 seconds.
    private ActionTransformCurves AddSlidingThing() => BuildProp<ActionTransformCurves>(thing =>
    {
        thing.property = LinearTiming(4);
        thing.curves.modules = [new() { type = AnimationType.LocalPosition, value = new Vector2(4) }];
    });
}
