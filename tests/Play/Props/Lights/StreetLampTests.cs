using Content;
using Content.Lights;

namespace Play;

/// <summary>Tests a street lamp, which a tap turns on and off. By night, it lights up the ground and the things below it.</summary>
public class StreetLampTests() : PropTest(FurnishRoom)
{
    private const float CLEAR_DIFFERENCE = 0.1f; // of two brightnesses, which reach from 0 to 1

    private static Color BallColour => ColourOf("soccer-ball");

    private static float BrightnessOfGround => ColourOf("lamp-light").A;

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
        Assert.Equal(Color.White, BallColour);
        float brightnessByDay = BrightnessOfGround;

        // By night, the lamp shines brighter, and the ball is darker without it.
        Sky.SetDayTime(dayTime: false);
        WaitSeconds(1.5f);
        Color litBall = BallColour;
        Assert.InRange(BrightnessOfGround, brightnessByDay + CLEAR_DIFFERENCE, 1);
        Tap("Street lamp/Post");
        WaitSeconds(0.5f);
        Assert.InRange(BallColour.R, 0, litBall.R - CLEAR_DIFFERENCE);

        // On the next day, all is as before.
        Sky.SetDayTime(dayTime: true);
        Tap("Street lamp/Post");
        LeaveAndComeBack();
        WaitSeconds(1.5f);
        Assert.Equal(Color.White, BallColour);
        Assert.Equal(brightnessByDay, BrightnessOfGround);
    }

    /// <summary>Returns the colour with which a picture is drawn. White leaves it as it is.</summary>
    private static Color ColourOf(string picture) => All<SpriteRenderer>().First(shown => shown.Sprite?.Name == picture).Color;
}
