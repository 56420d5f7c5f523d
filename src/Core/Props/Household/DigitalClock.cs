using System.Globalization;

namespace Framework.Extensions;

/// <summary>Shows the device's time.</summary>
[Saved]
public class DigitalClock : Behaviour
{
    private const float FIRST_AFTER = 1; // seconds

    public TextMesh? clockText;
    public int updateTimeAfter = 60; // seconds

    private string hours = "";
    private string minutes = "";
    private (int, int) _read = (-1, -1);

    protected override void Start() => StartUpdateTime();

    public void StartUpdateTime()
    {
        if (!IsCallPending(nameof(UpdateTime))) CallRepeatedly(nameof(UpdateTime), FIRST_AFTER, updateTimeAfter);
    }

    public void StopUpdateTime() => CancelCalls(nameof(UpdateTime));

    public void UpdateTime() => GetTime();

    public void GetTime()
    {
        DateTime now = Time.LocalNow;
        if (_read == (now.Hour, now.Minute)) return; // a clock at rest makes no new text
        _read = (now.Hour, now.Minute);
        hours = now.ToString("HH", CultureInfo.InvariantCulture);
        minutes = now.ToString("mm", CultureInfo.InvariantCulture);
        clockText.OrNone()?.Text = $"{hours}:{minutes}";
    }

    public void ShowTime() => clockText.OrNone()?.GameObject.IsActiveSelf = true;

    public void HideTime() => clockText.OrNone()?.GameObject.IsActiveSelf = false;

    public void ShowHideTime()
    {
        if (clockText is { GameObject.IsActiveSelf: true }) HideTime();
        else ShowTime();
    }
}
