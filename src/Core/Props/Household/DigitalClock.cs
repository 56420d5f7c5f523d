using System.Globalization;

namespace Framework.Extensions;

/// <summary>A digital clock that shows the device's time.</summary>
[Saved]
public class DigitalClock : Behaviour
{
    private const float SECONDS_TO_FIRST_UPDATE = 1;

    public TextMesh? clockText;
    public int updateTimeAfter = 60; // seconds from one update to the next

    private (int Hour, int Minute) _shown = (-1, -1); // at first, no time is shown

    protected override void Start() => StartUpdateTime();

    public void StartUpdateTime()
    {
        if (!IsCallPending(nameof(UpdateTime))) CallRepeatedly(nameof(UpdateTime), SECONDS_TO_FIRST_UPDATE, updateTimeAfter);
    }

    public void StopUpdateTime() => CancelCalls(nameof(UpdateTime));

    public void UpdateTime() => GetTime();

    /// <summary>Reads the time, and shows it.</summary>
    public void GetTime()
    {
        DateTime now = Time.LocalNow;
        if (_shown == (now.Hour, now.Minute)) return; // makes no new text for the same time
        _shown = (now.Hour, now.Minute);
        clockText.OrNone()?.Text = now.ToString("HH:mm", CultureInfo.InvariantCulture);
    }

    public void ShowTime() => clockText.OrNone()?.GameObject.IsActiveSelf = true;

    public void HideTime() => clockText.OrNone()?.GameObject.IsActiveSelf = false;

    /// <summary>Hides the digits if they are shown, and shows them if not.</summary>
    public void ShowHideTime()
    {
        if (clockText is { GameObject.IsActiveSelf: true }) HideTime();
        else ShowTime();
    }
}
