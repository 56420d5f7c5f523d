using Content;
using Content.Household;

namespace Play;

public class ToadstoolClockTests() : PropTest(FurnishRoom)
{
    private const string CLOCK = "Toadstool clock";

    private static void FurnishRoom(Stage room) => room.AddFurniture("Post", 600, 640).AddToadstoolClock(0, -240);

    [Fact]
    public void It_shows_the_time_and_a_race_ends_there_also_if_the_child_leaves_meanwhile()
    {
        Clock.LocalNow = new DateTime(2026, 6, 1, 15, 30, 0, DateTimeKind.Local);
        LeaveAndComeBack();
        AssertShowsHalfPastThree();

        foreach (Action meanwhile in new[] { () => WaitSeconds(2.5f), LeaveAndComeBack, Restart, PauseAndResume })
        {
            Tap(CLOCK);
            WaitSeconds(0.4f);
            Assert.True(MathF.Abs(Maths.DeltaAngle(Hand("minute"), 180)) > 20);
            meanwhile();
            Clock.LocalNow = new DateTime(2026, 6, 1, 15, 30, 0, DateTimeKind.Local);
            AssertShowsHalfPastThree();
            Assert.Equal(0, CountPlaying(Sounds.Clock.Ticking));
        }
    }

    private static void AssertShowsHalfPastThree()
    {
        Assert.Equal(0, Maths.DeltaAngle(Hand("hour"), -105), 1f);
        Assert.Equal(0, Maths.DeltaAngle(Hand("minute"), 180), 3f);
    }

    private static float Hand(string name) => Part<Transform>($"{CLOCK}/clock-hand-{name}").LocalAngle;
}
