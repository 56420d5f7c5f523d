using Framework.Extensions;

namespace Framework.Custom;

/// <summary>While it is lit, whatever food lies on its grate cooks, and burns in the end.</summary>
[Saved]
public class Grill : Prop
{
    public Socket foodSocket = null!; // the grate
    public Clickable grillSwitch = null!;
    public AudioClip? fireAudioClip;
    public FrameworkEvent OnStartGrill = new();
    public FrameworkEvent OnStopGrill = new();
    // It is lit and holds food, or not.
    public FrameworkEvent OnGrillNotEmpty = new();
    public FrameworkEvent OnGrillEmpty = new();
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
        (isGrillOn ? OnStartGrill : OnStopGrill)?.Invoke();
        if (isGrillOn)
        {
            Burn();
        }
        else
        {
            foodItems.ForEach(StopCook);
            audioController?.Stop();
        }
        TellWhetherItGrills();
    }

    private void Burn()
    {
        foodItems.ForEach(StartCook);
        audioController?.Play();
    }

    private void Grate_OnReceived(SocketHandlerBase item)
    {
        if (item.GetComponent<FoodItem>() is not { } food || foodItems.Contains(food)) return;
        foodItems.Add(food);
        if (isGrillOn) StartCook(food);
        TellWhetherItGrills();
    }

    private void Grate_OnRemoved(SocketHandlerBase item)
    {
        if (item.GetComponent<FoodItem>() is not { } food || !foodItems.Remove(food)) return;
        StopCook(food);
        TellWhetherItGrills();
    }

    private void TellWhetherItGrills() => (isGrillOn && foodItems.Count > 0 ? OnGrillNotEmpty : OnGrillEmpty)?.Invoke();
}
