using Framework.Actions;

namespace Framework.Extensions;

/// <summary>An oven. It bakes food behind its shut door, rings when the food is done, and buzzes when it burns.</summary>
[Saved]
public sealed class Oven : Prop
{
    public Socket ovenSocket = null!;
    public Clickable? toggleButton; // switches the oven on and off; without a button, the door does that
    public Clickable? doorClickable;
    public ActionBaseAnimator? doorAnimator;
    public AudioClip? workingSound;
    public AudioClip? finnishedSound;
    public AudioClip? drasticFinnishedSound;
    public FrameworkEvent BeginCook = new();
    public FrameworkEvent NormalCookEnded = new();
    public FrameworkEvent OverCookEnded = new();
    public FrameworkEvent EndCook = new();
    public FrameworkEvent FailedToBegin = new(); // the oven is empty
    public bool getInactiveFoodItems; // food that is switched off is baked, too
    public FoodItem? foodItem; // what is baking now

    private AudioController? _working;
    private AudioController? _indicator;

    public event Action? OnBeginCook;
    public event Action? OnNormalCookEnded;
    public event Action? OnOverCookEnded;
    public event Action? OnEndCook;
    public event Action? OnFailedToBegin;

    public bool isOn { get; private set; }

    // The first picture is that of the shut door. Its index is 0 until the door is used, and -1 when it was shut again.
    private bool IsDoorShut => doorAnimator == null || doorAnimator.currentIndex < 1;

    private FoodItem? FoodInside => ovenSocket.GetComponentBelow<FoodItem>(getInactiveFoodItems);

    protected override void Start()
    {
        _working = this.AllocateLoop(workingSound);
        _indicator = this.AllocateHere(finnishedSound);
        if (toggleButton != null) WhenTapped(toggleButton, PressButton);
        else WhenTapped(doorClickable, PressDoor);
        WhenGone(StopListening);
        WhenLoaded(EndCooking); // an oven is off after a load: EndCook switches off whatever was saved while it glowed
    }

    private void PressButton()
    {
        bool holdsAnother = FoodInside is { } food && food != foodItem;
        bool begins = IsDoorShut && (!isOn || holdsAnother);
        if (isOn) EndCooking();
        if (begins) BeginCooking();
    }

    private void PressDoor()
    {
        if (doorAnimator is not { IsRunning: false }) return; // a door that moves cannot be turned round half way
        if (IsDoorShut) EndCooking(); // the door opens now
        else BeginCooking();
        doorAnimator.ExecuteRevert();
    }

    private void BeginCooking()
    {
        ovenSocket.LetSomebodyOut();
        foodItem = FoodInside;
        if (foodItem is null)
        {
            EventPair.Raise(FailedToBegin, OnFailedToBegin);
            return;
        }
        EventPair.Raise(BeginCook, OnBeginCook);
        isOn = true;
        _working?.Play();
        foodItem.OnCookingEnded += FoodItem_OnCookingEnded;
        foodItem.OnOvercooked += FoodItem_OnOvercooked;
        foodItem.StartCooking();
    }

    private void EndCooking()
    {
        StopListening();
        foodItem.OrNone()?.StopCooking();
        EventPair.Raise(EndCook, OnEndCook);
        foodItem = null;
        isOn = false;
        CancelCalls();
        _working?.Stop();
        _indicator?.Stop();
    }

    private void StopListening()
    {
        foodItem?.OnCookingEnded -= FoodItem_OnCookingEnded;
        foodItem?.OnOvercooked -= FoodItem_OnOvercooked;
    }

    private void FoodItem_OnCookingEnded()
    {
        foodItem?.OnCookingEnded -= FoodItem_OnCookingEnded;
        EventPair.Raise(NormalCookEnded, OnNormalCookEnded);
        _indicator?.Play(finnishedSound);
    }

    private void FoodItem_OnOvercooked()
    {
        foodItem?.OnOvercooked -= FoodItem_OnOvercooked;
        EventPair.Raise(OverCookEnded, OnOverCookEnded);
        if (drasticFinnishedSound != null) _indicator?.Play(drasticFinnishedSound);
    }
}
