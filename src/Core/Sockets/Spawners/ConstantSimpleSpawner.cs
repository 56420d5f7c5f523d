namespace Framework.Extensions;

/// <summary>Keeps an item ready. The next one comes when a finger drags the last away, or each time that the limit has passed.</summary>
[Saved]
public class ConstantSimpleSpawner : SimpleSpawner, IHoldGameObject
{
    private const int MAX_PERMANENT_COPIES = 12;
    private const string COPY_SUFFIX = "(Clone)"; // the name of a copy is that of its template with this after it

    // All things in a room, and the room and the frame in which they were found.
    private static readonly List<Draggable> _things = [];
    private static (Scene, int Frame) _foundIn;

    public SpawnOptions spawnOptions;

    public enum SpawnOptions { InstantSpawn = 0, AutoSpawn = 1 }

    // A repeated call comes in a whole frame, and so may be a little too early for the time limit.
    protected override float TimeLimitTolerance => spawnOptions == SpawnOptions.AutoSpawn ? Time.Delta : 0;

    /// <summary>Returns whether an item was spawned here, and no other has taken its place.</summary>
    public bool CanHold(GameObject item) =>
        item.GetComponent<Draggable>() is { } thing && IsCopy(thing) && IsUsable(spawnTransform);

    public bool IsHoldingMe(GameObject item) => spawnTransform != null && item.Transform.Parent == spawnTransform;

    /// <summary>Puts an item back to where it was spawned. It is then ready, as if it had just been spawned.</summary>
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

    private protected override bool MaySpawn()
    {
        if (!base.MaySpawn() || IsLastStillThere()) return false;

        // Items that vanish after a while are always replaced. Those that stay would fill the room, so there are only a dozen of them.
        if (!doNotDestroy) return true;
        return ChooseSpawnPoint() is not null && CountCopies() < MAX_PERMANENT_COPIES;
    }

    /// <summary>
    /// Returns whether a finger holds an item that it has hardly moved yet. The finger may leave the item here, and the next one would then
    /// be in the same place.
    /// </summary>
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

    /// <summary>Counts the copies of this spawner's templates in the room, but not those that hang ready at another spawner.</summary>
    private int CountCopies()
    {
        int count = 0;
        foreach (Draggable thing in FindThingsInRoom())
        {
            if (thing != null && IsCopy(thing) && (thing.GetComponentAbove<ConstantSimpleSpawner>() ?? this) == this) count++;
        }
        return count;
    }

    // All spawners of a room count when the room starts. So they share the list that the first of them has made in a frame.
    private List<Draggable> FindThingsInRoom()
    {
        var now = (GameObject.Scene, Time.Frame);
        if (_foundIn != now) GameObject.Scene.GetComponents(_things);
        _foundIn = now;
        return _things;
    }

    // Copies are recognised by their names, as nothing else tells them from other things after a load.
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
        template != null && thing.Name.Length == template.Name.Length + COPY_SUFFIX.Length // allocates no name to compare with
        && thing.Name.StartsWith(template.Name, StringComparison.Ordinal) && thing.Name.EndsWith(COPY_SUFFIX, StringComparison.Ordinal);
}
