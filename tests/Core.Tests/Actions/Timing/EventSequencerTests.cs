using Framework.Extensions;
using AfterLast = Framework.Extensions.EventSequencer.EndBehaviour;
using AfterStep = Framework.Extensions.EventSequencer.Module.EndBehaviour;

namespace Core.Tests;

/// <summary>
/// <see cref="EventSequencer"/> raises wired events one after another. Here a light show has three steps without delays, which write "a",
/// "b" and "c" into a diary.
/// </summary>
public class EventSequencerTests : FrameworkTest
{
    public EventSequencerTests() => Build(() =>
    {
        var lights = new GameObject("Lights");
        DataHolderString diary = lights.AddComponent<DataHolderString>();
        EventSequencer show = lights.AddComponent<EventSequencer>();
        foreach (string step in new[] { "a", "b", "c" }) show.AddStep().WritesIn(diary, step);
    });

    private static EventSequencer Show => Find<EventSequencer>();

    private static string Seen => Find<DataHolderString>().Read();

    // The first step comes at once, and then one in each of four frames. After the second step, Jump goes to the step endValue, and Shift
    // goes on by endValue steps, but not beyond the first one.
    [Theory]
    [InlineData(AfterLast.Stop, AfterStep.Next, 0, "a b c", 2)]
    [InlineData(AfterLast.RewindAndStop, AfterStep.Next, 0, "a b c", 0)]
    [InlineData(AfterLast.RewindAndPlay, AfterStep.Next, 0, "a b c a b", 1)]
    [InlineData(AfterLast.Stop, AfterStep.Jump, 0, "a b a b a", 0)]
    [InlineData(AfterLast.Stop, AfterStep.Shift, -5, "a b a b a", 0)]
    [InlineData(AfterLast.Stop, AfterStep.Stop, 0, "a b", 2)]
    public void Steps_without_delays_come_one_a_frame(AfterLast afterLast, AfterStep afterSecond, int endValue, string seen, int current)
    {
        Show.endBehaviour = afterLast;
        Show.modules[1].endBehaviour = afterSecond;
        Show.endValue = endValue;

        Show.Play(rewind: true);
        Tick(4);

        Assert.Equal(seen, Seen);
        Assert.Equal(current, Show.current);
    }

    [Fact]
    public void A_step_waits_before_and_after_and_a_stop_ends_the_wait()
    {
        Show.modules[0].startDelay = 1;
        Show.modules[0].endDelay = 2;
        Show.modules[2].startDelay = 1;

        // "a" comes after 1 second, "b" after 3 seconds, and "c" would come after 4 seconds.
        Show.Play(rewind: false);
        WaitSeconds(0.9f);
        Assert.Equal("", Seen);
        WaitSeconds(2);
        Assert.Equal("a", Seen);
        WaitSeconds(0.5f);
        Show.Stop(rewind: true);
        WaitSeconds(2);

        Assert.Equal("a b", Seen);
        Assert.Equal(0, Show.current);
    }

    [Fact]
    public void It_goes_on_when_it_is_shown_again()
    {
        Show.modules[1].startDelay = 1;

        Show.Play(rewind: true);
        WaitSeconds(0.5f);
        Show.GameObject.IsActiveSelf = false;
        WaitSeconds(2);
        Show.GameObject.IsActiveSelf = true;
        WaitSeconds(1.2f);
        Assert.Equal("a b c", Seen);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_takes_up_its_step_after_leaving_or_starting_anew(bool restartsGame)
    {
        Show.modules[1].startDelay = 3;
        Show.Play(rewind: true);
        WaitSeconds(1);

        SaveAndReload(restartsGame);
        Assert.Equal("a", Seen);
        WaitSeconds(4);

        Assert.Equal("a b c", Seen);
        Assert.False(Show.isPlaying);
    }

    [Theory]
    [InlineData(false, 1)] // disabled steps
    [InlineData(true, -1)] // a delay that makes no sense
    [InlineData(true, float.NaN)]
    public void A_loop_of_steps_that_wait_for_nothing_costs_a_frame_each(bool enabled, float delay)
    {
        foreach (EventSequencer.Module step in Show.modules)
        {
            step.enabled = enabled;
            step.startDelay = delay;
        }
        Show.endBehaviour = AfterLast.RewindAndPlay;

        Show.Play(rewind: true);
        Tick(4);

        Assert.Equal(1, Show.current); // the fifth step of 0 1 2 0 1
        Assert.True(Show.isPlaying);
    }

    [Fact]
    public void A_step_that_plays_its_own_sequence_again_does_not_multiply_without_end()
    {
        const int FRAMES = 60;
        const int MOST_ENTRIES = 10 * FRAMES; // without a limit, each round would double their number
        Show.modules[0].events!.Wire(Show.RewindAndPlay, Show.RewindAndPlay);
        Show.endBehaviour = AfterLast.RewindAndPlay;

        Show.Play(rewind: true);
        Tick(FRAMES);

        Assert.InRange(Find<DataHolderString>().Count, FRAMES, MOST_ENTRIES);
    }
}
