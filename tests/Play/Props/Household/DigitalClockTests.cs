using Content;
using Content.Household;

namespace Play;

public class DigitalClockTests() : PropTest(FurnishRoom)
{
    private static string Shown => Part<TextMesh>("clock/Lettering").Text;

    private static void FurnishRoom(Stage room) => room.AddDigitalClock(683, 700);

    [Fact]
    public void It_shows_the_devices_time_and_sleeps_at_a_tap()
    {
        Clock.LocalNow = new DateTime(2027, 3, 1, 9, 5, 0);
        LeaveAndComeBack();
        WaitSeconds(1.2f);
        Assert.Equal("09:05", Shown);

        Clock.LocalNow = new DateTime(2027, 3, 1, 21, 7, 0);
        WaitSeconds(60);
        Assert.Equal("21:07", Shown[..5]);

        Tap(Toy("clock"));
        Assert.False(IsShown("clock/Lettering"));
        LeaveAndComeBack();
        Tap(Toy("clock"));
        Assert.True(IsShown("clock/Lettering"));
    }

    [Fact]
    public void Thrown_away_asleep_it_grows_back_awake()
    {
        Tap(Toy("clock"));
        Toy("clock").DestroyMe();
        WaitSeconds(Toy("clock").respawnInterval + 1);
        Assert.True(IsShown("clock/Lettering"));
    }
}
