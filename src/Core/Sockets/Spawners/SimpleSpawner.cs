using System.Diagnostics.CodeAnalysis;
using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Hands out copies of a template, at a spawn point or into the finger that presses it.</summary>
[Saved]
public partial class SimpleSpawner : Behaviour
{
    private const float NEVER = -1;

    public bool showEvents; // only the save format asks for it
    public SpawnerMode mode; // only the save format asks for it
    public GameObject? item;
    public Transform? spawnTransform;
    public bool spawnAtStart;
    public GameObject[] items = []; // if any, instead of the one item
    public Transform[] spawnTransforms = []; // if any, instead of the one point
    public bool linkedRandom; // each of the items has the point of its own index
    public bool onlySpawnInEmptyTransforms = true;
    public IndexSpawnOptions itemOrderSpawnOptions;
    public float spawnTimeLimit = 10; // seconds between two, at least
    public bool generateInPointer; // needs a Clickable beside it and no spawn point
    public Vector2 offset;
    public bool destroyForever = true;
    public float destroyAfterSeconds = 180;
    public bool doNotDestroy;
    public bool beginFallAfter = true;
    public AudioClip? spawnAudio;
    public ParticleSystemEntity? spawnParticle;
    public FrameworkEventTransform ItemSpawned = new();
    public FrameworkEventTransform LastSpawnedRemoved = new();
    [Saved] private int lastSpawnedIndex;

    private float lastSpawnedTime = float.NegativeInfinity;
    private AudioController? audioController;
    private ActionModuleParticleSystemControl? spawnParticleControl;

    public event Action<GameObject>? OnItemSpawned;

    /// <summary>The child drags a spawned item away. The argument is the spawner's own object.</summary>
    public event Action<GameObject>? OnLastSpawnedRemoved;

    public enum SpawnerMode { Simple = 0, Multi = 1 }

    /// <summary>The ordered ones stop at their end. Only <see cref="Custom"/> heeds the index that is asked for.</summary>
    public enum IndexSpawnOptions { Random = 0, InOrderAscending = 1, InOrderDescending = 2, Custom = 3 }

    /// <summary>Forgotten when the room is left.</summary>
    public GameObject? LastSpawned { get; protected set; }

    /// <summary>The seconds by which a request may come too early.</summary>
    protected virtual float Leeway => 0;

    public virtual void SpawnItem()
    {
        if (MaySpawn()) SpawnItemInternal();
    }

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

    /// <summary>For whoever has something to do with the copy. There is none if it is too soon for one, or no room.</summary>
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
        audioController = this.AllocateHere(spawnAudio);
        if (spawnParticle != null) spawnParticleControl = new ActionModuleParticleSystemControl();
        if (spawnAtStart && LastSpawned == null) SpawnItem();
        if (doNotDestroy) destroyAfterSeconds = NEVER;
    }

    protected override void WhenDestroyed() =>
        LastSpawned.OrNone()?.GetComponent<Draggable>()?.onPointerDrag -= SpawnedDraggable_OnPointerDrag;

    protected virtual void SpawnItemInternal()
    {
        GameObject? template = ChooseTemplate();
        if (template == null || MakeCopy(template) is not { } copy) return;
        LastSpawned = copy;
        if (!doNotDestroy && destroyAfterSeconds != NEVER) DestroyLater(copy);
        if (copy.GetComponent(out Draggable? draggable)) SetupSpawnedDraggable(draggable);
        else copy.GetOrAddComponent<MonoBehaviourEvents>();

        lastSpawnedTime = Time.Now;
        if (audioController != null && !audioController.IsPlaying) audioController.Play();
        if (spawnParticle != null) spawnParticleControl?.Execute(spawnParticle.Transform, 0, 0);
        DispatchSpawnEvents(copy);
    }

    protected virtual void SetupSpawnedDraggable(Draggable draggable)
    {
        draggable.onPointerDrag += SpawnedDraggable_OnPointerDrag;
        if (beginFallAfter) draggable.BeginFall();
        else draggable.Rest();
        draggable.destroyForever = destroyForever;
    }

    protected virtual void GenerateInPointer(GameObject copy)
    {
        copy.Transform.Position = Transform.Position;
        if (copy.GetComponent(out Draggable? draggable)) this.HandFingerOver(GetComponent<Clickable>(), draggable);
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
        if (this == null) return; // an earlier item has outlived the spawner
        LastSpawnedRemoved?.Invoke(draggable.Transform);
        OnLastSpawnedRemoved?.Invoke(GameObject);
    }

    private protected virtual bool MaySpawn()
    {
        if (this == null || !IsEnabled || Time.Now - lastSpawnedTime < spawnTimeLimit - Leeway) return false;
        if (item != null || Templates.Length > 0) return true;
        Debug.LogError($"{this} missing required item(s) for spawn!");
        return false;
    }

    private GameObject? MakeCopy(GameObject template)
    {
        Transform? point = generateInPointer ? null : ChooseSpawnPoint();
        if (generateInPointer ? spawnTransform != null : point == null) return null;

        // In its place before it wakes, for that is where it will grow back.
        GameObject copy = point is null
            ? Clone(template)
            : Clone(template, point.ToWorld(offset.WithZ(0)), point.Rotation * template.Transform.LocalRotation, point);
        copy.GetComponent<SocketHandlerBase>()?.CurrentSocket = null; // the template may sit in one
        if (generateInPointer) GenerateInPointer(copy);
        return copy;
    }

    // The countdown is a component of the copy, and so is saved with it.
    private void DestroyLater(GameObject copy)
    {
        EventDelayer delayer = copy.AddComponent<EventDelayer>();
        delayer.modules = [new(copy.Transform, "The end of a spawned item") { minimumDelay = destroyAfterSeconds }];
        delayer.StartDelay(0);
    }
}
