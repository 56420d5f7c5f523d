using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Bakes the food that is in it behind its shut door, rings when that is done, and buzzes when it burns.</summary>
[Saved]
public sealed class Oven : Prop
{
    public Socket ovenSocket = null!;
    public Clickable? toggleButton; // without one, shutting the door starts it
    public Clickable? doorClickable;
    public ActionBaseAnimator? doorAnimator;
    public AudioClip? workingSound;
    public AudioClip? finnishedSound;
    public AudioClip? drasticFinnishedSound;
    public FrameworkEvent BeginCook = new();
    public FrameworkEvent NormalCookEnded = new();
    public FrameworkEvent OverCookEnded = new();
    public FrameworkEvent EndCook = new();
    public FrameworkEvent FailedToBegin = new(); // there is nothing to bake in it
    public bool getInactiveFoodItems;
    public FoodItem? foodItem; // that it bakes just now

    private AudioController? _working;
    private AudioController? _indicator;

    public event Action? OnBeginCook;
    public event Action? OnNormalCookEnded;
    public event Action? OnOverCookEnded;
    public event Action? OnEndCook;
    public event Action? OnFailedToBegin;

    public bool isOn { get; private set; }

    // At rest, a shut door is before its first picture.
    private bool IsDoorShut => doorAnimator == null || doorAnimator.currentIndex < 1;

    private FoodItem? FoodInside => ovenSocket.GetComponentBelow<FoodItem>(getInactiveFoodItems);

    protected override void Start()
    {
        _working = this.AllocateLoop(workingSound);
        _indicator = this.AllocateHere(finnishedSound);
        if (toggleButton != null) WhenTapped(toggleButton, PressButton);
        else WhenTapped(doorClickable, PressDoor);
        WhenGone(StopListening);
        WhenLoaded(EndCooking); // it comes back cold: whatever glows while it bakes must go out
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
        if (doorAnimator is not { IsRunning: false }) return; // its run cannot be turned round
        if (IsDoorShut) EndCooking();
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
