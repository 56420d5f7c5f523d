using System.Diagnostics.CodeAnalysis;
using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Makes copies of a template, such as a cup, each time that <see cref="SpawnItem()"/> is called. A copy appears at a spawn point, or in
/// the finger that presses the spawner. After some minutes it vanishes.
/// </summary>
[Saved]
public partial class SimpleSpawner : Behaviour
{
    private const float NEVER = -1; // for destroyAfterSeconds

    // Only the save format asks for these two.
    public bool showEvents;
    public SpawnerMode mode;

    // What is spawned, and where. Content sets either one template or several, and one spawn point or several. SimpleSpawner.Choosing.cs
    // chooses among them.
    public GameObject? item; // the only template
    public Transform? spawnTransform; // the only spawn point
    public bool spawnAtStart;
    public GameObject[] items = []; // several templates; if there are any, "item" is ignored
    public Transform[] spawnTransforms = []; // several spawn points; if there are any, "spawnTransform" is ignored
    public bool linkedRandom; // a copy appears at the point that has the same index as its template
    public bool onlySpawnInEmptyTransforms = true; // nothing is spawned where another item is
    public IndexSpawnOptions itemOrderSpawnOptions;
    public float spawnTimeLimit = 10; // the least seconds from one item to the next
    public bool generateInPointer; // items appear in the finger that presses this object's Clickable; needs spawnTransform to be null
    public Vector2 offset; // from the spawn point

    // What becomes of an item.
    public bool destroyForever = true; // an item that is thrown away doesn't come back
    public float destroyAfterSeconds = 180; // seconds after which an item vanishes by itself
    public bool doNotDestroy; // items never vanish by themselves, whatever destroyAfterSeconds says
    public bool beginFallAfter = true; // an item falls from its spawn point; if not, it stays there

    public AudioClip? spawnAudio;
    public ParticleSystemEntity? spawnParticle;

    // Events for content, which are saved with the spawner. Their argument is the item.
    public FrameworkEventTransform ItemSpawned = new();
    public FrameworkEventTransform LastSpawnedRemoved = new(); // a finger drags an item away, whether it is the last one or not

    [Saved] private int lastSpawnedIndex; // of the template that was copied last

    private float _lastSpawnedTime = float.NegativeInfinity; // by Time.Now
    private AudioController? _audioController;
    private ActionModuleParticleSystemControl? _particleControl;

    /// <summary>An item has been spawned. The argument is the item.</summary>
    public event Action<GameObject>? OnItemSpawned;

    /// <summary>A finger drags a spawned item away. The argument is the spawner's own object, and not the item.</summary>
    public event Action<GameObject>? OnLastSpawnedRemoved;

    public enum SpawnerMode { Simple = 0, Multi = 1 }

    /// <summary>
    /// Which template is copied next. The ordered options stop at the last or the first one. <see cref="Custom"/> takes the one whose index
    /// <see cref="SpawnItem(int)"/> is given.
    /// </summary>
    public enum IndexSpawnOptions { Random = 0, InOrderAscending = 1, InOrderDescending = 2, Custom = 3 }

    /// <summary>The item that was spawned last. It is forgotten when the room is left.</summary>
    public GameObject? LastSpawned { get; protected set; }

    /// <summary>By how many seconds an item may come earlier than <see cref="spawnTimeLimit"/> allows.</summary>
    protected virtual float TimeLimitTolerance => 0;

    private bool ItemsVanish => !doNotDestroy && destroyAfterSeconds != NEVER;

    /// <summary>Spawns an item, unless it is too soon for one or no spawn point is free.</summary>
    public virtual void SpawnItem()
    {
        if (MaySpawn()) SpawnItemInternal();
    }

    /// <inheritdoc cref="SpawnItem()"/>
    /// <param name="index">
    /// The index of the template, for <see cref="IndexSpawnOptions.Custom"/>. The ordered options copy the one that follows in their order,
    /// and <see cref="IndexSpawnOptions.Random"/> copies any.
    /// </param>
    public virtual void SpawnItem(int index)
    {
        if (!MaySpawn()) return;
        if (index < 0 || index >= Templates.Length)
        {
            Debug.LogWarning($"{GetType().Name} Index {index} out of range. Max available items to spawn: {Templates.Length}");
            return;
        }
        lastSpawnedIndex = index;
        SpawnItemInternal();
    }

    /// <summary>Spawns an item, unless it is too soon for one or no spawn point is free.</summary>
    /// <param name="copy">The new item, if there is one.</param>
    /// <returns>Whether there is a new item.</returns>
    internal bool TryToSpawn([NotNullWhen(true)] out GameObject? copy)
    {
        GameObject? before = LastSpawned;
        SpawnItem();
        copy = LastSpawned == before ? null : LastSpawned;
        return copy is not null;
    }

    public void SetItem(GameObject template) => item = template;

    public void SetItems(GameObject[] templates) => items = [.. templates];

    protected override void Start()
    {
        _audioController = this.AllocateHere(spawnAudio);
        if (spawnParticle != null) _particleControl = new ActionModuleParticleSystemControl();
        if (spawnAtStart && LastSpawned == null) SpawnItem();
        if (doNotDestroy) destroyAfterSeconds = NEVER; // so it stays even if doNotDestroy is switched off later
    }

    protected override void WhenDestroyed() =>
        LastSpawned.OrNone()?.GetComponent<Draggable>()?.onPointerDrag -= SpawnedDraggable_OnPointerDrag;

    protected virtual void SpawnItemInternal()
    {
        GameObject? template = ChooseTemplate();
        if (template == null || MakeCopy(template) is not { } copy) return;
        LastSpawned = copy;
        if (ItemsVanish) DestroyLater(copy);
        if (copy.GetComponent(out Draggable? draggable)) SetupSpawnedDraggable(draggable);
        else copy.GetOrAddComponent<MonoBehaviourEvents>(); // by which others learn when it is shown, hidden or destroyed

        _lastSpawnedTime = Time.Now;
        if (_audioController != null && !_audioController.IsPlaying) _audioController.Play();
        if (spawnParticle != null) _particleControl?.Execute(spawnParticle.Transform, duration: 0, inDelay: 0);
        DispatchSpawnEvents(copy);
    }

    /// <summary>Makes an item fall or stay, and notices when a finger drags it away.</summary>
    protected virtual void SetupSpawnedDraggable(Draggable draggable)
    {
        draggable.onPointerDrag += SpawnedDraggable_OnPointerDrag;
        if (beginFallAfter) draggable.BeginFall();
        else draggable.Rest();
        draggable.destroyForever = destroyForever;
    }

    /// <summary>Puts an item into the finger that presses the spawner.</summary>
    protected virtual void GenerateInPointer(GameObject copy)
    {
        copy.Transform.Position = Transform.Position;
        if (copy.GetComponent(out Draggable? draggable)) this.GiveToFingerOn(GetComponent<Clickable>(), draggable);
    }

    protected virtual void DispatchSpawnEvents(GameObject copy)
    {
        OnItemSpawned?.Invoke(copy);
        ItemSpawned?.Invoke(copy.Transform);
    }

    protected virtual void SpawnedDraggable_OnPointerDrag(DragInputData inputData)
    {
        if (inputData.target is not Draggable draggable)
        {
            Debug.LogWarning($"{GetType().Name} no draggable found on spawned item!");
            return;
        }
        draggable.onPointerDrag -= SpawnedDraggable_OnPointerDrag;
        if (this == null) return; // the spawner no longer exists
        LastSpawnedRemoved?.Invoke(draggable.Transform);
        OnLastSpawnedRemoved?.Invoke(GameObject);
    }

    /// <summary>Returns whether the spawner is on, has waited for long enough and has a template.</summary>
    private protected virtual bool MaySpawn()
    {
        if (this == null || !IsEnabled) return false;
        if (Time.Now - _lastSpawnedTime < spawnTimeLimit - TimeLimitTolerance) return false;
        if (item != null || Templates.Length > 0) return true;
        Debug.LogError($"{this} missing required item(s) for spawn!");
        return false;
    }

    /// <summary>Copies a template to where items appear.</summary>
    /// <returns>The copy, or null if it can't appear anywhere.</returns>
    private GameObject? MakeCopy(GameObject template)
    {
        if (generateInPointer)
        {
            bool hasSpawnPoint = spawnTransform != null;
            if (hasSpawnPoint) return null; // an item can't appear in the finger and at a spawn point
            GameObject inFinger = Clone(template);
            ForgetTemplatesSocket(inFinger);
            GenerateInPointer(inFinger);
            return inFinger;
        }
        if (ChooseSpawnPoint().OrNone() is not { } point) return null;

        // The copy is made in its place, and not moved there. It notes where it is when it wakes, and comes back there once it was thrown
        // away.
        GameObject copy = Clone(template, point.ToWorld(offset.WithZ(0)), point.Rotation * template.Transform.LocalRotation, point);
        ForgetTemplatesSocket(copy);
        return copy;
    }

    // The template may be in a socket, but its copy isn't.
    private static void ForgetTemplatesSocket(GameObject copy) => copy.GetComponent<SocketHandlerBase>()?.CurrentSocket = null;

    // The delay is a component of the copy, so that it is saved with it.
    private void DestroyLater(GameObject copy)
    {
        EventDelayer delayer = copy.AddComponent<EventDelayer>();
        delayer.modules = [new(copy.Transform, "The end of a spawned item") { minimumDelay = destroyAfterSeconds }];
        delayer.StartDelay(0);
    }
}
