using Content;
using Content.Castle;
using Content.Cooking;
using Framework.Custom;

namespace Play;

public class CarouselTests() : PropTest(FurnishRoom)
{
    private static bool IsOn => CountPlaying(Sounds.Fair.Carousel) == 1;

    private static int LampsLit => All<SpriteRenderer>().Count(it => it.Name == "lamp-glow");

    private static float Height => Part<Transform>("Seat 1").LocalY;

    private static void FurnishRoom(Stage room)
    {
        room.AddCarousel(500, 640, button: (900, 690))[1].AddPerson(Cast.Mila);
        room.AddToy(Foods.RedApple, 1100, 730);
    }

    [Fact]
    public void It_bobs_to_a_tune_while_its_lamps_chase_each_other_and_then_flash()
    {
        Assert.False(IsOn);
        Assert.Equal(0, LampsLit);
        Press();
        Assert.True(IsOn);
        Assert.Equal(1, LampsLit);
        Assert.Equal(0.6f, MeasureMovement(() => Height), tolerance: 0.02f);

        WaitUntil(() => LampsLit > 1);
        Assert.Equal(5, LampsLit); // the second, the fourth ...
        WaitSeconds(0.5f);
        Assert.Equal(6, LampsLit);

        Press();
        float stopped = Height;
        WaitSeconds(1);
        Assert.False(IsOn);
        Assert.Equal(0, LampsLit);
        Assert.Equal(stopped, Height);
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
        Press();
        WaitUntil(() => Height is > 0.85f and < 0.95f);
        Press();
        float fastest = 0;
        float height = Height;
        Find<CorvelleThreeHinta>().ExecuteRevertHinta();
        for (int frame = 0; frame < 60; frame++, height = Height)
        {
            Tick(1);
            fastest = MathF.Max(fastest, MathF.Abs(Height - height));
        }
        Assert.InRange(fastest, 0.01f, 0.05f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Left_running_it_stands_still_and_silent_afterwards_and_is_lit_at_night(bool isRestart)
    {
        Press();
        WaitSeconds(2);
        if (isRestart) Restart();
        else LeaveAndComeBack();

        float stopped = Height;
        WaitSeconds(1);
        Assert.False(IsOn);
        Assert.Equal(0, LampsLit);
        Assert.Equal(stopped, Height);
        Assert.False(IsShown("ride-button-lit"));
        Sky.SetDayTime(false);
        Assert.Equal(11, LampsLit);
        Press();
        Assert.True(IsOn);
        Assert.Equal(1, LampsLit);
        Press();
        Assert.False(IsOn);
        Assert.Equal(11, LampsLit);
    }

    private void Press() => Tap("Carousel's button/ride-button");
}
