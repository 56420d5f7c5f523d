namespace Framework.Extensions;

// Drinking: somebody drinks for as long as the vessel is held at their mouth. If it is let go there, they drink it up.
public partial class LiquidItem
{
    private const float DRINK_UP_SECONDS = 0.5f;

    private CharacterFace? _drinker;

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

    private static bool IsMouth(SocketBase socket) => socket is Socket tagged && tagged.HasTag(SocketTagValues.CHARACTER_MOUTH);

    private void Handler_OnOverSocketStay(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        // The finger may hold a tray on which the vessel stands. The vessel is then told nothing of the finger, but is at the mouth.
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

    /// <param name="held">What the finger held: the vessel, or a tray with it.</param>
    private void LeaveMouth(Socket mouth, Draggable held)
    {
        bool isGiven = isDrinking && held.IsLetGoAt(mouth);
        if (!isPouring) StopDrinking();
        if (isGiven) DrinkUp();
    }

    /// <summary>Takes a frame's sip.</summary>
    private void Drink()
    {
        if (HasFlowed(ChangeAmount(-DRINKING_SPEED))) return;
        StopDrinking();
        FinishDrink();
    }

    /// <summary>Empties the vessel quickly, wherever it goes from the mouth at which it was let go.</summary>
    private void DrinkUp()
    {
        this.PlayHere(drinkingSound);
        StartAutoChange(-amount / DRINK_UP_SECONDS);
        FinishDrink();
    }

    private void FinishDrink()
    {
        if (_drinker.OrNone() is { } drinker) OnDrunk?.Invoke(drinker.Transform);
        _drinker.OrNone()?.Swallow(isGood: true);
        _drinker = null; // otherwise StopDrinking would end the drinker's laugh once the vessel leaves their mouth
    }
}
