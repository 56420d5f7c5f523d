using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// An oven with a fire. While the fire burns and the door is shut, a raw piece of meat or fish in the oven soon becomes a roast.
/// </summary>
[Saved]
public sealed class CorvelleSecondOven : Prop
{
    private const float ROASTING_SECONDS = 2;

    public Clickable fire = null!; // the button that lights the fire and puts it out
    public bool fireIsOn;
    public ActionAudioControl ovenOn = null!; // heard while something roasts
    public Socket ovenSocket = null!;

    // For each kind of meat, the plate on which its roast is served, and the tag of the raw piece. A spawner beside the plate makes the
    // roast.
    public Socket chicken_spawner = null!;
    public KeyTag? chickenKeyTag;
    public Socket fish_spawner = null!;
    public KeyTag? fishKeyTag;
    public Socket ham_spawner = null!;
    public KeyTag? hamKeyTag;

    public ActionGameObjectAnimator ovenDoor = null!; // a DataHolderBool beside it tells whether the door is shut

    private readonly List<BoxCollider2D> _locked = []; // what no finger can touch while something roasts
    private Routine? _roasting;

    private Draggable? Inside => ovenSocket.GetComponentBelow<Draggable>();

    protected override void Start()
    {
        WhenTapped(fire, ToggleFire);
        ovenDoor.OnAnimationRevertEnd += OvenDoor_OnShut;
        WhenGone(() => ovenDoor.OnAnimationRevertEnd -= OvenDoor_OnShut);
        BeforeSave(Unlock);
        ovenOn.Revert(); // the room may have been left while something roasted
    }

    private void ToggleFire()
    {
        fireIsOn = !fireIsOn;
        if (fireIsOn)
        {
            bool isDoorShut = ovenDoor.GetComponent<DataHolderBool>()?.GetValue() == true;
            if (isDoorShut) RoastWhatIsInside();
        }
        else
        {
            StopRoutine(_roasting);
            ovenOn.Revert();
            Unlock();
        }
    }

    private void OvenDoor_OnShut(object sender, int index, int length)
    {
        if (fireIsOn) RoastWhatIsInside();
    }

    private void RoastWhatIsInside()
    {
        ovenSocket.LetSomebodyOut(); // people and pets may have hidden there
        if (Inside is not null && _roasting is not { IsRunning: true }) _roasting = StartRoutine(IE_Roast());
    }

    private IEnumerator IE_Roast()
    {
        Lock(ovenDoor);
        Lock(ovenSocket);
        ovenOn.Execute();
        yield return Wait.Seconds(ROASTING_SECONDS);
        Unlock();
        if (Inside is { } food) Serve(food);
        else ovenOn.Revert(); // a save unlocks the oven, so somebody may have taken the food out
    }

    /// <summary>
    /// Replaces a raw piece by its roast, on the plate for that. Anything else stays in the oven, which goes on sounding.
    /// </summary>
    private void Serve(Draggable raw)
    {
        if (raw.GetComponent<DataHolderKeyTag>() is not { Count: > 0 } kind || PlateFor(kind.GetValue()) is not { } plate) return;
        raw.UseUp(scaleDown: true);
        plate.GetRequiredComponent<HoldingSimpleSpawner>().SpawnItem();
        ovenOn.Revert();
    }

    private Socket? PlateFor(KeyTag? kind)
    {
        if (kind == null) return null;
        if (kind == hamKeyTag) return ham_spawner;
        if (kind == fishKeyTag) return fish_spawner;
        return kind == chickenKeyTag ? chicken_spawner : null;
    }

    /// <summary>Keeps fingers off a part of the oven, so that nothing is taken out or put in while something roasts.</summary>
    private void Lock(Component part)
    {
        foreach (BoxCollider2D box in part.GetComponentsBelow<BoxCollider2D>(includeInactive: true))
        {
            bool isDoorItself = box.GameObject == ovenDoor.GameObject; // only what is below the door is locked
            if (!box.IsEnabled || isDoorItself) continue;
            box.IsEnabled = false;
            _locked.Add(box);
        }
    }

    private void Unlock()
    {
        foreach (BoxCollider2D box in _locked) box.OrNone()?.IsEnabled = true;
        _locked.Clear();
    }
}
