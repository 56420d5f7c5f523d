using Content;
using Content.Lights;

namespace Play;

public class StreetLampTests() : PropTest(FurnishRoom)
{
    private static Color Ball => ColorOf("soccer-ball");

    private static float Pool => ColorOf("lamp-light").A;

    private static Color ColorOf(string picture) => All<SpriteRenderer>().First(shown => shown.Sprite?.Name == picture).Color;

    private static void FurnishRoom(Stage room)
    {
        room.AddStreetLamps([683], 600);
        room.AddToy(Icons.SoccerBall, Stuff.Plastic, 720, 700, height: 60);
    }

    [Fact]
    public void It_gives_light_only_in_the_dark()
    {
        Tap("Street lamp/Post");
        WaitSeconds(0.5f);
        Assert.True(IsShown("street-lamp-on"));
        Assert.Equal(Color.White, Ball);
        float byDay = Pool;

        Sky.SetDayTime(false);
        WaitSeconds(1.5f);
        Color lit = Ball;
        Assert.InRange(Pool, byDay + 0.1f, 1);
        Tap("Street lamp/Post");
        WaitSeconds(0.5f);
        Assert.InRange(Ball.R, 0, lit.R - 0.1f);

        Sky.SetDayTime(true);
        Tap("Street lamp/Post");
        LeaveAndComeBack();
        WaitSeconds(1.5f);
        Assert.Equal((Color.White, byDay), (Ball, Pool));
    }
}
