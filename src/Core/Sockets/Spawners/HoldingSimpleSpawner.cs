namespace Framework.Extensions;

/// <summary>A spawner whose points are sockets or surfaces, which hold each new item as if it had been put there.</summary>
[Saved]
public sealed class HoldingSimpleSpawner : SimpleSpawner
{
    protected override void Start()
    {
        OnItemSpawned += Hold; // first, for the one that is spawned at the start
        base.Start();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        OnItemSpawned -= Hold;
    }

    private void Hold(GameObject spawned)
    {
        if (spawned.Transform.Parent?.GetComponent<IHoldGameObject>() is not { } holder) return;
        if (holder is Socket { IsActiveAndEnabled: false } asleep) asleep.TakeInOnWaking();
        else if (holder.CanHold(spawned)) holder.HoldMe(spawned);
        else Debug.LogWarning($"{GetType().Name} Can not add spawned item to {holder}");
    }
}
