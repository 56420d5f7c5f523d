/*
 * Starts, stops and interrupts the toaster's count, lets simulated time pass, and counts the
 * entries that its wired event wrote into a string holder. The constructor builds the toaster
 * before each test, and AssertPopsOnceAfter checks both the moment of the pop and that no second
 * one follows. The last two tests bring delays of their own.
 */
using Framework.Extensions;

namespace Core.Tests;

/// <summary><see cref="EventDelayer"/> raises wired events after a delay. Here a toaster says "pop" after three seconds.</summary>
public class EventDelayerTests : FrameworkTest
{
    private const int POP = 0; // the index of the toaster's only delay
    private const float SECONDS_TO_POP = 3;

    public EventDelayerTests() => Build(() =>
    {
        var toaster = new GameObject("Toaster");
        toaster.AddComponent<EventDelayer>().AddDelay(SECONDS_TO_POP).WritesIn(toaster.AddComponent<DataHolderString>(), "pop");
    });

    /// <summary>
    /// Looked up at each use, so that it also finds the toaster after a reload.
    /// </summary>
    private static EventDelayer Toaster => Find<EventDelayer>("Toaster");

    private static int Pops => Find<DataHolderString>().Count;

    [Fact]
    public void It_fires_once_counted_from_the_last_start()
    {
        Toaster.StartDelay(POP);
        WaitSeconds(2);
        Toaster.StartDelay(POP);

        // The first count would have popped 3 seconds after its start; the check still expects
        // silence at 2 + 2.8 = 4.8 seconds.
        AssertPopsOnceAfter(SECONDS_TO_POP);
    }

    [Fact]
    public void A_stopped_count_and_a_bad_index_fire_nothing()
    {
        Toaster.StartDelay(POP);
        Toaster.StopDelay(POP);
        // The toaster has one delay, so 1, -1 and 7 are outside its list and must be ignored
        // without an exception.
        Toaster.StartDelay(1);
        Toaster.StartDelay(-1);
        Toaster.StopDelay(7);
        WaitSeconds(4);

        Assert.Equal(0, Pops);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0, SECONDS_TO_POP)]
    public void A_start_can_set_another_delay_but_zero_means_the_usual_one(float given, float seconds)
    {
        // Equal limits leave no room for chance: 1 and 1 give one second, while 0 and 0 fall back
        // to the three seconds of the slot.
        Toaster.StartDelayExtra(POP, minimumDelay: given, maximumDelay: given);

        AssertPopsOnceAfter(seconds);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Switched_off_and_on_while_counting_it_still_fires_once(bool wholeObject)
    {
        Toaster.StartDelay(POP);
        WaitSeconds(1);
        foreach (bool isOn in new[] { false, true })
        {
            if (wholeObject) Toaster.GameObject.IsActiveSelf = isOn;
            else Toaster.IsEnabled = isOn;
        }

        // The second already counted is lost: switching on begins the full three seconds again.
        AssertPopsOnceAfter(SECONDS_TO_POP);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_count_goes_on_after_leaving_or_starting_anew(bool restart)
    {
        Toaster.StartDelay(POP);
        WaitSeconds(1.2f);
        SaveAndReload(restart);

        // The delay went on when the room was loaded, a few frames before the child sees the room.
        float countedSinceLoad = Time.Now - Toaster.modules[POP].startTime;
        // Of 3 seconds, 1.2 passed before the save, which leaves 1.8; if 0.1 passed since the
        // load, the pop is due in 1.7.
        AssertPopsOnceAfter(SECONDS_TO_POP - 1.2f - countedSinceLoad);
    }

    [Fact]
    public void A_slot_destroys_a_whole_object_or_one_component()
    {
        var crumb = new GameObject("Crumb");
        SpriteRenderer smell = new GameObject("Smell").AddComponent<SpriteRenderer>();
        // The first slot is given a transform and takes the whole object with it; the second names
        // a component, whose object must survive.
        Toaster.modules = [new(crumb.Transform, "crumb"), new() { destroyOnTrigger = true, component = smell }];

        Toaster.StartDelay(0);
        Toaster.StartDelay(1);
        Tick(3);

        Assert.Equal((false, false, true), (Object.IsAlive(crumb), Object.IsAlive(smell), Object.IsAlive(smell.GameObject)));
    }

    [Fact]
    public void A_thing_that_is_thrown_away_stops_counting()
    {
        Build(() => Things.AddFloor());
        EventDelayer fuse = Build(() => Things.AddToy(3, 1).GameObject.AddComponent<EventDelayer>());
        // Writes into the toaster's holder, so a "bang" would show up in Pops.
        fuse.AddDelay(0.1f).WritesIn(Find<DataHolderString>(), "bang");

        fuse.StartDelay(0);
        // The toy stays active, because one that is switched off would stop counting anyway.
        Find<Draggable>().DestroyMe(forever: false, scaleDown: true, deactivate: false);
        WaitSeconds(1);

        Assert.Equal((0, false), (Pops, fuse.modules[0].wasStarted));
    }

    private void AssertPopsOnceAfter(float seconds) // give or take 0.2 seconds
    {
        WaitSeconds(seconds - 0.2f);
        Assert.Equal(0, Pops);
        WaitSeconds(0.4f);
        Assert.Equal(1, Pops);
        // Longer than the usual delay, so that a leftover second count would have time to pop.
        WaitSeconds(4);
        Assert.Equal(1, Pops);
    }
}
