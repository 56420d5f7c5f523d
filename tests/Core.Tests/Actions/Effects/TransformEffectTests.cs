using Framework.Actions;
using static Framework.Actions.ActionModule;

namespace Core.Tests;

/// <summary>
/// Actions that move, turn or scale their target: there when they are executed, and back when they are reverted. Most tests open and close
/// a drawer.
/// </summary>
public class TransformEffectTests : EffectTest
{
    private const float OPEN = 2; // the x of an open drawer, in units; a shut one is at 0

    [Fact]
    public void Slides_and_turns_after_its_delay_and_ends_once()
    {
        ActionTransform drawer = AddDrawer(LinearTiming(seconds: 1, delay: 1));
        drawer.m_transform.doRotation = true;
        drawer.m_transform.Rotation.origin = 10; // the angle of the shut drawer, in degrees
        RecordEvents(drawer.m_transform);

        drawer.ExecuteRevert(); // opens the shut drawer
        WaitSeconds(1.5f); // the delay, and half of the way
        Assert.Equal(1, drawer.Transform.X, tolerance: 0.01f);
        Assert.Equal(0.5f, drawer.m_transform.tweenProgress, tolerance: 0.01f);
        WaitSeconds(1);
        AssertPose(x: OPEN, angle: 270); // by default, an execute turns a thing to the right by a quarter

        drawer.ExecuteRevert(); // shuts the open drawer
        WaitSeconds(3);
        AssertPose(x: 0, angle: 10);
        Assert.Equal(["execute", "executed", "revert", "reverted"], RaisedEvents);
        Assert.Equal(-1, drawer.m_transform.tweenProgress); // no run is under way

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

    // At first, an execute goes to x = 2 and a revert to x = 0, and the step is 1.
    [Theory]
    [InlineData(AnimateType.Simple, 2, 0)] // always the same two places
    [InlineData(AnimateType.AccumulativeOffset, 4, 0)] // each execute goes one step further: to 2, 3 and 4
    [InlineData(AnimateType.Shifting, 4, 3)] // the place of the revert moves along: from 0 to 3
    [InlineData(AnimateType.ChangeBy, 6, 4)] // each execute moves the drawer by 2, and the revert moves it back by 2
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

    // The picture is 4 units wide and 2 high. The scale of 2 and 6 means factors or units, which depends on the type.
    [Theory]
    [InlineData(ScaleType.UniformScale, SizingType.ShrinkAndStretch, true, 2, 2)] // the first factor, both ways
    [InlineData(ScaleType.FreeScale, SizingType.ShrinkAndStretch, true, 2, 6)] // both factors
    [InlineData(ScaleType.FixedSize, SizingType.ShrinkAndStretch, true, 0.5f, 3)] // 2 units wide and 6 high
    [InlineData(ScaleType.UniformWidthSize, SizingType.ShrinkOnly, true, 0.5f, 0.5f)] // 2 units wide
    [InlineData(ScaleType.UniformHeightSize, SizingType.ShrinkOnly, true, 1, 1)] // the picture would have to grow
    [InlineData(ScaleType.UniformHeightSize, SizingType.StretchOnly, true, 3, 3)] // 6 units high
    [InlineData(ScaleType.UniformWidthSize, SizingType.ShrinkAndStretch, false, 1, 1)] // without a picture, there is no size to change
    [InlineData(ScaleType.UniformHeightSize, SizingType.ShrinkAndStretch, false, 1, 1)]
    [InlineData(ScaleType.FixedSize, SizingType.ShrinkAndStretch, false, 1, 1)]
    public void Scales_by_its_type_but_never_to_infinity(
        ScaleType type, SizingType sizing, bool hasPicture, float scaleX, float scaleY)
    {
        SpriteRenderer thing = BuildProp<SpriteRenderer>(built => built.Sprite = hasPicture ? Sprites[0].Value : null);
        var growth = new ActionModuleTransformScale { scaleType = type, sizeType = sizing, scale = new(2, 6, 0) };
        growth.Execute(thing.Transform, duration: 0, inDelay: 0);
        AssertNear(new Vector2(scaleX, scaleY), thing.Transform.LocalScale.XY());
    }

    [Theory]
    [InlineData(ScaleType.UniformWidthSize)]
    [InlineData(ScaleType.FixedSize)]
    public void Scales_to_a_size_whatever_the_scale_was_before(ScaleType type)
    {
        SpriteRenderer thing = BuildProp<SpriteRenderer>(built => built.Sprite = Sprites[0].Value); // 4 units wide and 2 high
        thing.Transform.LocalScale = new Vector3(3);
        var growth = new ActionModuleTransformScale { scaleType = type, scale = new(2, 1, 0) };
        growth.Execute(thing.Transform, duration: 0, inDelay: 0);
        AssertNear(new Vector2(0.5f), thing.Transform.LocalScale.XY());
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

    // To cut a run is to skip its first seconds: first those of its delay, and then those of the effect itself.
    [Fact]
    public void Cuts_time_in_the_order_of_the_run()
    {
        ActionBasicProperty there = new(duration: 2, inDelay: 0.5f, outDelay: -1); // -1: as long as the other delay
        ActionBasicProperty back = new(there) { outDelay = 3 };

        there.CutExecuteDuration(1); // 0.5 seconds of delay, and 0.5 seconds of the effect
        AssertTimes(there, inDelay: 0, duration: 1.5f, outDelay: 0.5f);

        back.CutRevertDuration(5.25f); // 3 seconds of delay, 2 seconds of the effect, and 0.25 seconds of the other delay
        AssertTimes(back, inDelay: 0.25f, duration: 0, outDelay: 0);

        static void AssertTimes(ActionBasicProperty timing, float inDelay, float duration, float outDelay)
        {
            Assert.Equal(inDelay, timing.inDelay);
            Assert.Equal(duration, timing.duration);
            Assert.Equal(outDelay, timing.outDelay);
        }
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
        WaitSeconds(2); // half of the way
        SaveAndReload(restart);
        drawer = Find<ActionTransform>();
        Assert.InRange(drawer.Transform.X, 0.5f, 1.5f);

        WaitSeconds(4);
        Assert.Equal(isClosing ? 0 : OPEN, drawer.Transform.X);
        Assert.Equal(!isClosing, drawer.isOn);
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

    [Fact]
    public void What_was_halted_stays_still_after_a_load()
    {
        ActionTransform drawer = AddDrawer(LinearTiming(4));
        ActionTransformCurves slidingThing = BuildProp<ActionTransformCurves>(built =>
        {
            built.curves.modules = [new() { type = AnimationType.LocalPosition, value = new Vector2(4) }];
            built.property = LinearTiming(4);
        });
        ActionTransformPunch jelly = BuildProp<ActionTransformPunch>(built =>
        {
            built.m_punch.loop = true;
            built.property = LinearTiming(1);
        });
        ActionTransformShake engine = BuildProp<ActionTransformShake>(built =>
        {
            built.m_shake.loop = true;
            built.property = LinearTiming(1);
        });
        TimedAction[] machines = [drawer, slidingThing, jelly, engine];

        foreach (TimedAction machine in machines) machine.Execute();
        WaitSeconds(0.5f);
        foreach (TimedAction machine in machines) machine.Halt(finish: false);
        LeaveAndComeBack();

        Assert.Equal([false, false, false, false], FindAll<TimedAction>().Select(machine => machine.Transform.IsTweening()));
    }

    // Adds a drawer that slides open when it is executed, and shut when it is reverted.
    private ActionTransform AddDrawer(ActionBasicProperty timing) => BuildProp<ActionTransform>(drawer =>
    {
        drawer.property = timing;
        drawer.m_transform = new() { doPosition = true, position = new() { offset = new(OPEN, 0) } };
    });
}
