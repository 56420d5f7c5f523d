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
    /// <summary>Seconds for which a fish bites, until it escapes.</summary>
    public const float BITE_SECONDS = 3;

    public Clickable click = null!;
    public Socket FishSocket = null!; // the hook
    public Vector2 CatchFishTimeInterval = new(3, 5); // the least (x) and the most (y) seconds from the cast until the bite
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
            if (_isCast) WaitForBite(); // from the beginning, since the save has ended the last wait
        });
        _isCast = Array.Exists(actionsReactions, movement => movement.isOn); // the room may have been saved while the rod was cast
        if (_isCast) WaitForBite();
    }

    /// <summary>
    /// Counts the seconds since the cast, and lets the fish bite and escape. This is called in every frame while the rod is cast.
    /// </summary>
    public void FishingTimer()
    {
        if (_secondsSinceCast >= _secondsUntilBite + BITE_SECONDS)
        {
            _isBiting = false; // the fish escapes: otherwise, PullOut would catch it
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
    }

    private void Cast()
    {
        _isCast = true;
        foreach (ActionBase movement in actionsReactions) movement.Execute();
        WaitForBite();
    }

    /// <summary>Pulls out the rod, with a fish if one is biting.</summary>
    private void PullOut()
    {
        _isCast = false;
        if (_isBiting) CatchFish();
        foreach (ActionBase movement in actionsReactions) movement.Revert();
        StopWaiting();
    }

    private void WaitForBite()
    {
        StopWaiting(); // sets the time back
        _secondsUntilBite = Chance.Range(CatchFishTimeInterval.X, CatchFishTimeInterval.Y);
        CallRepeatedly(nameof(FishingTimer), first: 0, interval: Time.Delta); // in every frame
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
