using Content;
using Content.Castle;
using Content.Cooking;
using Framework.Custom;

namespace Play;

public class CarouselTests() : PropTest(FurnishRoom)
{
    private const int LAMP_COUNT = 11;

    private static bool IsOn => CountPlaying(Sounds.Fair.Carousel) == 1;

    private static int LitLampCount => All<SpriteRenderer>().Count(glow => glow.Name == "lamp-glow");

    private static float SeatHeight => Part<Transform>("Seat 1").LocalY;

    private static void FurnishRoom(Stage room)
    {
        room.AddCarousel(500, 640, button: (900, 690))[1].AddPerson(Cast.Mila);
        room.AddToy(Foods.RedApple, 1100, 730);
    }

    [Fact]
    public void It_bobs_to_a_tune_while_its_lamps_chase_each_other_and_then_flash()
    {
        Assert.False(IsOn);
        Assert.Equal(0, LitLampCount);
        PressButton();
        Assert.True(IsOn);
        Assert.Equal(1, LitLampCount);
        Assert.Equal(0.6f, MeasureMovement(() => SeatHeight), tolerance: 0.02f);

        WaitUntil(() => LitLampCount > 1);
        Assert.Equal(LAMP_COUNT / 2, LitLampCount); // every second lamp
        WaitSeconds(0.5f);
        Assert.Equal(LAMP_COUNT - LAMP_COUNT / 2, LitLampCount); // the others

        PressButton();
        float stopped = SeatHeight;
        WaitSeconds(1);
        Assert.False(IsOn);
        Assert.Equal(0, LitLampCount);
        Assert.Equal(stopped, SeatHeight);
    }

    [Fact]
    public void Behind_the_swans_wing_one_can_eat()
    {
        Hold(Toy("red-apple"), Person("Mila").socketData.mouth!.Transform.PositionXY).Rest(frames: 30);
        Assert.NotEqual("red-apple", SpriteOf(Toy("red-apple")));
    }

    [Fact]
    public void Stopped_half_way_it_goes_on_without_a_jump()
    {
        PressButton();
        WaitUntil(() => SeatHeight is > 0.85f and < 0.95f);
        PressButton();
        float farthestStep = 0; // of all frames, in units
        Find<CorvelleThreeHinta>().ExecuteRevertHinta();
        for (int frame = 0; frame < 60; frame++)
        {
            float before = SeatHeight;
            Tick();
            farthestStep = MathF.Max(farthestStep, MathF.Abs(SeatHeight - before));
        }
        Assert.InRange(farthestStep, 0.01f, 0.05f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_running_it_stands_still_and_silent_afterwards_and_is_lit_at_night(bool isRestart)
    {
        PressButton();
        WaitSeconds(2);
        if (isRestart) Restart();
        else LeaveAndComeBack();

        float stopped = SeatHeight;
        WaitSeconds(1);
        Assert.False(IsOn);
        Assert.Equal(0, LitLampCount);
        Assert.Equal(stopped, SeatHeight);
        Assert.False(IsShown("ride-button-lit"));
        Sky.SetDayTime(false);
        Assert.Equal(LAMP_COUNT, LitLampCount);
        PressButton();
        Assert.True(IsOn);
        Assert.Equal(1, LitLampCount);
        PressButton();
        Assert.False(IsOn);
        Assert.Equal(LAMP_COUNT, LitLampCount);
    }

    private void PressButton() => Tap("Carousel's button/ride-button");
}
