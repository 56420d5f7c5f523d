namespace Engine.Tests;

/// <summary>Tests components that play tweens by their settings. The cloud of these tests slides to x = 4 within a second.</summary>
public class TweenAnimationTests : GameTest
{
    private readonly TweenAnimation _slide = new GameObject("Cloud").AddComponent<TweenAnimation>();

    public TweenAnimationTests()
    {
        _slide.AnimationKind = TweenAnimationKind.Move;
        _slide.EndVector3 = new Vector3(4, 0, 0);
        _slide.Ease = Ease.Linear;
    }

    private float X => _slide.Transform.X;

    [Theory]
    [InlineData(false, false, 2f, 4f)]
    [InlineData(true, false, 2f, 6f)]
    [InlineData(false, true, 4f, 2f)]
    [InlineData(true, true, 6f, 2f)]
    public void It_plays_by_itself_between_the_ends_that_its_flags_name(bool isRelative, bool isFromEnd, float start, float end)
    {
        _slide.Transform.X = 2;
        _slide.Delay = 0.5f;
        _slide.IsRelative = isRelative;
        _slide.IsFromEnd = isFromEnd;

        Tick();
        Assert.Equal(start, X);

        WaitSeconds(1.5f);
        Assert.Equal(end, X);
    }

    [Fact]
    public void With_the_automatic_start_off_it_waits_and_lists_its_tweens_as_soon_as_it_is_played()
    {
        _slide.AutoPlay = false;
        _slide.Duration = 0;
        WaitSeconds(1);
        Assert.Equal(0, X);

        TweenAnimation spin = _slide.GameObject.AddComponent<TweenAnimation>();
        spin.AnimationKind = TweenAnimationKind.Rotate;
        spin.Loops = Tween.ENDLESS;
        _slide.Play();
        spin.Play();
        Assert.Equal([false, true], _slide.Tweens.Select(tween => tween.IsEndless));
        Tick();
        Assert.Equal(4, X);
        Assert.Single(_slide.Tweens); // the slide is over, and the spin never ends
    }

    [Fact]
    public void A_kept_tween_plays_again_from_its_first_start_and_raises_only_flagged_events()
    {
        var told = new List<string>();
        _slide.AutoKill = false;
        _slide.HasCompleteEvent = true; // but no HasStartEvent
        _slide.HasRewindEvent = true;
        _slide.StartEvent!.AddListener(() => told.Add("start"));
        _slide.CompleteEvent!.AddListener(() => told.Add("complete"));
        _slide.RewindEvent!.AddListener(() => told.Add("rewind"));

        WaitSeconds(2);
        _slide.Restart();
        WaitSeconds(0.5f);
        Assert.Equal(2, X, 1e-3f);
        WaitSeconds(2);
        Assert.Equal(["complete", "rewind", "complete"], told);
    }

    [Fact]
    public void It_finds_the_component_that_fits_its_kind_and_target_kind()
    {
        SpriteRenderer sprite = _slide.GameObject.AddComponent<SpriteRenderer>();
        AudioSource source = _slide.GameObject.AddComponent<AudioSource>();
        _slide.AnimationKind = TweenAnimationKind.Fade;
        _slide.TargetKind = TweenTargetKind.AudioSource;

        // A text appears letter by letter. Stars stand for the letters to come.
        Text label = new GameObject("Label").AddComponent<Text>();
        TweenAnimation typing = label.GameObject.AddComponent<TweenAnimation>();
        typing.AnimationKind = TweenAnimationKind.Text;
        typing.EndText = "Hello!";
        typing.Ease = Ease.Linear;
        typing.ScrambleMode = ScrambleMode.Custom;
        typing.OptionalText = "*";

        WaitSeconds(0.5f);
        Assert.Equal("Hel***", label.Value);
        WaitSeconds(0.5f);
        Assert.Equal((1f, 0f, "Hello!"), (sprite.Color.A, source.Volume, label.Value));
    }

    [Fact]
    public void It_drives_another_object_until_it_is_destroyed_itself()
    {
        var other = new GameObject("Sun");
        _slide.TargetIsSelf = false;
        _slide.TargetObject = other;
        WaitSeconds(0.5f);
        Object.DestroyNow(_slide);
        WaitSeconds(0.5f);
        Assert.Equal(2, other.Transform.X, 1e-3f);
    }
}
