using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Things on show in a machine, in groups: the first of a group drops out of sight, and is there again later.</summary>
[Saved]
public class VendingMachineItemAnimator : Prop
{
    public List<ItemGroup> itemGroups = [];
    public float itemRevertPositionDelay; // seconds from the drop until it is hidden

    private ActionTransformCurves? lastItemAction;
    private Transform? lastItem;
    private readonly List<Transform> _dropped = []; // and not hidden yet

    protected override void Start()
    {
        BeforeSave(HideDropped);
        foreach (Transform item in itemGroups.SelectMany(group => group.items))
        {
            if (item is { GameObject.IsActiveSelf: false } && FirstModule(item) is { wasStarted: true }) ShowItemDelayed(item);
        }
    }

    public void StartItemDrop(DataHolderInt group) => StartItemDrop(group.GetValue());

    /// <summary>Drops the first of the group that is there, if any.</summary>
    public void StartItemDrop(int group)
    {
        lastItem = Array.Find(itemGroups[group].items, IsOnShow);
        if (lastItem is null) return;
        lastItemAction = lastItem.GetComponent<ActionTransformCurves>();
        lastItemAction?.Execute();
        _dropped.Add(lastItem);
        StartRoutine(IE_HideLater(lastItem));
    }

    private bool IsOnShow(Transform item) => item is { GameObject.IsActiveSelf: true } && !_dropped.Contains(item);

    private IEnumerator IE_HideLater(Transform item)
    {
        yield return Wait.Seconds(itemRevertPositionDelay);
        if (_dropped.Contains(item)) Hide(item); // a save may have come first
    }

    private void HideDropped() => _dropped.ToList().ForEach(Hide);

    private void Hide(Transform item)
    {
        _dropped.Remove(item);
        ActionTransformCurves? drop = item.GetComponent<ActionTransformCurves>();
        drop?.Halt(finish: true); // whoever waits for its end has not been told if this comes early
        item.GameObject.IsActiveSelf = false;
        drop?.Revert();
        drop?.Halt(finish: true);
        ShowItemDelayed(item);
    }

    // Its delayer is as hidden as the item, and cannot count.
    private void ShowItemDelayed(Transform item)
    {
        if (item.GetComponent<EventDelayer>() is null) Debug.LogError("Please add an EventDelayer with at least 1 module");
        else if (FirstModule(item) is not { } module) Debug.LogError("No modules in EventDelayer");
        else module.SetToStartedState(StartRoutine(IE_Show(module)), delay: 0);
    }

    private static IEnumerator IE_Show(EventDelayer.Module module)
    {
        yield return Wait.EndOfFrame; // it learns its delay after this routine has begun
        yield return Wait.Seconds(module.calculatedDelay);
        module.Trigger();
    }

    private static EventDelayer.Module? FirstModule(Transform item) =>
        item.GetComponent<EventDelayer>()?.modules?.FirstOrDefault();

    [Saved]
    public class ItemGroup
    {
        public Transform[] items = [];
    }
}
