using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A grill. While its fire burns, the food on its grate cooks, and later burns.</summary>
[Saved]
public class Grill : Prop
{
    public Socket foodSocket = null!; // the grate
    public Clickable grillSwitch = null!;
    public AudioClip? fireAudioClip;
    public FrameworkEvent OnStartGrill = new();
    public FrameworkEvent OnStopGrill = new();
    public FrameworkEvent OnGrillNotEmpty = new(); // something cooks: there is food on the lit grill
    public FrameworkEvent OnGrillEmpty = new(); // nothing cooks: the grill is out, or has no food on it
    public bool isGrillOn;

    private readonly List<FoodItem> _foods = []; // what lies on the grate
    private AudioController? _fireSound;

    protected override void Start()
    {
        _fireSound = this.AllocateLoop(fireAudioClip);
        WhenReceived(foodSocket, Grate_OnReceived);
        WhenRemoved(foodSocket, Grate_OnRemoved);
        WhenTapped(grillSwitch, ToggleGrill);

        _foods.AddRange(foodSocket.Elements.Select(item => item.OrNone()?.GetComponent<FoodItem>()).OfType<FoodItem>());
        if (isGrillOn) BeginToHeat(); // no event is raised, since saves contain what the events have switched on
    }

    public void StartCook(FoodItem foodItem) => foodItem.StartCooking();

    public void StopCook(FoodItem foodItem) => foodItem.StopCooking();

    private void ToggleGrill()
    {
        isGrillOn = !isGrillOn;
        if (isGrillOn)
        {
            OnStartGrill?.Invoke();
            BeginToHeat();
        }
        else
        {
            OnStopGrill?.Invoke();
            StopHeating();
        }
        RaiseWhetherFoodCooks();
    }

    private void BeginToHeat()
    {
        foreach (FoodItem food in _foods) StartCook(food);
        _fireSound?.Play();
    }

    private void StopHeating()
    {
        foreach (FoodItem food in _foods) StopCook(food);
        _fireSound?.Stop();
    }

    private void Grate_OnReceived(SocketHandlerBase item)
    {
        if (item.GetComponent<FoodItem>() is not { } food || _foods.Contains(food)) return;
        _foods.Add(food);
        if (isGrillOn) StartCook(food);
        RaiseWhetherFoodCooks();
    }

    private void Grate_OnRemoved(SocketHandlerBase item)
    {
        if (item.GetComponent<FoodItem>() is not { } food || !_foods.Remove(food)) return;
        StopCook(food);
        RaiseWhetherFoodCooks();
    }

    private void RaiseWhetherFoodCooks()
    {
        if (isGrillOn && _foods.Count > 0) OnGrillNotEmpty?.Invoke();
        else OnGrillEmpty?.Invoke();
    }
}
