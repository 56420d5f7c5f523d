using Framework.Actions;

namespace Framework.Custom;

/// <summary>A clock that shows the device's time. Its hands can be made to race round once, and then show the time again.</summary>
[Saved]
public class CorvelleSecondClock : Prop
{
    private const float SECONDS_BETWEEN_UPDATES = 60;
    private const float DEGREES_PER_MINUTE = 6; // of the long hand
    private const float DEGREES_PER_HOUR = 30; // of the short hand

    private const float RACE_SECONDS = 2;
    private const float HOUR_HAND_RACE = 360; // degrees
    private const float MINUTE_HAND_RACE = 3 * 360; // degrees

    // The hands, with their pivots in the middle of the face.
    public Transform hours = null!;
    public Transform minutes = null!;

    private ActionAudioControl? _ticking; // heard during a race
    private BoxCollider2D? _touchArea; // switched off during a race
    private bool _isRacing;

    protected override void Start()
    {
        _ticking = GetComponent<ActionAudioControl>();
        _touchArea = GetComponent<BoxCollider2D>();
        _touchArea?.IsEnabled = true; // in case the clock was saved during a race
        StartTime();
        Returned += ShowTimeAgain; // the clock was hidden for a while, which has stopped its hands
        BeforeSave(() =>
        {
            if (_isRacing) ShowTimeAgain();
        });
    }

    /// <summary>Shows the time from now on.</summary>
    public void StartTime() => StartRoutine(IE_ShowTime());

    /// <summary>Makes the hands race round.</summary>
    public void FastForward()
    {
        _ticking?.Execute();
        StopAllRoutines();
        _isRacing = true;
        StartRoutine(IE_Race());
    }

    private IEnumerator IE_ShowTime()
    {
        while (true)
        {
            TimeSpan now = Time.LocalNow.TimeOfDay;
            hours.LocalAngle = -DEGREES_PER_HOUR * (float)now.TotalHours;
            minutes.LocalAngle = -DEGREES_PER_MINUTE * (float)now.TotalMinutes;
            yield return Wait.Seconds(SECONDS_BETWEEN_UPDATES);
        }
    }

    private IEnumerator IE_Race()
    {
        _touchArea?.IsEnabled = false;
        float hourStart = hours.LocalAngle;
        float minuteStart = minutes.LocalAngle;
        yield return Progress.Over(RACE_SECONDS, progress =>
        {
            hours.LocalAngle = hourStart - HOUR_HAND_RACE * progress;
            minutes.LocalAngle = minuteStart - MINUTE_HAND_RACE * progress;
        });
        ShowTimeAgain();
    }

    /// <summary>Shows the time from now on, and ends a race if there is one.</summary>
    private void ShowTimeAgain()
    {
        _isRacing = false;
        StopAllRoutines();
        _ticking?.Revert();
        _touchArea?.IsEnabled = true;
        StartTime();
    }
}
