using Content;
using Content.Fairies;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class DandelionLiftTests() : PropTest(FurnishRoom)
{
    private const string UP = "Dandelion lift/lift-button-up";
    private const string DOWN = "Dandelion lift/lift-button-down";
    private const float TAKES = 4.2f; // seconds

    private static CorvelleSecondCustomAnimation Lift => Part<CorvelleSecondCustomAnimation>("Start of the lift");

    private static Transform Cup => Part<Transform>("Dandelion lift/Cup");

    private static LumaretGlisk Fairy => Part<LumaretGlisk>("Fairy");

    private static float Height => Cup.LocalY;

    private static void FurnishRoom(Stage room)
    {
        room.AddDandelionLift(400, 580, topX: 440, topY: 240, buttonX: 600, buttonY: 400).Cup.AddFairy(0, 0);
        room.AddToy(Icons.Bell, Stuff.Metal, 900, 730, height: 60);
    }

    [Fact]
    public void It_carries_a_fairy_up_and_down_who_stands_on_the_way()
    {
        foreach (Action between in new Action[] { () => { }, LeaveAndComeBack, Restart })
        {
            Tap(UP);
            WaitSeconds(1.5f);
            Assert.InRange(Height, 0.2f, 3.2f);
            Assert.True(Fairy.standingState!.GameObject.IsActiveInHierarchy);
            Assert.Null(Reach.FindTouchableSpot(Toy("Fairy")));
            WaitSeconds(TAKES);
            Assert.Equal(3.4f, Height, 0.01f);
            Assert.True(Fairy.sitState!.GameObject.IsActiveInHierarchy);

            between();
            Assert.Equal(3.4f, Height, 0.01f);
            Assert.False(Part<Clickable>(UP).IsEnabled, between.Method.Name);
            Tap(DOWN);
            WaitSeconds(TAKES);
            Assert.Equal(0, Height, 0.01f);
        }
    }

    [Fact]
    public void Left_on_the_way_it_waits_below_and_paused_it_goes_on()
    {
        Tap(UP);
        WaitSeconds(1.5f);
        PauseAndResume();
        WaitSeconds(TAKES);
        Assert.Equal(3.4f, Height, 0.01f);

        Tap(DOWN);
        WaitSeconds(1);
        LeaveAndComeBack();
        Assert.Equal(0, Height, 0.01f);
        Assert.True(Fairy.sitState!.GameObject.IsActiveInHierarchy);
        Carry(Toy("Fairy"), 800, 300);
        Carry(Toy("bell"), Part<Socket>("Dandelion lift/Cup"));
        Tap(UP);
        WaitSeconds(TAKES);
        Assert.Equal("Cup", Toy("bell").Transform.Parent!.Name);
    }

    [Fact]
    public void Stopped_half_way_it_goes_on_from_there_only_when_told_to()
    {
        Lift.PlayRevertAnimation(false); // it is there already
        Tick(2);
        Assert.Equal(0, Height);
        Lift.PlayExecuteAnimation(false);
        WaitSeconds(2);
        Lift.PauseAnimation();
        float half = Height;
        Lift.PlayExecuteAnimation(false);
        Lift.PlayRevertAnimation(false);
        WaitSeconds(1);
        Assert.Equal(half, Height);
        Lift.PlayExecuteAnimation(true);
        WaitSeconds(0.2f);
        Assert.InRange(Height, half, half + 0.5f);
        WaitSeconds(TAKES);
        Assert.Equal(3.4f, Height, 0.01f);
    }
}
