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
    public AudioClip? finnishedSound; // heard when the food is done; saves contain this name, so it can't be corrected
    public AudioClip? drasticFinnishedSound; // heard when the food is burnt
    // Content listens to these events. Components listen to the C# events below, which are raised together with them.
    public FrameworkEvent BeginCook = new();
    public FrameworkEvent NormalCookEnded = new(); // the food is done
    public FrameworkEvent OverCookEnded = new(); // the food is burnt
    public FrameworkEvent EndCook = new(); // the oven is off
    public FrameworkEvent FailedToBegin = new(); // the oven is empty
    public bool getInactiveFoodItems; // food that is switched off is baked, too
    public FoodItem? foodItem; // what is baking now

    private AudioController? _working;
    private AudioController? _bell; // tells that the food is done or burnt

    public event Action? OnBeginCook;
    public event Action? OnNormalCookEnded;
    public event Action? OnOverCookEnded;
    public event Action? OnEndCook;
    public event Action? OnFailedToBegin;

    public bool isOn { get; private set; }

    // The first picture of the door, 0, shows it shut. An animator that has run back to that picture may also have the index -1.
    private bool IsDoorShut => doorAnimator == null || doorAnimator.currentIndex < 1;

    private FoodItem? FoodInside => ovenSocket.GetComponentBelow<FoodItem>(getInactiveFoodItems);

    protected override void Start()
    {
        _working = this.AllocateLoop(workingSound);
        _bell = this.AllocateHere(finnishedSound);
        if (toggleButton != null) WhenTapped(toggleButton, PressButton);
        else WhenTapped(doorClickable, PressDoor);
        WhenGone(StopListening);
        WhenLoaded(EndCooking); // after a load the oven is off. EndCook tells so to content, which may have been saved while it glowed.
    }

    /// <summary>Switches the oven off if it is on. It begins anew at once if there is other food in it by now.</summary>
    private void PressButton()
    {
        bool holdsOtherFood = FoodInside is { } food && food != foodItem;
        bool begins = IsDoorShut && (!isOn || holdsOtherFood);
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
        ovenSocket.LetSomebodyOut(); // people and pets may have hidden there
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

    /// <summary>Switches the oven off. If it is off already, this still raises <see cref="EndCook"/>.</summary>
    private void EndCooking()
    {
        StopListening();
        foodItem.OrNone()?.StopCooking();
        EventPair.Raise(EndCook, OnEndCook);
        foodItem = null;
        isOn = false;
        _working?.Stop();
        _bell?.Stop();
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
        _bell?.Play(finnishedSound);
    }

    private void FoodItem_OnOvercooked()
    {
        foodItem?.OnOvercooked -= FoodItem_OnOvercooked;
        EventPair.Raise(OverCookEnded, OnOverCookEnded);
        if (drasticFinnishedSound != null) _bell?.Play(drasticFinnishedSound);
    }
}
