namespace Framework.Extensions;

/// <summary>
/// Spawns items into sockets or onto surfaces, which hold each item as if somebody had put it there. The spawn points are these sockets and
/// surfaces.
/// </summary>
[Saved]
public sealed class HoldingSimpleSpawner : SimpleSpawner
{
    protected override void Start()
    {
        OnItemSpawned += Hold; // before the base class starts, as that may spawn the first item
        base.Start();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        OnItemSpawned -= Hold;
    }

    /// <summary>Makes the socket or surface in which an item has appeared hold it.</summary>
    private void Hold(GameObject spawned)
    {
        if (spawned.Transform.Parent?.GetComponent<IHoldGameObject>() is not { } holder) return;
        if (holder is Socket { IsActiveAndEnabled: false } inactive) inactive.TakeChildrenOnceActive();
        else if (holder.CanHold(spawned)) holder.HoldMe(spawned);
        else Debug.LogWarning($"{GetType().Name} Can not add spawned item to {holder}");
    }
}
