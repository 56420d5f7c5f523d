/*
 * Runs animators through simulated time and compares what came up with what should have. Most
 * tests get a sprite animator from AddFlipBook, whose handlers write each change of picture into
 * _shownFrames and the other events into RaisedEvents. WaitSeconds then lets the run go on, and
 * the test reads these lists or asks ShownFrame for the picture of the moment. Two tests use the
 * animator of game objects instead: they call Display directly and look at which objects are
 * active, or at their colours.
 */
using Framework.Actions;
using static Framework.Actions.ActionBaseAnimator;

namespace Core.Tests;

/// <summary>
/// An animator shows one picture after another, like a flip-book: forwards at <c>Execute</c>, and backwards at <c>Revert</c>.
/// </summary>
public class AnimatorTests : EffectTest
{
    private const float FRAME_SECONDS = 0.1f;

    /// <summary>
    /// Filled by the handler in AddFlipBook. A picture that comes up twice in a row is recorded
    /// twice, which is how the tests see a run turn round.
    /// </summary>
    private readonly List<int> _shownFrames = []; // the index of each picture that came up

    [Fact]
    public void Opens_frame_by_frame_and_closes_again()
    {
        ActionSpriteAnimator door = AddFlipBook(3);

        door.ExecuteRevert();
        WaitSeconds(FRAME_SECONDS);
        Assert.Equal(1, ShownFrame(door));
        WaitSeconds(FRAME_SECONDS);
        // This also proves that the run takes two intervals for three frames: picture 0 is there
        // from the start, and the end follows picture 2 without another wait.
        Assert.Equal(["execute", "start", "executed", "end"], RaisedEvents);
        Assert.Equal(3, door.currentIndex); // behind the last picture, from where the next run goes back
        Assert.Equal(-1, door.direction);
        Assert.Equal(LastCommand.None, door.lastCommand);
        Assert.True(door.isOn);

        door.ExecuteRevert();
        WaitSeconds(2 * FRAME_SECONDS);
        // The list still holds 1 and 2 from opening. Closing adds 2, 1 and 0, so three pictures
        // come up within two intervals.
        Assert.Equal([1, 2, 2, 1, 0], _shownFrames); // the run back begins with the last picture, which is shown again
        Assert.Equal(-1, door.currentIndex); // before the first picture
        Assert.Equal(1, door.direction);
        Assert.False(door.isOn);
    }

    [Fact]
    public void An_execute_too_many_leaves_it_free_to_revert()
    {
        ActionSpriteAnimator door = AddFlipBook(3);

        door.Execute();
        WaitSeconds(1);
        door.Execute(); // the door is open already
        // No time passes between the needless Execute and this call, so Revert must work at once
        // and not only after another run has ended.
        door.Revert();
        WaitSeconds(1);
        Assert.Equal(0, ShownFrame(door));
    }

    /// <summary>
    /// A run starts at picture 0 and shows the next one first. Backwards, the step from 0 leads
    /// below the first picture, so a loop goes on with 2, then 1 and 0.
    /// </summary>
    [Theory]
    [InlineData(AnimCompleteActions.Loop, false, new[] { 1, 2, 0, 1, 2 })]
    [InlineData(AnimCompleteActions.Loop, true, new[] { 2, 1, 0, 2, 1 })]
    [InlineData(AnimCompleteActions.PingPong, false, new[] { 1, 2, 2, 1, 0 })] // each end is shown twice
    public void Goes_on_by_its_end_rule_until_paused(AnimCompleteActions end, bool backwards, int[] expected)
    {
        ActionSpriteAnimator book = AddFlipBook(3, it => it.endBehaviour = end);

        if (backwards) book.Revert();
        else book.Execute();
        WaitSeconds(5 * FRAME_SECONDS);
        book.Pause();
        // Ten intervals long: a run that ignored the pause would add more pictures to the list.
        WaitSeconds(1);
        Assert.Equal(expected, _shownFrames);
        Assert.False(book.isOn);
        Assert.Equal(LastCommand.None, book.lastCommand);
    }

    [Fact]
    public void Steps_one_frame_a_call_and_wraps_round()
    {
        ActionSpriteAnimator channels = AddFlipBook(3, it =>
        {
            it.stepByStep = true;
            it.endBehaviour = AnimCompleteActions.Loop;
        });
        for (int i = 0; i < 3; i++)
        {
            channels.Execute();
            // Time for ten more pictures, if a step didn't stop by itself. The third step goes
            // from 2 back to 0.
            WaitSeconds(1);
        }
        Assert.Equal([1, 2, 0], _shownFrames);
    }

    // An animator whose end starts it again could run forever within one call. Each call must return, whatever the settings are.
    [Fact]
    public void No_settings_freeze_a_tick()
    {
        const int MOST_CHANGES = 100; // within the tested time; more of them mean a run without end
        const int MOST_EVENTS = 1000;
        bool[] either = [false, true];
        // All combinations, which are 48 for each end rule. The rules come from the enum, so a new
        // one is tested without a change here. Books of no, one and two pictures are the ones
        // whose run is over soonest.
        var cases =
            from frames in Enumerable.Range(0, 3)
            from end in Enum.GetValues<AnimCompleteActions>()
            from random in either
            from rewinds in either
            from backwards in either
            from wiredToItself in either
            select (frames, end, random, rewinds, backwards, wiredToItself);

        foreach (var (frames, end, random, rewinds, backwards, wiredToItself) in cases)
        {
            ActionSpriteAnimator book = AddFlipBook(frames, it =>
            {
                it.endBehaviour = end;
                it.random = random;
                it.rewindOnStart = rewinds;
            });
            if (wiredToItself) book.animationEnd.Wire(book.Execute, book.Revert);
            // Added after the recorder in AddFlipBook and so called after it: the count includes
            // the picture that has just come up, and the 101st fails.
            book.OnAnimationChange += (_, _, _) => Assert.InRange(_shownFrames.Count, 0, MOST_CHANGES); // fails instead of running forever
            if (backwards) book.Revert();
            else book.Execute();
            WaitSeconds(3 * FRAME_SECONDS);

            // At least one event must come, even from a book without pictures. Otherwise a case in
            // which nothing ran would pass.
            Assert.InRange(RaisedEvents.Count, 1, MOST_EVENTS);

            // The book goes before the lists are cleared, so that the next case starts with empty
            // lists and no other animator writes into them.
            Object.DestroyNow(book.GameObject);
            RaisedEvents.Clear();
            _shownFrames.Clear();
        }
    }

    [Fact]
    public void Without_frames_a_loop_ends_once()
    {
        AddFlipBook(0, it => it.endBehaviour = AnimCompleteActions.Loop).Execute();
        // Long enough for a loop to raise its events again, if it took the lack of pictures for a
        // finished round.
        WaitSeconds(1);
        Assert.Equal(["execute", "start", "executed", "end"], RaisedEvents);
    }

    [Fact]
    public void A_random_run_waits_between_pictures()
    {
        // With one frame, chance can pick only picture 0, but each pick still counts as a change.
        AddFlipBook(1, it => it.random = true).Execute();
        WaitSeconds(3 * FRAME_SECONDS);
        Assert.Equal(4, _shownFrames.Count); // one at once, and one after each interval
    }

    // The wings are started before they are hidden, while they are hidden, or both. They move again once they are shown, unless they were
    // paused.
    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void Shown_again_it_runs_if_it_should(bool isStartedBefore, bool isStartedInHiding, bool shouldRun)
    {
        ActionSpriteAnimator wings = AddFlipBook(3, it => it.endBehaviour = AnimCompleteActions.Loop);

        if (isStartedBefore) wings.Execute();
        // Half an interval: the run has begun, but its first picture isn't due yet.
        WaitSeconds(FRAME_SECONDS / 2);
        wings.GameObject.IsActiveSelf = false;
        if (isStartedInHiding) wings.Execute();
        if (!shouldRun) wings.Pause();
        WaitSeconds(1);
        // Only what comes up after the wings are shown again counts.
        _shownFrames.Clear();
        wings.GameObject.IsActiveSelf = true;
        WaitSeconds(3 * FRAME_SECONDS);
        // The list begins with 1, so the second in hiding hasn't moved the run on.
        Assert.Equal(shouldRun ? [1, 2, 0] : [], _shownFrames);
    }

    /// <summary>
    /// With five objects, index 4 and two more, the neighbours are 5 and 6. Going round, they
    /// become 0 and 1. Otherwise they lie beyond the end and are left out.
    /// </summary>
    [Theory]
    [InlineData(2, true, 4, "0 1 4")]
    [InlineData(2, false, 4, "4")]
    [InlineData(-1, true, 0, "0 4")] // a negative number of objects comes before the current one
    [InlineData(0, false, 3, "3")]
    public void Shows_an_object_with_some_of_its_neighbours(int additional, bool goesRound, int index, string expected)
    {
        ActionGameObjectAnimator lights = BuildProp<ActionGameObjectAnimator>(it =>
        {
            it.additionalObjects = additional;
            it.additionalLoop = goesRound;
            for (int i = 0; i < 5; i++) it.PushItem(new GameObject($"{i}"));
        });
        lights.Display(index, newDirection: 0);
        // The names are joined in the order of the list, not in that of showing: 4 with its
        // neighbours 0 and 1 gives "0 1 4".
        Assert.Equal(expected, string.Join(' ', lights.gameObjects.Where(it => it.IsActiveSelf).Select(it => it.Name)));
    }

    [Fact]
    public void Frames_that_faded_out_stay_hidden_when_the_light_changes()
    {
        ActionGameObjectAnimator picture = BuildProp<ActionGameObjectAnimator>(it =>
        {
            it.crossFade = true;
            it.gameObjects = [AddLitSprite(name: "First").GameObject, AddLitSprite(name: "Second").GameObject];
        });

        picture.Display(1, newDirection: 0);
        WaitSeconds(1);
        // New light gives the sprites new colours. The first one must keep its alpha of 0 then, or
        // it would appear on top of the second.
        SwapDayAndNight();
        Assert.Equal(0, Find<SpriteRenderer>("First").Color.A);
        AssertNear(Peach * NightIndoors, Find<SpriteRenderer>("Second").Color);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_run_that_was_left_half_way_goes_on(bool restart)
    {
        AddFlipBook(5, it => it.changeInterval = 2).Execute(); // seconds
        // Pictures 1 and 2 come at 2 and 4 seconds, so the save falls half a second into the wait
        // for picture 3.
        WaitSeconds(4.5f);
        SaveAndReload(restart);
        Tick();
        Assert.Equal(2, ShownFrame(Find<ActionSpriteAnimator>()));
        WaitSeconds(4.5f);
        // Pictures 3 and 4 are both due by now, whether the half second before the save still
        // counts or the wait began anew.
        Assert.Equal(4, ShownFrame(Find<ActionSpriteAnimator>()));
    }

    [Fact]
    public void A_run_that_was_reset_stays_so_after_a_load()
    {
        ActionSpriteAnimator door = AddFlipBook(5);

        door.Execute();
        door.ResetAnimation(updateVisualState: true);
        LeaveAndComeBack();
        // A run that came back with the load would have reached picture 4 by now.
        WaitSeconds(1);
        Assert.Equal(0, ShownFrame(Find<ActionSpriteAnimator>()));
    }

    [Fact]
    public void Without_a_target_it_complains_once()
    {
        // A loop would have a reason to complain at each picture, so one message shows that it
        // doesn't repeat itself.
        ActionSpriteAnimator book = AddFlipBook(3, it => it.endBehaviour = AnimCompleteActions.Loop);
        book.target = null;

        book.Execute();
        WaitSeconds(1);
        Assert.Equal(1, ExpectError("make sure")); // "make sure animator has target"
    }

    /// <summary>
    /// Looks for the renderer's sprite among all test sprites. The index is also that in the book,
    /// because a book holds the first of them in the same order. It is -1 if the sprite is none of
    /// them.
    /// </summary>
    private static int ShownFrame(ActionSpriteAnimator book) =>
        Array.FindIndex(Sprites, frame => frame.Value == book.GetRequiredComponent<SpriteRenderer>().Sprite);

    // Records which pictures come up, and the events of the animator.
    private ActionSpriteAnimator AddFlipBook(int frames, Action<ActionSpriteAnimator>? setUp = null)
    {
        ActionSpriteAnimator book = BuildProp<ActionSpriteAnimator>(it =>
        {
            it.GameObject.AddComponent<SpriteRenderer>();
            it.sprites = [.. Sprites.Take(frames).Select(frame => frame.Value)];
            it.changeInterval = FRAME_SECONDS;
            // Comes last, so that a test can override the settings above, such as the interval.
            setUp?.Invoke(it);
        });
        // The index is read from the renderer, so the record is right only if the event comes
        // after the new picture is set.
        book.OnAnimationChange += (_, _, _) => _shownFrames.Add(ShownFrame(book));
        book.OnAnimationExecute += (_, _, _) => RaisedEvents.Add("execute");
        book.OnAnimationStart += (_, _, _) => RaisedEvents.Add("start");
        book.OnAnimationExecuteEnd += (_, _, _) => RaisedEvents.Add("executed");
        book.OnAnimationEnd += (_, _, _) => RaisedEvents.Add("end");
        return book;
    }
}
