using static Core.Tests.Things;
using static Framework.Core.Work;

namespace Core.Tests;

/// <summary>
/// Tests the jobs that machines do step by step. The machine here is a mill at (5, 4). It notes "grain" when it begins,
/// "flour" when it has ground for two seconds, and "rest" when it stops.
/// </summary>
public class WorkTests : FrameworkTest
{
    [Fact]
    public void A_machine_works_once_at_a_time_while_its_button_sleeps()
    {
        Mill mill = BuildMill();

        Tap(new Vector2(5, 4));
        Assert.False(mill.Button.IsEnabled);
        mill.Work.Begin();
        WaitSeconds(2.2f);

        Assert.Equal("grain flour rest", mill.Diary);
        Assert.True(mill.Button.IsEnabled);
    }

    /// <param name="kind">What becomes of a job that is interrupted.</param>
    /// <param name="afterSave">What a mill notes that is interrupted by a save.</param>
    /// <param name="afterDoor">What a mill notes that is hidden for a moment, and then saved as well.</param>
    [Theory]
    [InlineData(Interruption.Finishes, "grain flour rest", "grain flour rest")]
    [InlineData(Interruption.BreaksOff, "grain rest", "grain rest")]
    [InlineData(Interruption.BeginsAnew, "grain", "grain rest grain")]
    public void A_save_and_a_door_that_shuts_over_it_interrupt_it(Interruption kind, string afterSave, string afterDoor)
    {
        Mill saved = BuildMill(kind);
        Mill shutAway = BuildMill(kind);
        saved.Work.Begin();
        shutAway.Work.Begin();

        shutAway.GameObject.IsActiveSelf = false;
        Tick(2);
        shutAway.GameObject.IsActiveSelf = true;
        PauseAndResume();

        Assert.Equal((afterSave, afterDoor), (saved.Diary, shutAway.Diary));
        Assert.Equal(kind != Interruption.BeginsAnew, saved.Button.IsEnabled);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_step_that_fails_or_never_ends_leaves_it_at_rest(bool isEndless)
    {
        Mill mill = BuildMill();
        mill.FailsAtEnd = !isEndless;
        mill.IsEndless = isEndless;
        mill.Work.Begin();
        WaitSeconds(2.2f);
        PauseAndResume();

        ExpectError(isEndless ? "has no end" : "Broken");
        Assert.True(mill.Button.IsEnabled && !mill.Work.IsOn);
    }

    [Fact]
    public void A_prop_hears_nothing_more_once_it_has_gone()
    {
        Mill mill = BuildMill();
        Object.DestroyNow(mill);

        Tap(new Vector2(5, 4));
        PauseAndResume();

        Assert.Equal("", mill.Diary);
    }

    private Mill BuildMill(Interruption whenInterrupted = default) => Build(() =>
    {
        Mill mill = new GameObject("Mill") { HideFlags = Object.NEVER_SAVE }.AddComponent<Mill>();
        mill.Button = AddClickable(5, 4);
        mill.WhenInterrupted = whenInterrupted;
        return mill;
    });

    private sealed class Mill : Prop
    {
        public string Diary { get; private set; } = "";

        public Clickable Button { get; set; } = null!;

        public Interruption WhenInterrupted { get; set; }

        public bool FailsAtEnd { get; set; }

        public bool IsEndless { get; set; }

        public Work Work { get; private set; } = null!;

        protected override void Start()
        {
            Work = new Work(this, IE_Grind, () => Note("rest"), Button) { WhenInterrupted = WhenInterrupted };
            WhenPressed(Button, Work.Begin);
        }

        private void Note(string what) => Diary = $"{Diary} {what}".Trim();

        private IEnumerator IE_Grind()
        {
            Note("grain");
            yield return IE_Turn();
            Note("flour");
        }

        private IEnumerator IE_Turn()
        {
            do
            {
                yield return Wait.Seconds(2);
            }
            while (IsEndless);
            if (FailsAtEnd) throw new InvalidOperationException("Broken");
        }
    }
}
