using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A fishing rod. A tap casts it, and after some seconds a fish bites. If the child taps again while the fish bites, the fish hangs from
/// the hook. If the child is too slow, the fish escapes, and the rod is cast again by itself.
/// </summary>
[Saved]
public class CorvelleTwoFishingRod : Prop
{
    private const float BITE_SECONDS = 3; // until the fish escapes

    public Clickable click = null!;
    public Socket FishSocket = null!; // the hook
    public Vector2 CatchFishTimeInterval = new(3, 5); // the least and the most seconds from the cast until the bite
    public ActionBase[] actionsReactions = []; // cast the rod when they are executed, and pull it out when they are reverted
    public ActionBase CatchNotification = null!; // shows that a fish bites

    private SimpleSpawner _pond = null!; // makes the fish
    private bool _isCast;
    private bool _isBiting;
    private float _secondsSinceCast;
    private float _secondsUntilBite; // from the cast

    protected override void Start()
    {
        _pond = GetRequiredComponent<SimpleSpawner>();
        WhenTapped(click, CastOrPullOut);
        BeforeSave(StopWaiting);
        AfterPause(() =>
        {
            if (_isCast) WaitForBite();
        });
        _isCast = Array.Exists(actionsReactions, cast => cast.isOn); // the room may have been saved while the rod was cast
        if (_isCast) WaitForBite();
    }

    /// <summary>
    /// Counts the seconds since the cast, and lets the fish bite and escape. It is called in every frame while the rod is cast.
    /// </summary>
    public void FishingTimer()
    {
        if (_secondsSinceCast >= _secondsUntilBite + BITE_SECONDS)
        {
            _isBiting = false; // otherwise, pulling out the rod would catch the fish
            PullOut();
            Cast();
            return;
        }
        if (_secondsSinceCast >= _secondsUntilBite && !_isBiting)
        {
            _isBiting = true;
            CatchNotification.Execute();
        }
        _secondsSinceCast += Time.Delta;
    }

    private void CastOrPullOut()
    {
        if (_isCast) PullOut();
        else Cast();
        _isCast = !_isCast;
    }

    private void Cast()
    {
        foreach (ActionBase cast in actionsReactions) cast.Execute();
        WaitForBite();
    }

    private void PullOut()
    {
        if (_isBiting) CatchFish();
        foreach (ActionBase cast in actionsReactions) cast.Revert();
        StopWaiting();
    }

    private void WaitForBite()
    {
        StopWaiting();
        _secondsUntilBite = Chance.Range(CatchFishTimeInterval.X, CatchFishTimeInterval.Y);
        CallRepeatedly(nameof(FishingTimer), first: 0, interval: Time.Delta);
    }

    private void StopWaiting()
    {
        CancelCalls(nameof(FishingTimer));
        _secondsSinceCast = 0;
        _isBiting = false;
        if (CatchNotification.isOn) CatchNotification.Revert();
    }

    private void CatchFish()
    {
        if (!_pond.TryToSpawn(out GameObject? fish)) return;
        if (FishSocket.TryToReceive(fish)) fish.Transform.SetParent(FishSocket.Transform);
        else fish.GetComponent<Draggable>()?.BeginFall();
    }
}
