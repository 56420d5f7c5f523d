using Framework.Actions;
using static Framework.Actions.ActionModule;

namespace Core.Tests;

/// <summary>Actions that move, turn, scale or shake their target. Most tests open and close a drawer.</summary>
public class TransformEffectTests : EffectTest
{
    private const float OPEN = 2; // the x of an open drawer; a shut one is at 0

    [Fact]
    public void Slides_and_turns_after_its_delay_and_ends_once()
    {
        ActionTransform drawer = AddDrawer(LinearTiming(1, delay: 1));
        drawer.m_transform.doRotation = true;
        drawer.m_transform.Rotation.origin = 10; // degrees, after a revert
        RecordEvents(drawer.m_transform);

        drawer.ExecuteRevert();
        WaitSeconds(1.5f);
        Assert.Equal(1, drawer.Transform.X, tolerance: 0.01f);
        Assert.Equal(0.5f, drawer.m_transform.tweenProgress, tolerance: 0.01f);
        WaitSeconds(1);
        AssertPose(x: OPEN, angle: 270);

        drawer.ExecuteRevert();
        WaitSeconds(3);
        AssertPose(x: 0, angle: 10);
        Assert.Equal(["execute", "executed", "revert", "reverted"], RaisedEvents);
        Assert.Equal(-1, drawer.m_transform.tweenProgress);

        void AssertPose(float x, float angle)
        {
            Assert.Equal(x, drawer.Transform.X, tolerance: 0.01f);
            Assert.Equal(angle, drawer.Transform.Angle, tolerance: 0.01f);
        }
    }

    [Fact]
    public void Can_be_silenced_for_one_run_and_switched_off()
    {
        ActionTransform drawer = AddDrawer(LinearTiming(0.1f));
        RecordEvents(drawer.m_transform);

        drawer.NoEventsNextRound();
        drawer.Execute();
        WaitSeconds(1);
        drawer.Revert();
        WaitSeconds(1);
        drawer.IsEnabled = false;
        drawer.Execute();
        Assert.Equal(["revert", "reverted"], RaisedEvents);
        Assert.False(drawer.isOn);
    }

    [Theory]
    [InlineData(AnimateType.Simple, 2, 0)]
    [InlineData(AnimateType.AccumulativeOffset, 4, 0)]
    [InlineData(AnimateType.Shifting, 4, 3)]
    [InlineData(AnimateType.ChangeBy, 6, 4)]
    public void Steps_by_its_type(AnimateType type, float afterThreeExecutes, float afterARevert)
    {
        ActionTransform drawer = AddDrawer(LinearTiming(0));
        drawer.m_transform.Position.animationType = type;
        drawer.m_transform.Position.difference = Vector2.UnitX;

        for (int i = 0; i < 3; i++) drawer.Execute();
        Assert.Equal(afterThreeExecutes, drawer.Transform.X);
        drawer.Revert();
        Assert.Equal(afterARevert, drawer.Transform.X);
    }

    // The picture is 4 units wide and 2 high. The scale of 2 and 6 is read as factors or as units, which depends on the type.
    [Theory]
    [InlineData(ScaleType.UniformScale, SizingType.ShrinkAndStretch, true, 2, 2)]
    [InlineData(ScaleType.FreeScale, SizingType.ShrinkAndStretch, true, 2, 6)]
    [InlineData(ScaleType.FixedSize, SizingType.ShrinkAndStretch, true, 0.5f, 3)]
    [InlineData(ScaleType.UniformWidthSize, SizingType.ShrinkOnly, true, 0.5f, 0.5f)]
    [InlineData(ScaleType.UniformHeightSize, SizingType.ShrinkOnly, true, 1, 1)]
    [InlineData(ScaleType.UniformHeightSize, SizingType.StretchOnly, true, 3, 3)]
    [InlineData(ScaleType.UniformWidthSize, SizingType.ShrinkAndStretch, false, 1, 1)]
    [InlineData(ScaleType.UniformHeightSize, SizingType.ShrinkAndStretch, false, 1, 1)]
    [InlineData(ScaleType.FixedSize, SizingType.ShrinkAndStretch, false, 1, 1)]
    public void Scales_by_its_type_but_never_to_infinity(ScaleType type, SizingType sizing, bool hasPicture, float x, float y)
    {
        SpriteRenderer thing = BuildProp<SpriteRenderer>(it => it.Sprite = hasPicture ? Sprites[0].Value : null);
        var growth = new ActionModuleTransformScale { scaleType = type, sizeType = sizing, scale = new(2, 6, 0) };
        growth.Execute(thing.Transform, duration: 0, inDelay: 0);
        AssertNear(new Vector2(x, y), thing.Transform.LocalScale.XY());
    }

    [Fact]
    public void Says_what_is_missing()
    {
        ActionTransform thing = BuildProp<ActionTransform>();

        thing.Execute();
        new ActionModuleTransformPosition().Execute(null, duration: 1, inDelay: 0);
        new ActionModuleShake { revertSpeed = 0 }.Revert(thing.Transform, duration: 1, outDelay: 0);
        AssertWarned("No transform action selected on Prop!");
        AssertWarned("ActionModuleTransformPosition null target parameter received at Execute.");
        AssertWarned("ActionModuleShake revert speed can not be 0!");
    }

    [Fact]
    public void Cuts_time_in_the_order_of_the_run()
    {
        ActionBasicProperty there = new(duration: 2, inDelay: 0.5f, outDelay: -1); // -1: as long as the other delay
        ActionBasicProperty back = new(there) { outDelay = 3 };

        there.CutExecuteDuration(1);
        back.CutRevertDuration(5.25f);
        Assert.Equal((0, 1.5f, 0.5f), (there.inDelay, there.duration, there.outDelay));
        Assert.Equal((0.25f, 0, 0), (back.inDelay, back.duration, back.outDelay));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_drawer_left_half_way_goes_on_to_its_end(bool isClosing, bool restart)
    {
        ActionTransform drawer = AddDrawer(LinearTiming(4));

        if (isClosing)
        {
            drawer.Transform.X = OPEN; // opened by something else, so that this action was never executed
            drawer.Revert();
        }
        else
        {
            drawer.Execute();
        }
        WaitSeconds(2);
        SaveAndReload(restart);
        drawer = Find<ActionTransform>();
        Assert.InRange(drawer.Transform.X, 0.5f, 1.5f);

        WaitSeconds(4);
        Assert.Equal((isClosing ? 0 : OPEN, !isClosing), (drawer.Transform.X, drawer.isOn));
    }

    [Fact]
    public void A_drawer_hidden_half_way_is_found_at_its_end_also_after_a_load()
    {
        ActionTransform drawer = AddDrawer(LinearTiming(1));

        drawer.Execute();
        WaitSeconds(0.5f);
        drawer.GameObject.IsActiveSelf = false;
        LeaveAndComeBack();
        drawer = Find<ActionTransform>();
        drawer.GameObject.IsActiveSelf = true;
        WaitSeconds(1.1f);
        Assert.Equal(OPEN, drawer.Transform.X);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Curves_go_on_from_where_they_were_on_both_axes(bool restart)
    {
        AddSlidingThing().Execute();
        WaitSeconds(3);
        SaveAndReload(restart);
        Transform moved = Find<ActionTransformCurves>().Transform;
        Assert.InRange(moved.Y, 2.9f, 3.9f);
        Assert.Equal(moved.Y, moved.X, tolerance: 1e-3f);

        WaitSeconds(1.1f);
        AssertNear(new Vector2(4), moved.PositionXY);
    }

    [Theory]
    [InlineData(AnimationType.LocalRotation, 60, -30, 1)]
    [InlineData(AnimationType.UniformScale, 3, 0, 2)]
    [InlineData(AnimationType.FreeScale, 3, 0, 2)]
    public void A_turn_or_a_growth_along_curves_goes_on_from_where_it_was(AnimationType type, float value, float angle, float scale)
    {
        ActionTransformCurves balloon = BuildProp<ActionTransformCurves>(it =>
        {
            it.property = LinearTiming(4);
            it.curves.modules = [new() { type = type, value = new(value) }];
        });

        balloon.Execute();
        WaitSeconds(2);
        CheckHalfWay();
        WaitSeconds(3);
        Find<ActionTransformCurves>().Revert();
        WaitSeconds(2);
        CheckHalfWay();

        void CheckHalfWay()
        {
            LeaveAndComeBack();
            Transform changed = Find<ActionTransformCurves>().Transform;
            Assert.Equal(angle, MathF.IEEERemainder(changed.LocalAngle, 360), tolerance: 5f);
            Assert.Equal(scale, changed.LocalScale.X, tolerance: 0.2f);
            Assert.Equal(scale, changed.LocalScale.Y, tolerance: 0.2f);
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
        Assert.Equal(3, thing.Transform.X, tolerance: 0.05f);
    }

    [Fact]
    public void A_revert_along_curves_replaces_the_execute_on_both_axes()
    {
        ActionTransformCurves thing = AddSlidingThing();
        RecordEvents(thing.curves);

        thing.Execute();
        WaitSeconds(1);
        thing.SetDuration(0.1f);
        thing.Revert();
        WaitSeconds(4);
        AssertNear(Vector2.Zero, thing.Transform.PositionXY);
        Assert.Equal(["execute", "revert", "reverted"], RaisedEvents);
    }

    [Fact]
    public void What_was_halted_stays_still_after_a_load()
    {
        TimedAction[] machines =
        [
            AddDrawer(LinearTiming(4)), AddSlidingThing(),
            BuildProp<ActionTransformPunch>(it =>
            {
                it.m_punch.loop = true;
                it.property = LinearTiming(1);
            }),
            BuildProp<ActionTransformShake>(it =>
            {
                it.m_shake.loop = true;
                it.property = LinearTiming(1);
            }),
        ];
        foreach (TimedAction machine in machines) machine.Execute();
        WaitSeconds(0.5f);
        foreach (TimedAction machine in machines) machine.Halt(finish: false);
        LeaveAndComeBack();
        Assert.Equal([false, false, false, false], FindAll<TimedAction>().Select(machine => machine.Transform.IsTweening()));
    }

    [Fact]
    public void A_wobble_ends_in_shape_however_it_is_interrupted()
    {
        ActionTransformPunch jelly = BuildProp<ActionTransformPunch>(it =>
        {
            it.m_punch.punchType = ActionModulePunch.PunchType.scale;
            it.property = LinearTiming(4);
        });

        for (int tap = 0; tap < 3; tap++)
        {
            jelly.Execute();
            Tick(2);
            Assert.NotEqual(Vector3.One, jelly.Transform.LocalScale);
        }
        LeaveAndComeBack();
        WaitSeconds(4);
        AssertNear(Vector3.One, Find<ActionTransformPunch>().Transform.LocalScale);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_flag_that_stops_swaying_hangs_straight_on_a_mast_that_was_tilted_meanwhile(bool isLeftAtOnce)
    {
        ActionTransformPunch flag = BuildProp<ActionTransformPunch>(it =>
        {
            it.Transform.SetParent(new GameObject("Mast").Transform);
            it.m_punch.punchType = ActionModulePunch.PunchType.rotation;
            it.m_punch.strength = new(20, 0);
            it.m_punch.loop = true;
            it.property = LinearTiming(1);
        });

        flag.Execute();
        WaitSeconds(2.3f);
        flag.Transform.Parent!.Angle = 30; // degrees
        flag.Settle();
        Tick();
        Assert.NotEqual(0, flag.Transform.LocalAngle, tolerance: 0.1f);

        if (isLeftAtOnce) LeaveAndComeBack();
        WaitSeconds(1);
        flag = Find<ActionTransformPunch>();
        Assert.Equal((0, false), (flag.Transform.LocalAngle, flag.Transform.IsTweening()));
    }

    [Fact]
    public void A_shake_reverts_to_its_origin_at_its_speed()
    {
        ActionTransformShake machine = BuildProp<ActionTransformShake>(it => it.m_shake.origin = new Vector3(4, 0, 0));
        RecordEvents(machine.m_shake);

        machine.Revert(revertSpeed: 2);
        WaitSeconds(1.9f);
        Assert.Equal(["revert"], RaisedEvents);

        WaitSeconds(0.1f);
        Assert.Equal(["revert", "reverted"], RaisedEvents);
        Assert.Equal(4, machine.Transform.X);
    }

    // Adds a drawer that slides open when it is executed, and shut when it is reverted.
    private ActionTransform AddDrawer(ActionBasicProperty timing) => BuildProp<ActionTransform>(it =>
    {
        it.property = timing;
        it.m_transform = new() { doPosition = true, position = new() { offset = new(OPEN, 0) } };
    });

    // Adds a thing that slides from (0, 0) to (4, 4) in 4 seconds.
    private ActionTransformCurves AddSlidingThing() => BuildProp<ActionTransformCurves>(it =>
    {
        it.property = LinearTiming(4);
        it.curves.modules = [new() { type = AnimationType.LocalPosition, value = new Vector2(4) }];
    });
}
