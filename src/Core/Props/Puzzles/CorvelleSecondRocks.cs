using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A pile of rocks that each blow of its pick-axe breaks further.</summary>
[Saved]
public class CorvelleSecondRocks : Prop
{
    public const string PickAxeName = "pickaxe_skullrockIsland";

    public ActionGameObjectAnimator rocks = null!; // from whole to broken

    private Draggable? pickAxeDraggable;
    private EventSequencer? _pickAxeEventSequencer;

    // What belongs to this room may lie anywhere in it by now, or come back to it later.
    protected override void Start() => WhenLoaded(FindPickAxe);

    /// <summary>Wherever in the room it lies.</summary>
    public Draggable? GetPickAxe() => GameObject.Scene.GetComponents<Draggable>().Find(thing => thing.Name == PickAxeName);

    public void PickAxe_OnEvents() => rocks.Execute();

    private void FindPickAxe()
    {
        if (pickAxeDraggable != null || GetPickAxe() is not { } found) return;
        pickAxeDraggable = found;
        _pickAxeEventSequencer = found.GetComponentBelow<EventSequencer>();
        if (_pickAxeEventSequencer?.modules is not [var blow, ..]) return;
        blow.onEvents += PickAxe_OnEvents;
        WhenGone(() => blow.onEvents -= PickAxe_OnEvents);
    }
}
