using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A ring of a stove. While the ring is lit, it cooks the food in the pan on it. If there is no food, it lets a kettle on it steam after a
/// while.
/// </summary>
/// <remarks>
/// Each ring also has a <see cref="StoveKettle"/>. That one makes a kettle with enough water whistle, and ends the steam of every kettle.
/// </remarks>
[Saved]
public class Stove : Prop
{
    /// <summary>The word that a kettle carries in its <see cref="DataHolderString"/>.</summary>
    public const string KettleDataHolderStringValue = "kettle";

    public const float KettleBoilDelay = 3; // seconds until a kettle on a lit ring steams

    public Socket? stoveSocket; // takes the pan or the kettle
    public FrameworkEvent BeginCook = new(); // a piece of food begins to cook
    public FrameworkEvent EndCook = new(); // raised for each piece of food when the fire goes out, and when the pan was emptied on the fire
    public bool isOn; // the ring is lit
    public Socket? fryingPanSocket; // the inside of the pan or the kettle on the ring
    public FoodItem? foodItem; // one piece of the food in the pan; null if there is none, as in a kettle

    private ActionParticleSystemControl? _kettleSteam; // of the kettle on the ring
    private Routine? _boiling;
    private Action? _forgetPan; // ends the listening to the pan on the ring

    public event Action? OnBeginCook;
    public event Action? OnEndCook;

    // Start would be too late: the ring takes what the room puts on it before the first frame.
    protected override void WhenCreated()
    {
        if (stoveSocket == null) Debug.LogWarning($"{GetType().Name} without a socket the stove will not work", this);
        WhenReceived(stoveSocket, Ring_OnReceived);
        WhenRemoved(stoveSocket, Ring_OnRemoved);

        // The pan and its food are saved, but neither the listening to them nor the kettle.
        ListenToPan();
        if (foodItem == null && stoveSocket?.Elements.FirstOrDefault() is { } item) HeatIfKettle(item);
    }

    /// <summary>Lights the ring.</summary>
    public void StartStove()
    {
        isOn = true;
        if (foodItem == null) SteamAfterAWhile(); // does nothing if there is no kettle either
        else CookAllFood();
    }

    /// <summary>Switches the ring off. A kettle that steams already goes on steaming, until <see cref="StoveKettle"/> ends that.</summary>
    public void StopStove()
    {
        isOn = false;
        StopBoilingWater();
        StopCookingAllFood();
    }

    /// <summary>Keeps a kettle from steaming that does not steam yet.</summary>
    public void StopBoilingWater() => StopRoutine(_boiling);

    /// <param name="item">A pan, a pot or a kettle.</param>
    private void Ring_OnReceived(SocketHandlerBase item)
    {
        fryingPanSocket = item.GetComponentBelow<Socket>(includeInactive: true);
        ListenToPan();
        foodItem = FoodInPan().FirstOrDefault();
        if (fryingPanSocket is null)
        {
            Debug.LogWarning($"{GetType().Name} The Frying Pan doesn't have a socket", this);
            return;
        }
        if (foodItem is null) HeatIfKettle(item);
        else if (isOn) CookAllFood();
    }

    private void Ring_OnRemoved(SocketHandlerBase item)
    {
        if (isOn) StopCookingAllFood();
        StopBoilingWater();
        fryingPanSocket = null;
        foodItem = null;
        _kettleSteam = null;
        ListenToPan();
    }

    /// <summary>Notices what is put into the pan on the ring, or taken out, and no longer what happens to the last pan.</summary>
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

    private void CookAllFood()
    {
        foreach (FoodItem food in FoodInPan()) StartCooking(food);
    }

    private void StopCookingAllFood()
    {
        foreach (FoodItem food in FoodInPan())
        {
            food.StopCooking();
            EventPair.Raise(EndCook, OnEndCook);
        }
    }

    private void StartCooking(FoodItem food)
    {
        food.recursiveCookColoring = true;
        food.StartCooking();
        EventPair.Raise(BeginCook, OnBeginCook);
    }

    /// <summary>Lets a kettle on the ring steam after a while, if the ring is lit. An empty pan or pot is left as it is.</summary>
    private void HeatIfKettle(SocketHandlerBase item)
    {
        bool isKettle = item.GetComponent<DataHolderString>()?.GetValue() == KettleDataHolderStringValue;
        if (!isKettle) return;
        _kettleSteam = item.GetComponent<ActionParticleSystemControl>();
        if (isOn) SteamAfterAWhile();
    }

    private void SteamAfterAWhile() => Restart(ref _boiling, IE_BoilWater());

    private IEnumerator IE_BoilWater()
    {
        yield return Wait.Seconds(KettleBoilDelay);
        _kettleSteam.OrNone()?.Execute(); // null if there is no kettle by now
    }
}
