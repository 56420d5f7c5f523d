using Content;
using Content.Fairies;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

/// <summary>Tests of a lift, an acorn cup that hangs from a dandelion. It carries a fairy or a toy up to a leaf and down again.</summary>
public class DandelionLiftTests() : PropTest(FurnishRoom)
{
    private const string UP_BUTTON = "Dandelion lift/lift-button-up";
    private const string DOWN_BUTTON = "Dandelion lift/lift-button-down";
    private const float RIDE_SECONDS = 4.2f; // after which a ride is certainly over
    private const float TOP = 3.4f; // units from the lower end of the way to the upper one

    private static CorvelleSecondCustomAnimation Lift => Part<CorvelleSecondCustomAnimation>("Start of the lift");

    private static Transform Cup => Part<Transform>("Dandelion lift/Cup");

    private static LumaretGlisk Fairy => Part<LumaretGlisk>("Fairy");

    private static float Height => Cup.LocalY; // 0 at the lower end of the way

    private static void FurnishRoom(Stage room)
    {
        room.AddDandelionLift(400, 580, topX: 440, topY: 240, buttonX: 600, buttonY: 400).Cup.AddFairy(0, 0);
        room.AddToy(Icons.Bell, Stuff.Metal, 900, 730, height: 60);
    }

    [Fact]
    public void It_carries_a_fairy_up_and_down_who_stands_on_the_way()
    {
        Action[] pauses = [() => { }, LeaveAndComeBack, Restart]; // what the child does while the lift is at the top
        foreach (Action pause in pauses)
        {
            Tap(UP_BUTTON);
            WaitSeconds(1.5f);
            Assert.InRange(Height, 0.2f, 3.2f); // on its way
            Assert.True(Fairy.standingState!.GameObject.IsActiveInHierarchy);
            Assert.Null(Reach.FindTouchableSpot(Toy("Fairy")));

            WaitSeconds(RIDE_SECONDS);
            Assert.Equal(TOP, Height, 0.01f);
            Assert.True(Fairy.sitState!.GameObject.IsActiveInHierarchy);

            pause();
            Assert.Equal(TOP, Height, 0.01f);
            Assert.False(Part<Clickable>(UP_BUTTON).IsEnabled);

            Tap(DOWN_BUTTON);
            WaitSeconds(RIDE_SECONDS);
            Assert.Equal(0, Height, 0.01f);
        }
    }

    [Fact]
    public void Left_on_the_way_it_waits_below_and_paused_it_goes_on()
    {
        Tap(UP_BUTTON);
        WaitSeconds(1.5f);
        PauseAndResume();
        WaitSeconds(RIDE_SECONDS);
        Assert.Equal(TOP, Height, 0.01f);

        Tap(DOWN_BUTTON);
        WaitSeconds(1);
        LeaveAndComeBack();
        Assert.Equal(0, Height, 0.01f);
        Assert.True(Fairy.sitState!.GameObject.IsActiveInHierarchy);

        // The lift also carries a bell, without the fairy.
        Carry(Toy("Fairy"), 800, 300);
        Carry(Toy("bell"), Part<Socket>("Dandelion lift/Cup"));
        Tap(UP_BUTTON);
        WaitSeconds(RIDE_SECONDS);
        Assert.Equal("Cup", Toy("bell").Transform.Parent!.Name);
    }

    [Fact]
    public void Stopped_half_way_it_goes_on_from_there_only_when_told_to()
    {
        // The lift is at its lower end, so a call to go down does nothing.
        Lift.PlayRevertAnimation(resumeA: false);
        Tick(2);
        Assert.Equal(0, Height);

        Lift.PlayExecuteAnimation(resumeA: false);
        WaitSeconds(2);
        Lift.PauseAnimation();
        float stoppedAt = Height;

        // Only a call that resumes moves a lift that was stopped on its way.
        Lift.PlayExecuteAnimation(resumeA: false);
        Lift.PlayRevertAnimation(resumeA: false);
        WaitSeconds(1);
        Assert.Equal(stoppedAt, Height);
        Lift.PlayExecuteAnimation(resumeA: true);
        WaitSeconds(0.2f);
        Assert.InRange(Height, stoppedAt, stoppedAt + 0.5f);
        WaitSeconds(RIDE_SECONDS);
        Assert.Equal(TOP, Height, 0.01f);
    }
}
