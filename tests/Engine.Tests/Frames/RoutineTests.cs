namespace Engine.Tests;

/// <summary>Tests routines, delayed calls, and the order in which a frame does its work. A second has 30 frames.</summary>
public class RoutineTests : GameTest
{
    private readonly Probe _host = Probe.On("host"); // runs the routines

    /// <summary>Kinds of waits, each with the number of frames after which a routine that consists of it has ended.</summary>
    public static TheoryData<string, int> Waits => new()
    {
        { "frame", 1 }, { "no time", 1 }, { "a second", 30 }, { "a real second", 30 }, { "end of frame", 1 },
        { "empty steps in line", 1 }, { "steps in line", 15 }, { "another routine", 15 }, { "an operation", 2 },
    };

    [Theory, MemberData(nameof(Waits))]
    public void Each_wait_takes_its_time_and_at_least_a_frame(string kind, int frames)
    {
        Routine routine = _host.StartRoutine(Steps(kind switch
        {
            "frame" => Wait.NextFrame,
            "no time" => Wait.Seconds(-1),
            "a second" => Wait.Seconds(1),
            "a real second" => Wait.RealSeconds(1),
            "end of frame" => Wait.EndOfFrame,
            "empty steps in line" => Steps(),
            "steps in line" => Steps(Wait.Seconds(0.5f)),
            "another routine" => _host.StartRoutine(Steps(Wait.Seconds(0.2f), Wait.Seconds(0.3f)))!,
            "an operation" => Resources.LoadAsync<Object>("nothing"),
            _ => throw new ArgumentOutOfRangeException(nameof(kind)),
        }))!;

        Tick(frames - 1);
        Assert.True(routine.IsRunning);
        Tick();
        Assert.False(routine.IsRunning);
    }

    [Fact]
    public void A_routine_outlives_its_components_switch_but_not_its_objects()
    {
        Routine routine = _host.StartRoutine(Steps(Wait.Seconds(9)))!;
        _host.IsEnabled = false; // switches the component off, and not the object
        Assert.True(routine.IsRunning);

        _host.GameObject.IsActiveSelf = false;
        Assert.False(routine.IsRunning);
        Assert.Null(_host.StartRoutine(Steps())); // no routine starts on an inactive object
    }

    [Fact]
    public void One_that_stops_itself_runs_on_to_its_next_wait_and_its_successor_lives()
    {
        Routine? successor = null;

        // Stops all routines, and so itself, and then starts another one.
        IEnumerator Quit()
        {
            _host.StopAllRoutines();
            successor = _host.StartRoutine(Steps(Wait.Seconds(9)));
            yield return Wait.NextFrame;
            Assert.Fail("The routine went on after its wait.");
        }

        _host.StartRoutine(Quit());
        Tick(3);
        Assert.True(successor!.IsRunning);
    }

    [Fact]
    public void Who_waits_for_a_failed_routine_learns_of_it()
    {
        Routine failing = _host.StartRoutine(Steps(Wait.Until(() => throw new IOException("disk full"))))!;
        Routine waiting = _host.StartRoutine(Steps(failing))!;
        Tick();

        Assert.IsType<IOException>(failing.Failure);
        Assert.False(waiting.IsRunning);
        ExpectError("disk full");
    }

    [Fact]
    public void Delayed_calls_reach_private_methods_of_inactive_objects_as_often_as_they_were_asked_for()
    {
        _host.GameObject.IsActiveSelf = false;
        _host.CallLater("Ring", 0.2f);
        _host.CallLater("Ring", 0.2f);
        _host.CallLater("Ring", 5);
        Probe.Heard(); // forgets what came before

        Tick(5);
        Assert.Equal("", Probe.Heard());
        Tick();
        Assert.Equal("host:ring host:ring", Probe.Heard());

        Assert.True(_host.IsCallPending("Ring"));
        _host.CancelCalls("Ring");
        Assert.False(_host.IsCallPending());
    }

    [Theory]
    [InlineData(0, 300)]
    [InlineData(1 / 60f, 300)]
    [InlineData(1 / 30f, 300)]
    [InlineData(0.5f, 21)] // the first call comes at once
    public void A_repeating_call_comes_at_most_once_a_frame(float interval, int callsInTenSeconds)
    {
        int calls = 0;
        _host.In["ring"] = () => calls++; // what the method "Ring" does
        _host.CallRepeatedly("Ring", 0, interval);

        WaitSeconds(10);

        Assert.Equal(callsInTenSeconds, calls);
    }

    [Fact]
    public void A_frame_runs_its_phases_in_order_and_a_yielding_task_gets_one_turn_in_it()
    {
        Ticking ticking = new GameObject("t").AddComponent<Ticking>();

        IEnumerator Noting()
        {
            yield return Wait.NextFrame;
            ticking.Note("routine");
            Object.Destroy(ticking.GameObject);
            yield return Wait.EndOfFrame;
        }

        async Task Yielding()
        {
            while (ticking != null)
            {
                await Task.Yield();
                ticking.Note("task");
            }
        }

        Tick();
        _host.StartRoutine(Noting());
        ticking.CallLater("Ring", 0);
        Yielding().Forget();
        Probe.Heard(); // forgets the first frame

        Tick();

        Assert.Equal("t:update t:task t:ring t:routine t:late t:disabled t:destroyed", Probe.Heard());
    }

    [Fact]
    public void A_loop_reduced_to_continuations_holds_the_game_still_and_finishes_awaited_work()
    {
        Tick();

        // The end of the test's game restores the loop.
        LoopSystem whole = FrameLoop.Current;
        FrameLoop.Current = whole with { SubSystems = [.. whole.SubSystems!.Where(system => system.Type == typeof(MainThread))] };

        Task waited = MainThread.Delay(TimeSpan.FromSeconds(1));
        float before = Time.Now;

        WaitSeconds(0.9f); // of real time, as the game's time stands still
        Assert.False(waited.IsCompleted);
        WaitSeconds(0.2f);
        Assert.True(waited.IsCompletedSuccessfully);
        Assert.Equal(before, Time.Now);
    }

    /// <summary>Makes a routine that consists of some waits.</summary>
    private static IEnumerator Steps(params object[] waits) => waits.GetEnumerator();

    /// <summary>A probe that also notes the two updates of each frame.</summary>
    private sealed class Ticking : Probe
    {
        protected override void Update(float seconds) => Note("update");

        protected override void LateUpdate(float seconds) => Note("late");
    }
}
