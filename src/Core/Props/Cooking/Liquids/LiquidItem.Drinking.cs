namespace Framework.Extensions;

// Drinking has these steps:
// 1. The vessel comes to a mouth (OfferTo). While it is held there, isDrinking is on, and TakeSip is called in each frame.
// 2. The vessel is empty, or leaves the mouth (LeaveMouth). This switches isDrinking off.
// 3. If the finger has let go of the vessel at the mouth, it quickly runs empty, wherever it is put then (DrinkUp).
public partial class LiquidItem
{
    private const float DRINK_UP_SECONDS = 0.5f;

    private CharacterFace? _drinker; // who drinks, or has drunk last; null once they have swallowed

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
        // This is for a vessel on a tray that a finger holds. If the finger holds the vessel itself, Draggable_OnPointerHold does the same.
        bool isOnTray = drag.draggable != _draggable;
        if (!isOnTray || !IsMouth(socket)) return;
        Approach(socket); // the tray may have come here from another mouth
        if (isDrinking) TakeSip();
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
        bool isDrunkUp = isDrinking && held.IsLetGoAt(mouth);
        if (!isPouring) StopDrinking(); // a vessel that pours may pass a mouth, and StopDrinking would cut off its sound
        if (isDrunkUp) DrinkUp();
    }

    /// <summary>Takes the sip of one frame. If the vessel was empty already, the drinker swallows and is done.</summary>
    private void TakeSip()
    {
        float change = ChangeAmount(-DRINKING_SPEED);
        bool wasEmpty = !HasFlowed(change);
        if (!wasEmpty) return;
        StopDrinking();
        LetDrinkerSwallow();
    }

    /// <summary>Lets the vessel run empty quickly. The drinker swallows at once.</summary>
    private void DrinkUp()
    {
        this.PlayHere(drinkingSound); // once; StopDrinking has ended the loop
        StartAutoChange(-amount / DRINK_UP_SECONDS);
        LetDrinkerSwallow();
    }

    /// <summary>Lets the drinker swallow, and tells that the vessel was emptied.</summary>
    private void LetDrinkerSwallow()
    {
        if (_drinker.OrNone() is { } drinker) OnDrunk?.Invoke(drinker.Transform);
        _drinker.OrNone()?.Swallow(isGood: true);
        _drinker = null; // so that StopDrinking doesn't end the drinker's laugh when the vessel leaves their mouth
    }
}
