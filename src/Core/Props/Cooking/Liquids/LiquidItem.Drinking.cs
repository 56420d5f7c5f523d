namespace Framework.Extensions;

// Drinking: somebody drinks for as long as the vessel is held at their mouth. If it is let go there, they drink it up.
public partial class LiquidItem
{
    private const float DRINK_UP_SECONDS = 0.5f;

    private CharacterFace? _drinker; // whose mouth the vessel is held at

    /// <summary>Somebody has emptied the vessel. The argument is their face.</summary>
    internal event Action<Transform>? OnDrunk;

    public override void StartDrinking(bool silent)
    {
        isDrinking = true;
        if (!silent) Sound?.Play(drinkingSound);
        DispatchDrinkStart(_target.OrNone()?.Transform);
    }

    public override void StopDrinking()
    {
        isDrinking = false;
        _drinker.OrNone()?.StopEating();
        _sound.OrNone()?.Stop();
        DispatchDrinkEnd(_target.OrNone()?.Transform);
    }

    /// <summary>Returns whether a socket is somebody's mouth, and not that of a vessel.</summary>
    private static bool IsMouth(SocketBase socket) => socket is Socket tagged && tagged.HasTag(SocketTagValues.CHARACTER_MOUTH);

    private void Handler_OnOverSocketStay(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        // While a finger holds the vessel itself, Draggable_OnPointerHold lets people drink. If the finger holds a tray with the vessel on
        // it, only this method is called.
        bool isOnTray = drag.draggable != _draggable;
        if (!isOnTray || !IsMouth(socket)) return;
        Approach(socket); // the tray may have come here from another mouth
        if (isDrinking) Drink();
    }

    private void OfferTo(SocketBase mouth)
    {
        _drinker = mouth.GetComponentAbove<CharacterFace>();
        _drinker?.OpenMouth();
        StartDrinking(silent: false);
    }

    /// <summary>Ends the drinking when the vessel has left a mouth. If it was let go there, it is drunk up.</summary>
    /// <param name="held">What the finger held: the vessel, or a tray with it.</param>
    private void LeaveMouth(Socket mouth, Draggable held)
    {
        bool isGivenToDrink = isDrinking && held.IsLetGoAt(mouth); // before StopDrinking, which switches isDrinking off
        if (!isPouring) StopDrinking(); // otherwise this would cut off the sound of pouring
        if (isGivenToDrink) DrinkUp();
    }

    /// <summary>Takes the sip of one frame. If the vessel was empty already, the drinker swallows and is done.</summary>
    private void Drink()
    {
        float change = ChangeAmount(-DRINKING_SPEED);
        if (HasFlowed(change)) return;
        StopDrinking();
        FinishDrink();
    }

    /// <summary>Empties the vessel quickly, wherever it goes from the mouth at which it was let go.</summary>
    private void DrinkUp()
    {
        this.PlayHere(drinkingSound); // once, while Sound is a loop that StopDrinking has ended
        StartAutoChange(-amount / DRINK_UP_SECONDS);
        FinishDrink();
    }

    /// <summary>Lets the drinker swallow. When a vessel is drunk up, the liquid may still be running out.</summary>
    private void FinishDrink()
    {
        if (_drinker.OrNone() is { } drinker) OnDrunk?.Invoke(drinker.Transform);
        _drinker.OrNone()?.Swallow(isGood: true);
        _drinker = null; // otherwise StopDrinking would end the drinker's laugh once the vessel leaves their mouth
    }
}
