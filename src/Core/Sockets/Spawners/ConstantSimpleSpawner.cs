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

    public SpawnOptions spawnOptions;

    /// <summary>
    /// When the next item comes: at once when a finger drags the last one away, or each time that
    /// <see cref="SimpleSpawner.spawnTimeLimit"/> has passed.
    /// </summary>
    public enum SpawnOptions { InstantSpawn = 0, AutoSpawn = 1 }

    // With AutoSpawn, the engine calls SpawnItem each time that the limit has passed, but up to a frame too early.
    protected override float TimeLimitTolerance => spawnOptions == SpawnOptions.AutoSpawn ? Time.Delta : 0;

    /// <summary>Returns whether an item may come back to the spawn point: it was spawned here, and no other has taken its place.</summary>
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
        ThingsInRoom.Forget();
    }

    private protected override bool MaySpawn()
    {
        if (!base.MaySpawn()) return false;
        if (spawnOptions == SpawnOptions.AutoSpawn && IsItemBarelyLifted()) return false;
        bool vanishes = !doNotDestroy;
        if (vanishes) return true;

        // Copies that don't vanish would fill the room. They are only counted if any spawn point is free, as this takes time.
        bool hasFreePoint = ChooseSpawnPoint() is not null; // the item itself may get another point
        return hasFreePoint && CountCopies() < MAX_PERMANENT_COPIES;
    }

    /// <summary>
    /// Returns whether a finger holds an item that it has hardly moved from this spawner. The finger may leave the item here, and the next
    /// one would then be in the same place.
    /// </summary>
    private bool IsItemBarelyLifted()
    {
        if (ManagerRunner.Find<InputManager>() is not { } input) return false;
        foreach (IInput? held in input.InputData.Values)
        {
            if (held is Draggable thing && thing != null && thing.IsBarelyLiftedFrom(this)) return true;
        }
        return false;
    }

    protected override void SpawnedDraggable_OnPointerDrag(DragInputData inputData)
    {
        base.SpawnedDraggable_OnPointerDrag(inputData);
        LastSpawned = null; // the item isn't ready here any more
        if (spawnOptions == SpawnOptions.InstantSpawn) SpawnItem();
    }

    /// <summary>Counts the copies of this spawner's templates in the room, but not those that hang ready at another spawner.</summary>
    private int CountCopies()
    {
        int count = 0;
        foreach (Draggable thing in ThingsInRoom.In(GameObject.Scene))
        {
            if (thing == null || !IsCopy(thing)) continue;
            ConstantSimpleSpawner? readyAt = thing.GetComponentAbove<ConstantSimpleSpawner>();
            if (readyAt is null || readyAt == this) count++;
        }
        return count;
    }

    /// <summary>
    /// Returns whether a thing is a copy of one of the templates. Once the room was saved, only the thing's name tells this. So a template
    /// must not get another name.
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

    // Puts no name together to compare with, as that would allocate memory.
    private static bool IsCopy(Draggable thing, GameObject? template) =>
        template != null && thing.Name.Length == template.Name.Length + COPY_SUFFIX.Length
        && thing.Name.StartsWith(template.Name, StringComparison.Ordinal) && thing.Name.EndsWith(COPY_SUFFIX, StringComparison.Ordinal);

    /// <summary>
    /// Lists all things in the room, at most once in each frame. All spawners share the list: when a room starts, each counts its copies.
    /// </summary>
    private static class ThingsInRoom
    {
        private static readonly List<Draggable> _things = [];
        private static (Scene, int Frame) _listedIn;

        public static List<Draggable> In(Scene room)
        {
            var now = (room, Time.Frame);
            if (_listedIn != now) room.GetComponents(_things);
            _listedIn = now;
            return _things;
        }

        /// <summary>Empties the list, so that it doesn't keep a room that was left in memory. The next call of In fills it again.</summary>
        public static void Forget()
        {
            _things.Clear();
            _listedIn = default;
        }
    }
}
