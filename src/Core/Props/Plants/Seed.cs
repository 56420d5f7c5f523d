namespace Framework.Extensions;

/// <summary>Dropped into free soil, it disappears there and grows. Once the plant is cleared, it is back where it came from.</summary>
[Saved]
public class Seed : SeedBase
{
    public bool canTakeOut; // a finger finds it in the soil
    public bool hideOnReceive = true;
    public FrameworkEvent Planted = new();
    public FrameworkEvent PlantDestroyed = new();

    private Action? _forgetPlant;

    public event Action? OnPlanted;
    public event Action? OnPlantDestroyed;

    protected override void Start()
    {
        base.Start();
        if (draggable != null) WhenPutAway(GetComponent<DraggableSocketHandler>(), SocketHandler_onReceivedBySocket);
        if (seedPlant != null) ListenTo(seedPlant);
    }

    /// <summary>It was picked: whatever becomes of the plant, it stays.</summary>
    public void RemoveDestroyListener()
    {
        _forgetPlant?.Invoke();
        _forgetPlant = null;
        seedPlant = null;
    }

    internal void ListenTo(SeedPlant plant)
    {
        if (_forgetPlant is not null || plant != seedPlant) return;
        plant.OnDestroyed += SeedPlant_OnDestroyed;
        _forgetPlant = WhenGone(() => plant.OnDestroyed -= SeedPlant_OnDestroyed);
    }

    protected virtual void SocketHandler_onReceivedBySocket(Socket socket)
    {
        if (!socket.HasTag(SocketTagValues.MISC_SEED) || socket.GetComponent<SeedPlant>() is not { } plant) return;
        if (plant.isGrowing || plant.grown)
        {
            socket.TryToRemove(GetComponent<SocketHandlerBase>(), drop: true);
            return;
        }
        seedPlant = plant;
        SetupPlant();
        if (hideOnReceive) GameObject.IsActiveSelf = false;
        GetComponent<Rigidbody2D>()?.IsSimulated = canTakeOut;
        ListenTo(plant);
        OnPlanted?.Invoke();
        Planted?.Invoke();
    }

    protected virtual void SeedPlant_OnDestroyed()
    {
        RemoveDestroyListener();
        GetComponent<SocketHandlerBase>()?.CurrentSocket?.TryToRemoveAll(drop: false, supressErrors: true);
        this.SetNullParent();
        GetComponent<Draggable>()?.DestroyMe(forever: false, scaleDown: true, deactivate: true);
        OnPlantDestroyed?.Invoke();
        PlantDestroyed?.Invoke();
    }
}
