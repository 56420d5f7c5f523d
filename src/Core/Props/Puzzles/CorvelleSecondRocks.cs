using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A pile of rocks. Each blow of a pickaxe breaks it a little more.</summary>
[Saved]
public class CorvelleSecondRocks : Prop
{
    /// <summary>The name of the pickaxe's object.</summary>
    public const string PickAxeName = "pickaxe_skullrockIsland";

    public ActionGameObjectAnimator rocks = null!; // shows the next picture at each blow, from whole rocks to broken ones

    private Draggable? _pickaxe; // null until it is found

    // The pickaxe may lie anywhere in the room, or come back to the room only at a later visit. So it is looked for after each load.
    protected override void Start() => WhenLoaded(ListenToPickaxe);

    /// <summary>Finds the pickaxe, wherever in the room it is.</summary>
    public Draggable? GetPickAxe() => GameObject.Scene.GetComponents<Draggable>().Find(thing => thing.Name == PickAxeName);

    /// <summary>Breaks the rocks a little more.</summary>
    public void PickAxe_OnEvents() => rocks.Execute();

    private void ListenToPickaxe()
    {
        if (_pickaxe != null || GetPickAxe() is not { } found) return;
        _pickaxe = found;
        EventSequencer? striking = found.GetComponentBelow<EventSequencer>();
        if (striking?.modules is not [var blow, ..]) return; // the first step of the pickaxe's sequence is the blow
        blow.onEvents += PickAxe_OnEvents;
        WhenGone(() => blow.onEvents -= PickAxe_OnEvents);
    }
}
