using Framework.Actions;

namespace Framework.Custom;

/// <summary>A clock with the device's time, whose hands can be made to race round and come back to it.</summary>
[Saved]
public class CorvelleSecondClock : Prop
{
    private const float MINUTE = 60; // seconds
    private const float RACE = 2; // seconds
    private const float HOURS_RACE = 360; // degrees
    private const float MINUTES_RACE = 1080; // degrees

    // Saved in this order.
    public Transform hours = null!;
    public Transform minutes = null!;

    private readonly float rotationMinutes = 6; // degrees
    private readonly float rotationHours = 30; // degrees
    private ActionAudioControl? tickTickSound;
    private BoxCollider2D? _touched;
    private bool _isRacing;

    protected override void Start()
    {
        tickTickSound = GetComponent<ActionAudioControl>();
        _touched = GetComponent<BoxCollider2D>();
        _touched?.IsEnabled = true; // the game may have ended during a race
        StartTime();
        Returned += EndRace; // it was shut away meanwhile
        BeforeSave(() => { if (_isRacing) EndRace(); });
    }

    public void StartTime() => StartRoutine(ChangeTime());

    public void FastForward()
    {
        tickTickSound?.Execute();
        StopAllRoutines();
        _isRacing = true;
        StartRoutine(FasterTime(HOURS_RACE, hours));
        StartRoutine(FasterTime(MINUTES_RACE, minutes));
    }

    private IEnumerator ChangeTime()
    {
        while (true)
        {
            TimeSpan now = Time.LocalNow.TimeOfDay;
            hours.LocalAngle = -rotationHours * (float)now.TotalHours;
            minutes.LocalAngle = -rotationMinutes * (float)now.TotalMinutes;
            yield return Wait.Seconds(MINUTE);
        }
    }

    private IEnumerator FasterTime(float offset, Transform hand)
    {
        _touched?.IsEnabled = false;
        float begin = hand.LocalAngle;
        yield return Progress.Over(RACE, way => hand.LocalAngle = begin - offset * way);
        EndRace();
    }

    private void EndRace()
    {
        _isRacing = false;
        StopAllRoutines();
        tickTickSound?.Revert();
        _touched?.IsEnabled = true;
        StartTime();
    }
}
