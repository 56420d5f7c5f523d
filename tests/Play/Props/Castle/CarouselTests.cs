using Content;
using Content.Castle;
using Content.Cooking;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests of a carousel. While it runs, its seats bob up and down and its lamps play. While it stands, the lamps are lit only at night.
/// </summary>
public class CarouselTests() : PropTest(FurnishRoom)
{
    private const int LAMP_COUNT = 11;

    // Units above the pivot of the seats, for seat 1.
    private const float LOWEST_SEAT = 0.6f;
    private const float HIGHEST_SEAT = 1.2f;

    private static bool IsOn => CountPlaying(Sounds.Fair.Carousel) == 1;

    /// <summary>How many lamps are lit: the glow of the others is inactive, and isn't found.</summary>
    private static int LitLampCount => All<SpriteRenderer>().Count(glow => glow.Name == "lamp-glow");

    private static float SeatHeight => Part<Transform>("Seat 1").LocalY;

    private static void FurnishRoom(Stage room)
    {
        Holder[] seats = room.AddCarousel(500, 640, button: (900, 690));
        seats[1].AddPerson(Cast.Mila);
        room.AddToy(Foods.RedApple, 1100, 730);
    }

    [Fact]
    public void It_bobs_to_a_tune_while_its_lamps_chase_each_other_and_then_flash()
    {
        Assert.False(IsOn);
        Assert.Equal(0, LitLampCount);

        // At first, one lamp after the other is lit.
        PressButton();
        Assert.True(IsOn);
        Assert.Equal(1, LitLampCount);
        Assert.Equal(HIGHEST_SEAT - LOWEST_SEAT, MeasureMovement(() => SeatHeight), tolerance: 0.02f);

        // Then two halves of the lamps flash by turns, every half second.
        WaitUntil(() => LitLampCount > 1);
        Assert.Equal(LAMP_COUNT / 2, LitLampCount); // every second lamp
        WaitSeconds(0.5f);
        Assert.Equal(LAMP_COUNT - LAMP_COUNT / 2, LitLampCount); // the others

        PressButton();
        AssertStandsDark();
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
        WaitUntil(() => SeatHeight is > 0.85f and < 0.95f); // half way between LOWEST_SEAT and HIGHEST_SEAT
        PressButton();

        Find<CorvelleThreeHinta>().ExecuteRevertHinta(); // starts the carousel as its button does, but without the time that a tap takes
        float largestStep = 0; // units that the seat moves from one frame to the next
        for (int frame = 0; frame < 60; frame++)
        {
            float before = SeatHeight;
            Tick();
            largestStep = MathF.Max(largestStep, MathF.Abs(SeatHeight - before));
        }
        Assert.InRange(largestStep, 0.01f, 0.05f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_running_it_stands_still_and_silent_afterwards_and_is_lit_at_night(bool isRestart)
    {
        PressButton();
        WaitSeconds(2);
        if (isRestart) Restart();
        else LeaveAndComeBack();

        AssertStandsDark();
        Assert.False(IsShown("ride-button-lit"));

        // At night, all lamps are lit, but for a carousel that runs: there they play as by day.
        Sky.SetDayTime(false);
        Assert.Equal(LAMP_COUNT, LitLampCount);
        PressButton();
        Assert.True(IsOn);
        Assert.Equal(1, LitLampCount);
        PressButton();
        Assert.False(IsOn);
        Assert.Equal(LAMP_COUNT, LitLampCount);
    }

    /// <summary>Asserts that the carousel is silent and dark, and that its seats stay where they are for a second.</summary>
    private void AssertStandsDark()
    {
        float stoppedAt = SeatHeight;
        WaitSeconds(1);
        Assert.False(IsOn);
        Assert.Equal(0, LitLampCount);
        Assert.Equal(stoppedAt, SeatHeight);
    }

    private void PressButton() => Tap("Carousel's button/ride-button");
}
