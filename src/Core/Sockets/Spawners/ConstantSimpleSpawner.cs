namespace Framework.Extensions;

/// <summary>
/// Keeps a copy of a template ready at its spawn point, such as a paper cup. The next copy comes as soon as a finger drags the last one
/// away, or after a fixed time.
/// </summary>
[Saved]
public class ConstantSimpleSpawner : SimpleSpawner, IHoldGameObject
{
    private const int MAX_PERMANENT_COPIES = 12; // in the room, of copies that don't vanish by themselves
    private const string COPY_SUFFIX = "(Clone)"; // the name of a copy is that of its template with this after it

    // All things in the room, and when they were listed. All spawners share the list: when a room starts, each of them counts its copies.
    private static readonly List<Draggable> _things = [];
    private static (Scene, int Frame) _listedIn;

    public SpawnOptions spawnOptions;

    /// <summary>Whether the next item comes when the last is dragged away, or each time that <c>spawnTimeLimit</c> has passed.</summary>
    public enum SpawnOptions { InstantSpawn = 0, AutoSpawn = 1 }

    // With AutoSpawn, the engine calls SpawnItem after the time limit, but up to a frame too early.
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
        _listedIn = default;
    }

    private protected override bool MaySpawn()
    {
        if (!base.MaySpawn() || IsLastStillThere()) return false;
        bool vanishes = !doNotDestroy;
        if (vanishes) return true;

        // Copies that don't vanish would fill the room.
        return ChooseSpawnPoint() is not null && CountCopies() < MAX_PERMANENT_COPIES;
    }

    /// <summary>
    /// Returns whether a finger holds an item that it has hardly moved from this spawner. The finger may leave the item here, and the next
    /// one would then be in the same place.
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

    private List<Draggable> FindThingsInRoom()
    {
        var now = (GameObject.Scene, Time.Frame);
        if (_listedIn != now) GameObject.Scene.GetComponents(_things);
        _listedIn = now;
        return _things;
    }

    /// <summary>
    /// Returns whether a thing is a copy of one of the templates. Once the room was saved, only the thing's name tells this.
    /// </summary>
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
