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

    public Clickable fire = null!;
    public bool fireIsOn;
    public ActionAudioControl ovenOn = null!; // heard while something roasts
    public Socket ovenSocket = null!;
    // Each kind of roast is served by a spawner beside a socket of its own. The tag is that of the raw piece.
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
        WhenTapped(fire, Fire_onPointerTap);
        ovenDoor.OnAnimationRevertEnd += OvenDoor_OnAnimationRevertEnd;
        WhenGone(() => ovenDoor.OnAnimationRevertEnd -= OvenDoor_OnAnimationRevertEnd);
        BeforeSave(Unlock);
        ovenOn.Revert(); // the room may have been left while something roasted
    }

    private void Fire_onPointerTap()
    {
        fireIsOn = !fireIsOn;
        if (fireIsOn)
        {
            if (ovenDoor.GetComponent<DataHolderBool>()?.GetValue() == true) Roast();
            return;
        }
        StopRoutine(_roasting);
        ovenOn.Revert();
        Unlock();
    }

    private void OvenDoor_OnAnimationRevertEnd(object sender, int index, int length)
    {
        if (fireIsOn) Roast();
    }

    private void Roast()
    {
        ovenSocket.LetSomebodyOut();
        if (Inside is not null && _roasting is not { IsRunning: true }) _roasting = StartRoutine(DelayCooking());
    }

    private IEnumerator DelayCooking()
    {
        Lock(ovenDoor);
        Lock(ovenSocket);
        ovenOn.Execute();
        yield return Wait.Seconds(ROASTING_SECONDS);
        Unlock();
        if (Inside is { } food) SpawnItem(food);
        else ovenOn.Revert(); // a save unlocks the oven, so somebody may have taken the food out
    }

    private void SpawnItem(Draggable raw)
    {
        if (raw.GetComponent<DataHolderKeyTag>() is not { Count: > 0 } kind || SpawnerFor(kind.GetValue()) is not { } plate) return;
        raw.UseUp(scaleDown: true);
        plate.GetRequiredComponent<HoldingSimpleSpawner>().SpawnItem();
        ovenOn.Revert();
    }

    private Socket? SpawnerFor(KeyTag? kind)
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
            if (!box.IsEnabled || box.GameObject == ovenDoor.GameObject) continue;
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
