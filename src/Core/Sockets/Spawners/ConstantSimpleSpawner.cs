namespace Framework.Extensions;

/// <summary>A spawner that keeps an item ready: the next comes when one is dragged away, or at every time limit.</summary>
[Saved]
public class ConstantSimpleSpawner : SimpleSpawner, IHoldGameObject
{
    private const int MOST_LASTING_COPIES = 12;
    private const string COPY = "(Clone)"; // after the template's name

    private static readonly List<Draggable> _things = [];
    private static (Scene, int Frame) _foundIn;

    public SpawnOptions spawnOptions;

    public enum SpawnOptions { InstantSpawn = 0, AutoSpawn = 1 }

    // Repeated calls come on whole frames, so that every other one may be a little early for the limit.
    protected override float Leeway => spawnOptions == SpawnOptions.AutoSpawn ? Time.Delta : 0;

    /// <summary>Whether it is one of its items, and none has come in its place.</summary>
    public bool CanHold(GameObject item) =>
        item.GetComponent<Draggable>() is { } thing && IsCopy(thing) && IsUsable(spawnTransform);

    public bool IsHoldingMe(GameObject item) => spawnTransform != null && item.Transform.Parent == spawnTransform;

    /// <summary>It is ready there, as when it had just been spawned.</summary>
    public void HoldMe(GameObject item)
    {
        item.SetParent(spawnTransform);
        item.Transform.Position = spawnTransform!.ToWorld(offset.WithZ(0));
        SetupSpawnedDraggable(item.GetRequiredComponent<Draggable>());
        LastSpawned = item;
    }

    public void HoldMe(GameObject item, ReceivingSetting? setting) => HoldMe(item);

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
        _things.Clear();
        _foundIn = default;
    }

    // Copies that last would fill the room: with a dozen about, it waits until some are eaten or carried off.
    private protected override bool MaySpawn() =>
        base.MaySpawn() && !IsLastStillThere()
        && (!doNotDestroy || (ChooseSpawnPoint() is not null && CountCopies() < MOST_LASTING_COPIES));

    // Or the next might come into one that a finger has hardly lifted, and may leave there.
    private bool IsLastStillThere()
    {
        if (spawnOptions == SpawnOptions.InstantSpawn || ManagerRunner.Find<InputManager>() is not { } input) return false;
        foreach (IInput? held in input.InputData.Values)
        {
            if (held is Draggable thing && thing != null && thing.IsStillIn(this)) return true;
        }
        return false;
    }

    protected override void SpawnedDraggable_OnPointerDrag(DragInputData inputData)
    {
        base.SpawnedDraggable_OnPointerDrag(inputData);
        LastSpawned = null;
        if (spawnOptions == SpawnOptions.InstantSpawn) SpawnItem();
    }

    // Known by their names, also after a load. What hangs ready at another spawner doesn't keep this one waiting.
    private int CountCopies()
    {
        int count = 0;
        foreach (Draggable thing in ThingsAbout())
        {
            if (thing != null && IsCopy(thing) && (thing.GetComponentAbove<ConstantSimpleSpawner>() ?? this) == this) count++;
        }
        return count;
    }

    // All spawners of a room count as it starts, so what one finds serves the others in that frame.
    private List<Draggable> ThingsAbout()
    {
        var now = (GameObject.Scene, Time.Frame);
        if (_foundIn != now) GameObject.Scene.GetComponents(_things);
        _foundIn = now;
        return _things;
    }

    private bool IsCopy(Draggable thing)
    {
        if (IsCopy(thing, item)) return true;
        foreach (GameObject template in Templates)
        {
            if (IsCopy(thing, template)) return true;
        }
        return false;
    }

    private static bool IsCopy(Draggable thing, GameObject? template) =>
        template != null && thing.Name.Length == template.Name.Length + COPY.Length
        && thing.Name.StartsWith(template.Name, StringComparison.Ordinal) && thing.Name.EndsWith(COPY, StringComparison.Ordinal);
}
