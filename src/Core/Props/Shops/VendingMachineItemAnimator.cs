using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The toys on show in a vending machine, in groups, one for each button. When a toy is sold, the first one of its group drops out of
/// sight. A while later it is on show again. The sale itself is up to content, at the end of the drop.
/// </summary>
/// <remarks>
/// Each toy needs an <see cref="ActionTransformCurves"/>, which drops it, and an <see cref="EventDelayer"/>, whose first event shows it
/// again.
/// </remarks>
[Saved]
public class VendingMachineItemAnimator : Prop
{
    public List<ItemGroup> itemGroups = [];
    public float itemRevertPositionDelay; // seconds from the beginning of the drop until the toy is hidden and put back

    // A toy is on show, then drops, and then is hidden for a while. These are the ones that drop; the hidden ones are inactive.
    private readonly List<Transform> _dropping = [];

    protected override void Start()
    {
        BeforeSave(HideDropping);

        // Toys that were hidden when the room was saved still have to be shown again. Their countdowns were running then (ShowLater).
        foreach (Transform item in itemGroups.SelectMany(group => group.items))
        {
            bool isHiddenForWhile = item is { GameObject.IsActiveSelf: false } && FirstModule(item) is { wasStarted: true };
            if (isHiddenForWhile) ShowLater(item);
        }
    }

    /// <summary>Drops the first toy of the group whose index a component holds.</summary>
    public void StartItemDrop(DataHolderInt group) => StartItemDrop(group.GetValue());

    /// <summary>Drops the first toy of a group. Nothing happens if none is on show.</summary>
    public void StartItemDrop(int group)
    {
        Transform? item = Array.Find(itemGroups[group].items, IsOnShow);
        if (item is null) return;
        item.GetComponent<ActionTransformCurves>()?.Execute();
        _dropping.Add(item);
        StartRoutine(IE_HideLater(item));
    }

    private bool IsOnShow(Transform item) => item is { GameObject.IsActiveSelf: true } && !_dropping.Contains(item);

    private IEnumerator IE_HideLater(Transform item)
    {
        yield return Wait.Seconds(itemRevertPositionDelay);
        if (_dropping.Contains(item)) Hide(item); // a save may have hidden it earlier
    }

    private void HideDropping()
    {
        foreach (Transform item in _dropping.ToList()) Hide(item);
    }

    /// <summary>Ends the drop of a toy, hides the toy, and puts it back to where it was on show.</summary>
    private void Hide(Transform item)
    {
        _dropping.Remove(item);
        ActionTransformCurves? drop = item.GetComponent<ActionTransformCurves>();
        drop?.Halt(finish: true); // the child gets the toy at the end of the drop, which a save may have cut short
        item.GameObject.IsActiveSelf = false;
        PutBackAtOnce(drop);
        ShowLater(item);
    }

    private static void PutBackAtOnce(ActionTransformCurves? drop)
    {
        drop?.Revert();
        drop?.Halt(finish: true);
    }

    /// <summary>Shows a hidden toy after the delay of its <see cref="EventDelayer"/>.</summary>
    private void ShowLater(Transform item)
    {
        if (item.GetComponent<EventDelayer>() is null)
        {
            Debug.LogError("Please add an EventDelayer with at least 1 module", item);
            return;
        }
        if (FirstModule(item) is not { } module)
        {
            Debug.LogError("No modules in EventDelayer", item);
            return;
        }

        // The countdown runs here, because the delayer is hidden together with the toy, and a hidden component can't run it.
        Routine? countdown = StartRoutine(IE_Trigger(module));
        module.SetToStartedState(countdown, delay: 0); // 0 lets the module choose the delay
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
