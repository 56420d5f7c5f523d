namespace Framework.Core;

/// <summary>The view has left the room for a while: nothing pops up over it, and the back key brings it home.</summary>
public sealed class Outing(Component prop, Action comeHome)
{
    private ManagerRunner? _runner;
    private DailyGiftManager? _gifts;

    public bool IsOn { get; private set; }

    public void Begin()
    {
        if (IsOn) return;
        IsOn = true;
        _runner = ManagerRunner.FindManagerRunner();
        _gifts = _runner?.GetManager<DailyGiftManager>();
        _runner?.RunningMiniGames += 1;
        _gifts?.MakeWayFor(this);
        OpenViews.Add(prop, comeHome);
    }

    /// <summary>Nothing happens if the view is at home.</summary>
    public void End()
    {
        if (!IsOn) return;
        IsOn = false;
        OpenViews.Remove(prop);
        _runner.OrNone()?.RunningMiniGames -= 1;
        _gifts.OrNone()?.ReturnFrom(this);
    }
}
