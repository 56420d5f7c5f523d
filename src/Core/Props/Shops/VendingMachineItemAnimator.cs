using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The toys on show in a vending machine, in groups, one for each button. When a toy is sold, the first one of its group drops out of
/// sight. A while later it is on show again.
/// </summary>
[Saved]
public class VendingMachineItemAnimator : Prop
{
    public List<ItemGroup> itemGroups = [];
    public float itemRevertPositionDelay; // seconds from the beginning of the drop until the toy is hidden and put back

    private readonly List<Transform> _dropped = []; // toys that are not hidden yet

    protected override void Start()
    {
        BeforeSave(HideDropped);

        // Toys that were hidden when the room was saved still have to be shown again.
        foreach (Transform item in itemGroups.SelectMany(group => group.items))
        {
            if (item is { GameObject.IsActiveSelf: false } && FirstModule(item) is { wasStarted: true }) ShowLater(item);
        }
    }

    public void StartItemDrop(DataHolderInt group) => StartItemDrop(group.GetValue());

    /// <summary>Drops the first toy of a group. Nothing happens if none is on show.</summary>
    public void StartItemDrop(int group)
    {
        Transform? item = Array.Find(itemGroups[group].items, IsOnShow);
        if (item is null) return;
        item.GetComponent<ActionTransformCurves>()?.Execute();
        _dropped.Add(item);
        StartRoutine(IE_HideLater(item));
    }

    private bool IsOnShow(Transform item) => item is { GameObject.IsActiveSelf: true } && !_dropped.Contains(item);

    private IEnumerator IE_HideLater(Transform item)
    {
        yield return Wait.Seconds(itemRevertPositionDelay);
        if (_dropped.Contains(item)) Hide(item); // a save may have hidden it earlier
    }

    private void HideDropped() => _dropped.ToList().ForEach(Hide);

    /// <summary>Hides a toy, and puts it back to where it was on show.</summary>
    private void Hide(Transform item)
    {
        _dropped.Remove(item);
        ActionTransformCurves? drop = item.GetComponent<ActionTransformCurves>();
        drop?.Halt(finish: true); // content waits for the end of the drop to give the child a toy, also if a save comes before that
        item.GameObject.IsActiveSelf = false;
        drop?.Revert();
        drop?.Halt(finish: true);
        ShowLater(item);
    }

    /// <summary>Shows a hidden toy after the delay of its <see cref="EventDelayer"/>.</summary>
    private void ShowLater(Transform item)
    {
        // The delay runs here, because the delayer is hidden together with the toy, and a hidden component can't run it.
        if (item.GetComponent<EventDelayer>() is null) Debug.LogError("Please add an EventDelayer with at least 1 module");
        else if (FirstModule(item) is not { } module) Debug.LogError("No modules in EventDelayer");
        else module.SetToStartedState(StartRoutine(IE_Trigger(module)), delay: 0);
    }

    private static IEnumerator IE_Trigger(EventDelayer.Module module)
    {
        yield return Wait.EndOfFrame; // the module calculates its delay only after this routine has begun
        yield return Wait.Seconds(module.calculatedDelay);
        module.Trigger();
    }

    private static EventDelayer.Module? FirstModule(Transform item) =>
        item.GetComponent<EventDelayer>()?.modules?.FirstOrDefault();

    [Saved]
    public class ItemGroup
    {
        public Transform[] items = []; // the first one that is on show is sold first
    }
}
