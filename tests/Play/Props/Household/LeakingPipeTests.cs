using Content;
using Content.Household;
using Framework.Custom;

namespace Play;

public class LeakingPipeTests() : PropTest(FurnishRoom)
{
    private static PipeRepairZone Leak => Part<PipeRepairZone>("Wrench's place");

    private static bool IsWet => IsShown("Puddle") && Leak.psControl.isOn;

    private static void FurnishRoom(Stage room)
    {
        room.AddLeakingPipe(500, 234, sectionCount: 3, valveX: 150, puddleDepth: 400);
        room.AddToy(LeakingPipes.Wrench, 300, 720);
    }

    [Fact]
    public void It_bursts_some_time_after_the_child_came_and_drips_until_a_wrench_is_held_to_it()
    {
        WaitUntil(() => Leak.breaked, maxSeconds: 120);
        WaitSeconds(1.5f);
        Assert.True(IsWet);
        Assert.True(IsShown("Valve/Broken"));
        Assert.Equal(1, CountPlaying(Sounds.Cellar.Dripping));
        WaitSeconds(3);
        AssertStaysSilent(Sounds.Cellar.Dripping, seconds: 6);

        LeaveAndComeBack();
        Assert.True(Leak.breaked && IsWet);

        Finger wrench = Hold(Toy("wrench"), Leak.Transform.PositionXY);
        WaitSeconds(1);
        Assert.False(Leak.breaked || IsWet || IsShown("Valve/Broken"));
        wrench.Up();
        AssertStaysSilent(Sounds.Cellar.Dripping, seconds: 12);
    }

    [Fact]
    public void Left_between_the_bang_and_the_water_it_sprays_at_the_next_visit()
    {
        WaitUntil(() => Leak.breaked, maxSeconds: 120);
        Assert.False(IsWet);
        LeaveAndComeBack();
        WaitSeconds(0.2f);
        Assert.True(IsWet);
    }
}
