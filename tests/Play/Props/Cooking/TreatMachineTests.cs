using Content;
using Content.Cooking;

namespace Play;

/// <summary>Tests of a machine that rattles at the press of a button, and drops a treat out of a pipe.</summary>
public class TreatMachineTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddTreatMachine(500, 640, pipeX: 900, pipeY: 330);

    [Fact]
    public void Each_rattle_gives_one_treat_and_leaves_the_machine_straight()
    {
        Tap("button-yellow");
        Assert.NotEqual(0, TiltOf(Part<Transform>("treat-globe")));
        Tap("button-yellow"); // does nothing, as the machine still rattles
        WaitSeconds(2);
        Assert.Single(All<Draggable>());
        Assert.Equal(0, TiltOf(Part<Transform>("treat-globe")));

        Tap("button-yellow");
        LeaveAndComeBack();
        Assert.Equal(2, All<Draggable>().Count);
        Assert.Equal(0, TiltOf(Part<Transform>("treat-globe")));
        WaitSeconds(1);
        Assert.True(IsShown("treat-pipe-closed"));
    }
}
