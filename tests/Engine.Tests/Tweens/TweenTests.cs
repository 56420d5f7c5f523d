namespace Engine.Tests;

/// <summary>
/// Tests when tweens run, end and tell so. Most of them slide a thing along x, from 0 and at an even speed. A second has 30
/// frames.
/// </summary>
public class TweenTests : GameTest
{
    private readonly Transform _thing = new GameObject("Thing").Transform;
    private readonly List<string> _told = []; // what the tweens that were given to Telling have told

    [Fact]
    public void It_eases_out_by_default_and_completes_in_the_frame_in_which_its_time_is_up()
    {
        Tween tween = Telling(_thing.TweenX(4, 1));
        Tick(15);
        Assert.Equal(3, _thing.X, 1e-4f); // three quarters of the way, in half of the time

        Tick(14);
        Assert.Empty(_told);
        Tick();
        Assert.Equal(["complete at 4"], _told);
        Assert.Equal((false, 0f), (tween.IsActive, tween.Elapsed));
    }

    [Fact]
    public void Without_length_and_delay_it_writes_at_once_but_completes_in_the_next_frame()
    {
        Telling(Slide(1, 0));
        _thing.TweenY(1, 0, delay: 0.1f);
        Assert.Equal(new Vector3(1, 0, 0), _thing.Position);
        Assert.Empty(_told);

        Tick();
        Assert.Equal(["complete at 1"], _told);
        Assert.Equal(0, _thing.Y);

        Tick(2);
        Assert.Equal(1, _thing.Y);
    }

    [Fact]
    public void A_completion_that_starts_itself_again_runs_once_a_frame()
    {
        int rounds = 0;
        void Again() => Slide(++rounds, 0).WhenComplete(Again);

        Again();
        Tick(3);
        Assert.Equal(4, rounds); // the first round began before the first frame
    }

    [Fact]
    public void It_starts_from_where_the_thing_is_when_the_delay_is_over()
    {
        _thing.TweenLocalPosition(Vector3.Zero, 1, delay: 0.5f).Eased(Ease.Linear);
        WaitSeconds(0.2f);
        _thing.SetParent(new GameObject("Shelf") { Transform = { X = 10 } }.Transform); // the goal is now at 10 in the world
        WaitSeconds(0.8f);
        Assert.Equal(5, _thing.X, 1e-3f); // half way from 0
    }

    [Fact]
    public void Tweens_step_in_the_order_of_their_making()
    {
        Telling(Slide(1, 0.1f), "first ");
        Telling(Slide(2, 0.1f), "second ");
        WaitSeconds(0.1f);
        Assert.Equal(["first complete at 1", "second complete at 2"], _told);
    }

    [Fact]
    public void It_goes_on_while_inactive_and_ends_silently_with_its_target()
    {
        Tween tween = Telling(Slide(1, 1));
        _thing.GameObject.IsActiveSelf = false;
        WaitSeconds(0.5f);
        Assert.Equal(0.5f, _thing.X, 1e-4f);

        Object.DestroyNow(_thing.GameObject);
        Telling(Slide(1, 0));
        tween.Kill(complete: true);
        WaitSeconds(1);
        Assert.Empty(_told);
    }

    [Theory]
    [InlineData(false, 1, "killed")]
    [InlineData(true, 1, "complete at 2, killed")]
    [InlineData(true, 2, "complete at 0, killed")]
    [InlineData(true, Tween.ENDLESS, "killed")]
    public void Killing_tells_once_and_may_complete(bool complete, int loops, string expected)
    {
        Tween tween = Telling(Slide(2, 1, delay: 1).Looping(loops, LoopKind.BackAndForth));
        tween.Kill(complete);
        tween.Kill(complete); // has no effect
        WaitSeconds(4);
        Assert.Equal(expected, string.Join(", ", _told));
    }

    [Fact]
    public void Killing_a_target_spares_other_targets_and_what_its_handlers_start()
    {
        Tween other = Tweens.Timer(_thing.GameObject, 1);
        Telling(Slide(1, 1))
            .WhenComplete(() => _thing.KillTweens(complete: true))
            .WhenComplete(() => Slide(5, 1));

        Assert.Equal(1, _thing.KillTweens(complete: true));
        Assert.True(other.IsActive && _thing.IsTweening());

        WaitSeconds(1);
        Assert.Equal(["complete at 1", "killed"], _told);
        Assert.Equal(5, _thing.X);
    }

    [Fact]
    public void A_failure_ends_only_the_handler_or_tween_that_failed()
    {
        Tweens.Value(null, 0, 1, 1, _ => throw new InvalidOperationException("setter"));
        Telling(Slide(1, 0.1f).WhenComplete(() => throw new InvalidOperationException("handler")));

        WaitSeconds(0.5f);
        Assert.Equal((1, 1), (ExpectError("setter"), ExpectError("handler")));
        Assert.Equal(["complete at 1"], _told);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 0.2f)]
    [InlineData(LoopKind.BackAndForth, 0.8f)]
    public void Loops_wait_out_the_delay_only_once(LoopKind kind, float expected)
    {
        Tween tween = Slide(1, 1, delay: 0.5f).Looping(Tween.ENDLESS, kind);
        WaitSeconds(3.7f);
        Assert.Equal(expected, _thing.X, 1e-3f); // 0.2 seconds into the fourth round
        Assert.Equal(3.2f, tween.Elapsed, 1e-3f);
    }

    [Fact]
    public void It_can_be_paused_and_sent_to_a_time()
    {
        Tween tween = Telling(Slide(1, 1, delay: 5));
        tween.GoTo(0.6f); // the delay doesn't count
        tween.Pause();
        WaitSeconds(1);
        Assert.Equal(0.6f, _thing.X, 1e-4f);

        tween.Resume();
        WaitSeconds(0.1f);
        Assert.Equal(0.7f, _thing.X, 1e-4f);

        tween.GoTo(9);
        Assert.Empty(_told);
        Tick();
        Assert.Equal(["complete at 1"], _told);
    }

    [Fact]
    public void Only_unscaled_tweens_run_while_time_stands_still()
    {
        Time.Scale = 0;
        Slide(1, 1);
        _thing.TweenY(1, 1).Unscaled();
        WaitSeconds(1);
        Assert.Equal(new Vector3(0, 1, 0), _thing.Position);
    }

    [Fact]
    public void A_speed_fixes_the_duration_at_the_start()
    {
        // The number after the goal is the speed. Each tween takes half a second: the first, for example, for 5 units at 10 a second.
        Tween[] tweens =
        [
            _thing.TweenPosition(new Vector3(3, 4, 0), 10).SpeedBased(),
            _thing.TweenScale(3, 4).SpeedBased(),
            _thing.TweenRotation(315, 90).SpeedBased(),
        ];
        Tick();
        Assert.All(tweens, tween => Assert.Equal(0.5f, tween.Duration, 1e-4f));

        // A tween without a way takes no time.
        Telling(Tweens.Value(_thing, 1, 1, 2, _ => { }).SpeedBased());
        Assert.Empty(_told);
        Tick();
        Assert.Single(_told);
    }

    [Fact]
    public void With_a_curve_it_ends_where_the_curve_does()
    {
        _thing.TweenX(2, 1).Eased(AnimationCurve.Through((0, 0), (0.5f, 1.5f), (1, 0.25f))); // shares of the way to 2
        WaitSeconds(0.5f);
        Assert.Equal(3, _thing.X, 1e-3f);
        WaitSeconds(0.5f);
        Assert.Equal(0.5f, _thing.X);
    }

    [Fact]
    public void A_sequence_plays_its_parts_in_turn_and_completes_once()
    {
        Telling(Slide(1, 0.5f).Then(Tweens.Timer(null, 0.5f)).Then(Slide(3, 1, delay: 0.5f)));

        // The second slide begins after 1.5 seconds: a slide, a wait and a delay of half a second each.
        WaitSeconds(1.4f);
        Assert.Equal(1, _thing.X);
        WaitSeconds(0.6f);
        Assert.Equal(2, _thing.X, 1e-3f);
        WaitSeconds(0.5f);
        Assert.Equal(["complete at 3"], _told);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 0.2f, 0f)]
    [InlineData(LoopKind.BackAndForth, 1f, 0.8f)]
    public void A_sequence_loops_as_one_and_is_killed_as_one(LoopKind kind, float x, float y)
    {
        Slide(1, 1).Then(_thing.TweenY(1, 1).Eased(Ease.Linear)).Looping(Tween.ENDLESS, kind);
        WaitSeconds(2.2f); // 0.2 seconds into the second round
        Assert.Equal(1, _thing.KillTweens());
        WaitSeconds(1);
        AssertNear(new Vector2(x, y), _thing.PositionXY, 1e-3f);
    }

    [Fact]
    public void A_tween_that_has_played_to_its_end_is_reused_as_new_and_no_other_is()
    {
        int ends = 0;
        Tween first = _thing.TweenLocalX(1, 0.1f).Looping(2).WhenComplete(() => ends++);
        Assert.NotSame(first, _thing.TweenLocalX(1, 0.1f, reuse: first)); // it still runs
        WaitSeconds(1);
        Assert.NotSame(first, _thing.TweenLocalY(1, 0.1f, reuse: first)); // it is of another kind

        Tween second = _thing.TweenLocalX(3, 1, reuse: first).Eased(Ease.Linear);
        Assert.Same(first, second);
        WaitSeconds(0.5f);
        Assert.Equal(2, _thing.LocalXY.X, 1e-3f);
        WaitSeconds(0.5f);
        Assert.Equal((true, 1), (second.IsComplete, ends));
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        int steps = 0;
        Slide(1, 0.2f).Looping().WhenStepped(() => steps++).WhenStepped(() => steps++);
        _thing.TweenRotation(90, 0.2f).Then(_thing.PunchScale(Vector3.One, 0.2f)).Looping();
        _thing.TweenLocalJump(Vector3.One, 1, 2, 0.2f).Eased(AnimationCurve.EaseInOut()).Looping();
        Tick(30);
        AssertAllocatesNothing(() => Tick(15));
        Assert.Equal(120, steps); // 60 frames with two listeners
    }

    /// <summary>Slides the thing along x at an even speed.</summary>
    private Tween Slide(float to, float seconds, float delay = 0) => _thing.TweenX(to, seconds, delay).Eased(Ease.Linear);

    /// <summary>Writes down when a tween is complete, and when it is killed.</summary>
    /// <returns>The same tween.</returns>
    private Tween Telling(Tween tween, string name = "") =>
        tween.WhenComplete(() => _told.Add($"{name}complete at {_thing.X}")).WhenKilled(() => _told.Add($"{name}killed"));
}
