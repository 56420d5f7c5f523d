using Framework.Actions;

namespace Core.Tests;

/// <summary>Actions that let their target wobble, sway or shake, and bring it to rest again.</summary>
public class WobbleEffectTests : EffectTest
{
    [Fact]
    public void A_wobble_ends_in_shape_however_it_is_interrupted()
    {
        ActionTransformPunch jelly = BuildProp<ActionTransformPunch>(built =>
        {
            built.m_punch.punchType = ActionModulePunch.PunchType.scale;
            built.property = LinearTiming(4);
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
        ActionTransformPunch flag = BuildProp<ActionTransformPunch>(built =>
        {
            built.Transform.SetParent(new GameObject("Mast").Transform);
            built.m_punch.punchType = ActionModulePunch.PunchType.rotation;
            built.m_punch.strength = new(20, 0);
            built.m_punch.loop = true;
            built.property = LinearTiming(1);
        });

        flag.Execute();
        WaitSeconds(2.3f); // in the middle of the third swing
        flag.Transform.Parent!.Angle = 30; // the mast now leans by so many degrees
        flag.Settle();
        Tick();
        Assert.NotEqual(0, flag.Transform.LocalAngle, tolerance: 0.1f); // the flag comes to rest slowly

        if (isLeftAtOnce) LeaveAndComeBack();
        WaitSeconds(1);
        flag = Find<ActionTransformPunch>();
        Assert.Equal(0, flag.Transform.LocalAngle);
        Assert.False(flag.Transform.IsTweening());
    }

    [Fact]
    public void A_shake_reverts_to_its_origin_at_its_speed()
    {
        ActionTransformShake machine = BuildProp<ActionTransformShake>(built => built.m_shake.origin = new Vector3(4, 0, 0));
        RecordEvents(machine.m_shake);

        machine.Revert(revertSpeed: 2); // units a second, so that the way of 4 units takes 2 seconds
        WaitSeconds(1.9f);
        Assert.Equal(["revert"], RaisedEvents);

        WaitSeconds(0.1f);
        Assert.Equal(["revert", "reverted"], RaisedEvents);
        Assert.Equal(4, machine.Transform.X);
    }
}
