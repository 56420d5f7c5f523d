namespace Framework.Extensions;

/// <summary>
/// A seed to sow. When it is dropped into soil in which nothing grows, it disappears there, and a plant grows from it. Once that plant has
/// been cleared, the seed is back where it came from.
/// </summary>
[Saved]
public class Seed : SeedBase
{
    public bool canTakeOut; // a finger can take the seed out of the soil again; only for a seed that isn't hidden there
    public bool hideOnReceive = true; // the seed isn't seen in the soil

    // Events for content. The C# events below tell the same to components.
    public FrameworkEvent Planted = new();
    public FrameworkEvent PlantDestroyed = new();

    private Action? _stopListening; // to the plant; null while the seed doesn't listen to any

    public event Action? OnPlanted;
    public event Action? OnPlantDestroyed;

    protected override void Start()
    {
        base.Start();
        if (draggable != null) WhenPutAway(GetComponent<DraggableSocketHandler>(), SocketHandler_onReceivedBySocket);
        if (seedPlant != null) ListenTo(seedPlant);
    }

    /// <summary>
    /// Forgets the plant. This is for a fruit that can be sown, once it has been picked: it no longer vanishes with its plant.
    /// </summary>
    public void RemoveDestroyListener()
    {
        _stopListening?.Invoke();
        _stopListening = null;
        seedPlant = null;
    }

    /// <summary>
    /// Begins to listen to a plant, unless the seed does so already, or was sown elsewhere. The plant calls this after a load, when the
    /// seed's own <see cref="Start"/> isn't called because the seed is hidden.
    /// </summary>
    internal void ListenTo(SeedPlant plant)
    {
        if (_stopListening is not null || plant != seedPlant) return;
        plant.OnDestroyed += SeedPlant_OnDestroyed;
        _stopListening = WhenGone(() => plant.OnDestroyed -= SeedPlant_OnDestroyed);
    }

    /// <summary>Sows the seed, if it was dropped into soil. If something grows there already, the seed falls down.</summary>
    protected virtual void SocketHandler_onReceivedBySocket(Socket socket)
    {
        if (!socket.HasTag(SocketTagValues.MISC_SEED) || socket.GetComponent<SeedPlant>() is not { } plant) return;
        bool isTaken = plant.isGrowing || plant.grown;
        if (isTaken) socket.TryToRemove(GetComponent<SocketHandlerBase>(), drop: true);
        else Sow(plant);
    }

    /// <summary>
    /// Takes the seed out of the soil, because its plant was cleared. A while later, the seed is back where it lay at first.
    /// </summary>
    protected virtual void SeedPlant_OnDestroyed()
    {
        RemoveDestroyListener();
        GetComponent<SocketHandlerBase>()?.CurrentSocket?.TryToRemoveAll(drop: false, supressWarnings: true);
        this.SetNullParent();
        GetComponent<Draggable>()?.DestroyMe(forever: false, scaleDown: true, deactivate: true);
        EventPair.Raise(OnPlantDestroyed, PlantDestroyed);
    }

    private void Sow(SeedPlant plant)
    {
        seedPlant = plant;
        SetupPlant();
        if (hideOnReceive) GameObject.IsActiveSelf = false;
        GetComponent<Rigidbody2D>()?.IsSimulated = canTakeOut;
        ListenTo(plant);
        EventPair.Raise(OnPlanted, Planted);
    }
}
