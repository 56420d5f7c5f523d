using Framework.Actions;

namespace Framework.Extensions;

/// <summary>A ring of a stove. While it is lit, it cooks the food in the pan on it, and lets a kettle steam after a while.</summary>
[Saved]
public class Stove : Prop
{
    public const string KettleDataHolderStringValue = "kettle";
    public const float KettleBoilDelay = 3; // seconds

    public Socket? stoveSocket;
    public FrameworkEvent BeginCook = new();
    public FrameworkEvent EndCook = new();
    public bool isOn;
    public Socket? fryingPanSocket; // that of the pan on the ring
    public FoodItem? foodItem; // something that is in the pan; there may be more

    private ActionParticleSystemControl? _kettleSteam;
    private Routine? _boiling;
    private Action? _forgetPan;

    public event Action? OnBeginCook;
    public event Action? OnEndCook;

    // Start would be too late: the ring takes what the room puts on it before the first frame.
    protected override void WhenCreated()
    {
        if (stoveSocket == null) Debug.LogWarning($"{GetType().Name} without a socket the stove will not work", this);
        WhenReceived(stoveSocket, Ring_OnReceived);
        WhenRemoved(stoveSocket, Ring_OnRemoved);
        ListenToPan();
        if (foodItem == null && stoveSocket?.Elements.FirstOrDefault() is { } item) LookForKettle(item);
    }

    public void StartStove()
    {
        isOn = true;
        if (foodItem == null) BoilWater();
        else Cook();
    }

    /// <summary>Switches the ring off. A kettle that steams already goes on steaming.</summary>
    public void StopStove()
    {
        isOn = false;
        StopBoilingWater();
        foreach (FoodItem food in FoodInPan()) StopCooking(food);
    }

    /// <summary>Keeps a kettle from steaming that does not steam yet.</summary>
    public void StopBoilingWater() => StopRoutine(_boiling);

    private void Ring_OnReceived(SocketHandlerBase item)
    {
        fryingPanSocket = item.GetComponentBelow<Socket>(includeInactive: true);
        ListenToPan();
        foodItem = FoodInPan().FirstOrDefault();
        if (fryingPanSocket is null) Debug.LogWarning($"{GetType().Name} The Frying Pan doesn't have a socket", this);
        else if (foodItem is null) LookForKettle(item);
        else if (isOn) Cook();
    }

    private void Ring_OnRemoved(SocketHandlerBase item)
    {
        if (isOn) foreach (FoodItem food in FoodInPan()) StopCooking(food);
        StopBoilingWater();
        fryingPanSocket = null;
        foodItem = null;
        _kettleSteam = null;
        ListenToPan();
    }

    private void ListenToPan()
    {
        _forgetPan?.Invoke();
        _forgetPan = WhenReceived(fryingPanSocket, Pan_OnReceived) + WhenRemoved(fryingPanSocket, Pan_OnRemoved);
    }

    private void Pan_OnReceived(SocketHandlerBase item)
    {
        if (item.GetComponent<FoodItem>() is not { } food) return;
        foodItem = food;
        if (isOn) StartCooking(food);
    }

    private void Pan_OnRemoved(SocketHandlerBase item)
    {
        List<FoodItem> taken = item.GetComponentsBelow<FoodItem>(includeInactive: true); // several, if the item is a pile of food
        if (taken.Count == 0) return;
        foodItem = FoodInPan().Find(other => !taken.Contains(other));
        if (!isOn) return;
        foreach (FoodItem food in taken) food.StopCooking();
        if (foodItem is null) EventPair.Raise(EndCook, OnEndCook); // while food is left in the pan, it goes on sizzling
    }

    private List<FoodItem> FoodInPan() => fryingPanSocket.OrNone()?.GetComponentsBelow<FoodItem>() ?? [];

    private void Cook()
    {
        foreach (FoodItem food in FoodInPan()) StartCooking(food);
    }

    private void StartCooking(FoodItem food)
    {
        food.recursiveCookColoring = true;
        food.StartCooking();
        EventPair.Raise(BeginCook, OnBeginCook);
    }

    private void StopCooking(FoodItem food)
    {
        food.StopCooking();
        EventPair.Raise(EndCook, OnEndCook);
    }

    private void LookForKettle(SocketHandlerBase item)
    {
        if (item.GetComponent<DataHolderString>()?.GetValue() != KettleDataHolderStringValue) return;
        _kettleSteam = item.GetComponent<ActionParticleSystemControl>();
        if (isOn) BoilWater();
    }

    private void BoilWater() => Restart(ref _boiling, IE_BoilWater());

    private IEnumerator IE_BoilWater()
    {
        yield return Wait.Seconds(KettleBoilDelay);
        _kettleSteam.OrNone()?.Execute();
    }
}
