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
    public FrameworkEvent OnGrillNotEmpty = new(); // there is food on the lit grill
    public FrameworkEvent OnGrillEmpty = new(); // the grill is out, or has no food on it
    public bool isGrillOn;

    private readonly List<FoodItem> foodItems = [];
    private AudioController? audioController;

    protected override void Start()
    {
        audioController = this.AllocateLoop(fireAudioClip);
        WhenReceived(foodSocket, Grate_OnReceived);
        WhenRemoved(foodSocket, Grate_OnRemoved);
        WhenTapped(grillSwitch, ToggleGrill);

        foodItems.AddRange(foodSocket.Elements.Select(item => item.OrNone()?.GetComponent<FoodItem>()).OfType<FoodItem>());
        if (isGrillOn) Burn();
    }

    public void StartCook(FoodItem foodItem) => foodItem.StartCooking();

    public void StopCook(FoodItem foodItem) => foodItem.StopCooking();

    private void ToggleGrill()
    {
        isGrillOn = !isGrillOn;
        if (isGrillOn)
        {
            OnStartGrill?.Invoke();
            Burn();
        }
        else
        {
            OnStopGrill?.Invoke();
            GoOut();
        }
        RaiseEmptyOrNot();
    }

    private void Burn()
    {
        foreach (FoodItem food in foodItems) StartCook(food);
        audioController?.Play();
    }

    private void GoOut()
    {
        foreach (FoodItem food in foodItems) StopCook(food);
        audioController?.Stop();
    }

    private void Grate_OnReceived(SocketHandlerBase item)
    {
        if (item.GetComponent<FoodItem>() is not { } food || foodItems.Contains(food)) return;
        foodItems.Add(food);
        if (isGrillOn) StartCook(food);
        RaiseEmptyOrNot();
    }

    private void Grate_OnRemoved(SocketHandlerBase item)
    {
        if (item.GetComponent<FoodItem>() is not { } food || !foodItems.Remove(food)) return;
        StopCook(food);
        RaiseEmptyOrNot();
    }

    private void RaiseEmptyOrNot()
    {
        if (isGrillOn && foodItems.Count > 0) OnGrillNotEmpty?.Invoke();
        else OnGrillEmpty?.Invoke();
    }
}
