using static Framework.Core.SoundManager;

namespace Framework.Extensions;

// Eating. When a finger holds the food at a mouth, the mouth opens (OfferTo), and soon takes one bite after another (IE_Eat). Each bite
// raises the event "consuming", at which content lets the food show its next picture. This ends in one of these ways:
// - The last picture is reached (_isEaten). It is seen for a moment, and then the food vanishes (DestroyDraggable). A core stays.
// - The finger lets go of the food at the mouth. All the rest is eaten at once, or only one more bite (EatUp).
// - The food leaves the mouth. The rest of it stays (StopEating).
public sealed partial class FoodItem
{
    private const float VANISH_DELAY = 0.5f; // seconds for which the last picture is seen before the food vanishes

    private Socket? _mouth; // the mouth at which the food is held
    private CharacterFace? _eater; // who opens the mouth, chews and swallows
    private Routine? _eating; // takes the bites
    private bool _isEaten; // the last bite was taken: the animation of the bites has ended, or only a core or a plate is left
    private AudioController? _biteSound;

    /// <summary>The mouth at which the food is held, if there is one.</summary>
    internal Socket? Mouth => _mouth.OrNone();

    /// <summary>
    /// Whether somebody at whose mouth the food is let go takes only one more bite, and does not eat all of it at once.
    /// </summary>
    private bool IsOnlyTasted
    {
        get
        {
            if (stopOnLastState) return true; // something is left of the food, such as an apple's core
            if (Bites is not { AnimationStatesCount: > 1 }) return true; // a shut jar looks the same after each bite: it never gets empty
            return Owner is { destroyForever: true }; // what a machine has made would never come back
        }
    }

    private bool IsOnLastPicture => _bites!.currentIndex >= _bites.AnimationStatesCount - 1;

    /// <summary>Whether the last bite was taken, and the food vanishes in a moment.</summary>
    private bool IsAboutToVanish => IsCallPending(nameof(DestroyDraggable));

    /// <summary>Begins to eat the food, bite by bite.</summary>
    public void Consume() => _eating ??= StartRoutine(IE_Eat());

    /// <summary>Shows the food with one bite less, although nobody eats. A knife does this when it cuts a slice off.</summary>
    /// <param name="auto">Not read: it only distinguishes this method from the one that begins to eat.</param>
    public void Consume(bool auto) => Bites?.Execute();

    /// <summary>Lets somebody eat the food that was let go at their mouth: all of it, or a bite if it is only tasted.</summary>
    /// <returns>Whether they have eaten all of it.</returns>
    internal bool EatUp(Socket mouth)
    {
        _eater = mouth.GetComponentAbove<CharacterFace>();
        if (!_isEaten) TakeBite();
        if (!IsOnlyTasted)
        {
            DestroyDraggable(); // this also lets the eater swallow
            return true;
        }
        if (!_isEaten) _eater.OrNone()?.Swallow(isGood: !isBurned);
        return false;
    }

    /// <summary>
    /// Lets the eater swallow, and takes the food away. It comes back later, unless it is an object that is never saved.
    /// </summary>
    public void DestroyDraggable()
    {
        CancelCalls(nameof(DestroyDraggable));
        _eater.OrNone()?.Swallow(isGood: !isBurned);
        _eater = null;
        EventPair.Raise(OnConsumed, consumed);
        Owner?.DestroyMe(forever: GameObject.IsNeverSaved);
        bool isGoneForGood = this == null; // DestroyMe has destroyed the food, and not only switched it off
        if (respawnFull && !isGoneForGood) Bites?.Display(0, newDirection: 1);
    }

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        base.OnSocketEnter(socket, zone, drag);
        if (_bites is not null && socket is Socket mouth && mouth.HasTag(SocketTagValues.CHARACTER_MOUTH)) ChangeMouth(mouth);
    }

    protected override void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        base.OnSocketExit(socket, zone, drag);
        if (socket is not Socket mouth || mouth != _mouth) return; // the food may be at the next mouth before it leaves the last one
        ChangeMouth(null);

        // Food on a plate is eaten where the plate is let go. The plate itself goes into a hand.
        bool isOnPlate = drag.draggable != Owner;
        if (isOnPlate && drag.draggable.IsLetGoAt(mouth)) EatUp(mouth);
    }

    /// <param name="mouth">The mouth at which the food is held now; null for none.</param>
    private void ChangeMouth(Socket? mouth)
    {
        if (mouth == _mouth) return;
        if (_mouth != null) sendConsumeTarget?.Invoke(_mouth.Transform); // the food leaves this mouth
        StopEating();
        _mouth = mouth;
        if (mouth is not null) OfferTo(mouth);
    }

    /// <summary>Lets somebody open their mouth for the food, and take the first bite after a moment.</summary>
    private void OfferTo(Socket mouth)
    {
        bool lacksPlate = isPlated && _plateSocket == null;
        if (_isEaten || lacksPlate) return;
        _eater = mouth.GetComponentAbove<CharacterFace>();
        _eater?.OpenMouth();
        Play(eatPSEntity);
        sendConsumeTarget?.Invoke(mouth.Transform);
        OnSendConsumingTarget?.Invoke(mouth.Transform);
        CallLater(nameof(Consume), IsFull ? hoveringTime / 2 : hoveringTime); // the very first bite comes sooner
    }

    private IEnumerator IE_Eat()
    {
        // Food may lie in front of a mouth. A finger that has only touched it there may want to carry it away.
        while (Owner is { IsInHand: true, WasDragged: false }) yield return Wait.NextFrame;
        while (!_isEaten && IsMouthOpen())
        {
            TakeBite();
            yield return Wait.Seconds(hoveringTime);
        }

        // Without a mouth, the food is simply eaten up.
        bool IsMouthOpen() => _mouth is null or { IsActiveAndEnabled: true };
    }

    /// <summary>
    /// Takes one bite: the food sounds, shows its next picture, and moves its sauces onto what is left. If an apple's core or an empty
    /// plate is left already, only notes that the food is eaten.
    /// </summary>
    private void TakeBite()
    {
        if (!IsEnabled) return;

        // A knife may have changed the picture without moving the sauces. Those without a place in the next picture will stay here.
        PlaceCondiments(_bites!.currentIndex);
        bool isOnlyRestLeft = stopOnLastState && IsOnLastPicture;
        if (isOnlyRestLeft)
        {
            _isEaten = true;
            return;
        }
        PlayBiteSound();
        PlaceCondiments(_bites.currentIndex + 1); // the event below makes the food show its next picture
        _eater.OrNone()?.Chew(hoveringTime / 2);
        EventPair.Raise(OnConsuming, consuming);
        Play(eatPSEntity);
    }

    private void PlayBiteSound()
    {
        if (_biteSound != null) _biteSound.Play();
        else if (consumeSound == DefaultConsumeSounds.Custom) _biteSound = this.PlayHere(customConsumeSound);
        else if (consumeSound != DefaultConsumeSounds.None)
            _biteSound = SoundManager.GetSoundManager()?.Play(consumeSound, is3D: true, target: Transform);
    }

    /// <summary>Ends the bites that are under way or about to begin. What is left of the food stays.</summary>
    private void StopEating()
    {
        CancelCalls(nameof(Consume));
        StopRoutine(_eating);
        _eating = null;
        if (!IsAboutToVanish) _eater.OrNone()?.StopEating(); // after the last bite, the eater goes on chewing until they swallow
    }

    private void ForgetMouth()
    {
        _mouth = null;
        StopEating();
    }

    private void Bites_OnAnimationEnd(object sender, int index, int length)
    {
        _isEaten = true;
        if (!stopOnLastState) CallLater(nameof(DestroyDraggable), VANISH_DELAY);
    }

    // If food were saved just before it vanishes, it would lie there for good.
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (IsAboutToVanish) DestroyDraggable();
    }
}
