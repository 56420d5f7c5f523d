using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A rod that a tap casts. After a while something bites: whoever pulls then has a fish. Missed, it casts itself anew.</summary>
[Saved]
public class CorvelleTwoFishingRod : Prop
{
    private const float BITES_FOR = 3; // seconds

    public Clickable click = null!;
    public Socket FishSocket = null!;
    public Vector2 CatchFishTimeInterval = new(3, 5); // seconds until a bite, at least and at most
    public ActionBase[] actionsReactions = []; // they cast it, and their reverts pull it out
    public ActionBase CatchNotification = null!;

    private SimpleSpawner SP = null!;
    private bool isInWater;
    private bool CanCatch;
    private float timer;
    private float TIME;

    protected override void Start()
    {
        SP = GetRequiredComponent<SimpleSpawner>();
        WhenTapped(click, Click_onPointerTap);
        BeforeSave(StopWaiting);
        AfterPause(() => { if (isInWater) WaitForABite(); });
        isInWater = Array.Exists(actionsReactions, cast => cast.isOn);
        if (isInWater) WaitForABite(); // it was left in the water
    }

    public void FishingTimer()
    {
        if (timer >= TIME + BITES_FOR)
        {
            CanCatch = false;
            FishingOff();
            FishingOn();
            return;
        }
        if (timer >= TIME && !CanCatch)
        {
            CanCatch = true;
            CatchNotification.Execute();
        }
        timer += Time.Delta;
    }

    private void Click_onPointerTap()
    {
        if (isInWater) FishingOff();
        else FishingOn();
        isInWater = !isInWater;
    }

    private void FishingOn()
    {
        foreach (ActionBase cast in actionsReactions) cast.Execute();
        WaitForABite();
    }

    private void FishingOff()
    {
        if (CanCatch) CatchFish();
        foreach (ActionBase cast in actionsReactions) cast.Revert();
        StopWaiting();
    }

    private void WaitForABite()
    {
        StopWaiting();
        TIME = Chance.Range(CatchFishTimeInterval.X, CatchFishTimeInterval.Y);
        CallRepeatedly(nameof(FishingTimer), 0, Time.Delta);
    }

    private void StopWaiting()
    {
        CancelCalls(nameof(FishingTimer));
        timer = 0;
        CanCatch = false;
        if (CatchNotification.isOn) CatchNotification.Revert();
    }

    private void CatchFish()
    {
        if (!SP.TryToSpawn(out GameObject? fish)) return;
        if (FishSocket.TryToReceive(fish)) fish.Transform.SetParent(FishSocket.Transform);
        else fish.GetComponent<Draggable>()?.BeginFall();
    }
}
