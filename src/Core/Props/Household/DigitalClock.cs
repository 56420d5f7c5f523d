using System.Globalization;

namespace Framework.Extensions;

/// <summary>A digital clock that shows the device's time.</summary>
[Saved]
public class DigitalClock : Behaviour
{
    private const float SECONDS_TO_FIRST_UPDATE = 1;

    public TextMesh? clockText; // the digits
    public int updateTimeAfter = 60; // seconds from one update to the next, by which the clock may be late

    private (int Hour, int Minute) _shown = (-1, -1); // the time that is shown; none at first

    protected override void Start() => StartUpdateTime();

    /// <summary>Shows the time from now on.</summary>
    public void StartUpdateTime()
    {
        if (!IsCallPending(nameof(UpdateTime))) CallRepeatedly(nameof(UpdateTime), SECONDS_TO_FIRST_UPDATE, updateTimeAfter);
    }

    /// <summary>Lets the clock stand still.</summary>
    public void StopUpdateTime() => CancelCalls(nameof(UpdateTime));

    /// <summary>Shows the present time. While the clock runs, this is called by its name.</summary>
    public void UpdateTime() => GetTime();

    /// <summary>Shows the present time.</summary>
    public void GetTime()
    {
        DateTime now = Time.LocalNow;
        if (_shown == (now.Hour, now.Minute)) return; // makes no new text for the same time
        _shown = (now.Hour, now.Minute);
        clockText.OrNone()?.Text = now.ToString("HH:mm", CultureInfo.InvariantCulture);
    }

    /// <summary>Shows the digits.</summary>
    public void ShowTime() => clockText.OrNone()?.GameObject.IsActiveSelf = true;

    /// <summary>Hides the digits. The clock goes on.</summary>
    public void HideTime() => clockText.OrNone()?.GameObject.IsActiveSelf = false;

    /// <summary>Hides the digits if they are shown, and shows them if not.</summary>
    public void ShowHideTime()
    {
        if (clockText is { GameObject.IsActiveSelf: true }) HideTime();
        else ShowTime();
    }
}
