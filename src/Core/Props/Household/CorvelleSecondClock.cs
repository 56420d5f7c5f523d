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
        _touchArea?.IsEnabled = true; // the game may have ended during a race
        StartTime();
        Returned += EndRace; // the clock was hidden for a while, which has stopped its hands
        BeforeSave(() =>
        {
            if (_isRacing) EndRace();
        });
    }

    public void StartTime() => StartRoutine(ChangeTime());

    /// <summary>Makes the hands race round.</summary>
    public void FastForward()
    {
        _ticking?.Execute();
        StopAllRoutines();
        _isRacing = true;
        StartRoutine(FasterTime(HOUR_HAND_RACE, hours));
        StartRoutine(FasterTime(MINUTE_HAND_RACE, minutes));
    }

    private IEnumerator ChangeTime()
    {
        while (true)
        {
            TimeSpan now = Time.LocalNow.TimeOfDay;
            hours.LocalAngle = -DEGREES_PER_HOUR * (float)now.TotalHours;
            minutes.LocalAngle = -DEGREES_PER_MINUTE * (float)now.TotalMinutes;
            yield return Wait.Seconds(SECONDS_BETWEEN_UPDATES);
        }
    }

    private IEnumerator FasterTime(float degrees, Transform hand)
    {
        _touchArea?.IsEnabled = false;
        float startAngle = hand.LocalAngle;
        yield return Progress.Over(RACE_SECONDS, progress => hand.LocalAngle = startAngle - degrees * progress);
        EndRace(); // for both hands, which arrive together
    }

    private void EndRace()
    {
        _isRacing = false;
        StopAllRoutines();
        _ticking?.Revert();
        _touchArea?.IsEnabled = true;
        StartTime();
    }
}
