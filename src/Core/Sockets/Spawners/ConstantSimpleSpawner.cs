namespace Framework.Extensions;

/// <summary>A spawner that keeps an item ready: the next comes when one is dragged away, or at every time limit.</summary>
[Saved]
public class ConstantSimpleSpawner : SimpleSpawner
{
    private const int MOST_LASTING_COPIES = 12;

    public SpawnOptions spawnOptions;

    public enum SpawnOptions { InstantSpawn = 0, AutoSpawn = 1 }

    // Repeated calls come on whole frames, so that every other one may be a little early for the limit.
    protected override float Leeway => spawnOptions == SpawnOptions.AutoSpawn ? Time.Delta : 0;

    protected override void Start()
    {
        base.Start();
        if (spawnOptions == SpawnOptions.AutoSpawn) CallRepeatedly(nameof(SpawnItem), spawnTimeLimit, spawnTimeLimit);
        else if (LastSpawned == null) SpawnItem();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        CancelCalls(nameof(SpawnItem));
    }

    // Copies that last would fill the room: with a dozen about, it waits until some are eaten or carried off.
    private protected override bool MaySpawn() =>
        base.MaySpawn() && (!doNotDestroy || (ChooseSpawnPoint() is not null && CountCopies() < MOST_LASTING_COPIES));

    protected override void SpawnedDraggable_OnPointerDrag(DragInputData inputData)
    {
        base.SpawnedDraggable_OnPointerDrag(inputData);
        LastSpawned = null;
        if (spawnOptions == SpawnOptions.InstantSpawn) SpawnItem();
    }

    private int CountCopies()
    {
        string[] names = [.. Templates.Append(item).OfType<GameObject>().Select(template => $"{template.Name}(Clone)")];
        return GameObject.Scene.GetComponents<Draggable>().Count(thing => names.Contains(thing.Name));
    }
}
