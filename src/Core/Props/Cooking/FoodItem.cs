using Framework.Actions;
using static Framework.Core.SoundManager;

namespace Framework.Extensions;

/// <summary>
/// Food. Held at a mouth, it is eaten bite by bite until nothing is left. On something hot it browns, and later burns.
/// </summary>
/// <remarks>
/// The animator beside this component has a picture of the food for each bite. This component decides when a bite is due and raises
/// <see cref="consuming"/>; content wires that event to the animator, which then shows the next picture.
/// </remarks>
[Saved]
public sealed partial class FoodItem : DraggableEventSubscriber
{
    private const float destroyDelay = 0.5f; // seconds for which the last picture is seen before the food vanishes

    public bool isPlated; // a dish that can be eaten only on a plate, and cannot be taken off it
    public float hoveringTime = 0.5f; // seconds from one bite to the next
    public bool respawnFull = true; // no bite is missing when the food comes back
    public bool stopOnLastState; // the last picture stays, as that of an apple's core or of an empty plate does
    public bool recursiveCookColoring = true; // all pictures of the food brown
    public Transform[] colorWhenCookedTransforms = []; // the pictures that brown if recursiveCookColoring is off
    public Condiment[]? condiments;
    public ActionModuleSpriteTint? foodTintModule;
    // These may be templates, which all food shares: each piece of food then plays a copy of its own.
    public ParticleSystemEntity? eatPSEntity;
    public ParticleSystemEntity? cookedPSEntity;
    public ParticleSystemEntity? overcookedPSEntity;
    public DefaultConsumeSounds consumeSound;
    public AudioClip? customConsumeSound;
    public Color cookTint = new ByteColor(210, 125, 108, 255);
    public Color overcookTint = new ByteColor(104, 47, 36, 255);
    public FrameworkEvent cookingStarted = new();
    public FrameworkEvent cookingEnded = new();
    public FrameworkEvent consuming = new();
    public FrameworkEvent consumed = new();
    public FrameworkEvent overcooked = new();
    public FrameworkEventTransform sendConsumeTarget = new(); // told the mouth when the food comes to it, and again when it leaves
    public bool isCooked;
    public bool isBurned;
    [Saved] private Socket? _plateSocket;

    private Socket? _mouth; // the mouth at which the food is held
    private ActionBaseAnimator? _bites; // has a picture for each bite; see Bites
    private BoxCollider2D? _box;
    private Routine? _eating;
    private AudioController? _biteSound;
    private CharacterFace? _eater; // who opens the mouth, chews and swallows
    private RoomManager? _rooms;
    private bool _isEaten; // the last bite was taken

    public event Action? OnCookingStarted;
    public event Action? OnCookingEnded;
    public event Action? OnOvercooked;
    public event Action? OnConsuming;
    public event Action? OnConsumed;

    /// <summary>The food is held to a mouth, which is the argument.</summary>
    public event Action<Transform>? OnSendConsumingTarget;

    /// <summary>Whether no bite is missing.</summary>
    public bool IsFull => Bites is not { } bites || bites.currentIndex == 0;

    /// <summary>The mouth at which the food is held, if there is one.</summary>
    internal Socket? Mouth => _mouth.OrNone();

    private Dictionary<ParticleSystemEntity, ParticleSystemEntity> CopiesOfParticles => field ??= []; // each under its template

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

    private ActionBaseAnimator? Bites => _bites.OrNone() ??
        (_bites = (ActionBaseAnimator?)GetComponent<ActionSpriteAnimator>() ?? GetComponent<ActionGameObjectAnimator>());

    private bool IsOnLastPicture => _bites!.currentIndex >= _bites.AnimationStatesCount - 1;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!HasAllParts()) return;
        _bites!.OnAnimationEnd += Bites_OnAnimationEnd;
        GetComponent<DraggableStackable>()?.OnRemovedFromStack += StopCooking; // a stove is told only when the whole pile is taken off
        Owner?.onDestroyed += Draggable_OnDestroyed;
        Owner?.onRespawned += Draggable_OnRespawned;
        _rooms = ManagerRunner.Find<RoomManager>();
        _rooms?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        foreach (Condiment condiment in Condiments) condiment.spriteRenderer.OrNone()?.IsEnabled = condiment.wasActivated;
    }

    protected override void Start()
    {
        foreach (Condiment condiment in Condiments) condiment.spriteRenderer.OrNone()?.GameObject.IsActiveSelf = true;
    }

    // A component that is switched off is not told when its food leaves the mouth.
    protected override void WhenDisabled() => ForgetMouth();

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _bites.OrNone()?.OnAnimationEnd -= Bites_OnAnimationEnd;
        Owner?.onDestroyed -= Draggable_OnDestroyed;
        Owner?.onRespawned -= Draggable_OnRespawned;
        _rooms?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    /// <summary>Begins to eat the food, bite by bite.</summary>
    public void Consume() => _eating ??= StartRoutine(IE_Eat());

    /// <summary>Takes one bite out of the food.</summary>
    /// <param name="auto">Not read: it only distinguishes this method from the one that eats all of the food.</param>
    public void Consume(bool auto) => Bites?.Execute();

    /// <summary>Lets somebody eat the food that was let go at their mouth: all of it, or a bite if it is only tasted.</summary>
    /// <returns>Whether they have eaten all of it.</returns>
    internal bool EatUp(Socket mouth)
    {
        _eater = mouth.GetComponentAbove<CharacterFace>();
        if (!_isEaten) DispatchConsumingEvent();
        if (!IsOnlyTasted) DestroyDraggable();
        else if (!_isEaten) _eater.OrNone()?.Swallow(isGood: !isBurned);
        return !IsOnlyTasted;
    }

    /// <summary>Takes the eaten food out of play. It comes back later, unless it is an object that is never saved.</summary>
    public void DestroyDraggable()
    {
        CancelCalls(nameof(DestroyDraggable));
        _eater.OrNone()?.Swallow(isGood: !isBurned);
        _eater = null;
        EventPair.Raise(OnConsumed, consumed);
        Owner?.DestroyMe(forever: GameObject.IsNeverSaved);
        if (respawnFull && this != null) Bites?.Display(0, 1);
    }

    /// <summary>Lets the food fall off its plate, unless it is a dish that cannot be taken off.</summary>
    public void Discard()
    {
        if (isPlated) return;
        _box.OrNone()?.IsEnabled = true;
        if (_plateSocket != null) Handler?.DiscardFromCurrentSocket(drop: true);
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

    protected override void OnSocketReceived(Socket socket)
    {
        base.OnSocketReceived(socket);
        if (!socket.HasTag(SocketTagValues.KITCHEN_PLATE)) return;
        _plateSocket = socket;
        if (isPlated) Owner?.IsEnabled = false;
    }

    protected override void OnSocketRemove(Socket socket)
    {
        base.OnSocketRemove(socket);
        _plateSocket = null;
        if (socket.HasTag(SocketTagValues.KITCHEN_OVEN)) CancelCalls(nameof(Overcook));
    }

    private void ChangeMouth(Socket? mouth)
    {
        if (mouth == _mouth) return;
        if (_mouth != null) sendConsumeTarget?.Invoke(_mouth.Transform);
        StopEating();
        _mouth = mouth;
        if (mouth is not null) OfferTo(mouth);
    }

    /// <summary>Lets somebody open their mouth for the food, and take the first bite after a moment.</summary>
    private void OfferTo(Socket mouth)
    {
        if (_isEaten || (isPlated && _plateSocket == null)) return;
        _eater = mouth.GetComponentAbove<CharacterFace>();
        _eater?.OpenMouth();
        Play(eatPSEntity);
        sendConsumeTarget?.Invoke(mouth.Transform);
        OnSendConsumingTarget?.Invoke(mouth.Transform);
        CallLater(nameof(Consume), IsFull ? hoveringTime / 2 : hoveringTime);
    }

    private IEnumerator IE_Eat()
    {
        // Food may lie in front of a mouth. A finger that has only touched it there may want to carry it away.
        while (Owner is { IsInHand: true, WasDragged: false }) yield return Wait.NextFrame;
        while (!_isEaten && IsMouthOpen())
        {
            DispatchConsumingEvent();
            yield return Wait.Seconds(hoveringTime);
        }

        // Without a mouth, the food is simply eaten up.
        bool IsMouthOpen() => _mouth is null or { IsActiveAndEnabled: true };
    }

    /// <summary>Takes one bite: the food sounds, shows its next picture, and moves its sauces onto what is left.</summary>
    private void DispatchConsumingEvent()
    {
        if (!IsEnabled) return;
        PlaceCondiments(_bites!.currentIndex);
        if (stopOnLastState && IsOnLastPicture)
        {
            _isEaten = true;
            return;
        }
        PlayBiteSound();
        PlaceCondiments(_bites.currentIndex + 1); // for the next picture, which the food shows at the event below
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

    private void Play(ParticleSystemEntity? particles)
    {
        if (particles == null) return;
        bool isTemplate = !particles.GameObject.Scene.IsValid;
        if (!isTemplate)
        {
            particles.Play();
            return;
        }
        if (!CopiesOfParticles.TryGetValue(particles, out ParticleSystemEntity? copy))
        {
            copy = CopyOf(particles);
            CopiesOfParticles[particles] = copy;
        }
        copy.OrNone()?.Play();
    }

    private ParticleSystemEntity CopyOf(ParticleSystemEntity template)
    {
        ParticleSystemEntity copy = Clone(template, Transform);
        copy.GameObject.HideFlags = NEVER_SAVE;
        copy.Transform.LocalXY = _box!.Offset;

        // The middle of the food's box is not always that of the part which is eaten: a marshmallow is at the end of its stick.
        if (Bites?.target.OrNone()?.GetComponent<SpriteRenderer>() is { } eaten) copy.Transform.PositionXY = eaten.Bounds.Center.XY();
        return copy;
    }

    private void StopEating()
    {
        CancelCalls(nameof(Consume));
        StopRoutine(_eating);
        _eating = null;
        if (!IsCallPending(nameof(DestroyDraggable))) _eater.OrNone()?.StopEating();
    }

    private void ForgetMouth()
    {
        _mouth = null;
        StopEating();
    }

    private void Bites_OnAnimationEnd(object sender, int index, int length)
    {
        _isEaten = true;
        if (!stopOnLastState) CallLater(nameof(DestroyDraggable), destroyDelay);
    }

    private void Draggable_OnDestroyed(Draggable destroyed)
    {
        ForgetMouth();
        StopCooking();
        _isEaten = false;

        // Resetting an animation that runs also ends it, which would count as the last bite.
        _bites!.OnAnimationEnd -= Bites_OnAnimationEnd;
        _bites.ResetAnimation(updateVisualState: true);
        _bites.OnAnimationEnd += Bites_OnAnimationEnd;
    }

    private void Draggable_OnRespawned(Draggable respawned)
    {
        if (_bites!.updateColliders) _bites.UpdateColliders();
        RevertTint();
        DisableAllCondiments();
        if (isPlated && _plateSocket != null) respawned.IsEnabled = false;
    }

    // A core that was saved while it waits to vanish would lie there for good.
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (IsCallPending(nameof(DestroyDraggable))) DestroyDraggable();
    }

    /// <summary>Finds the components that food needs, and logs an error if one is missing.</summary>
    private bool HasAllParts()
    {
        _box = GetComponent<BoxCollider2D>();
        if (Handler is null) return Lacks(nameof(DraggableSocketHandler));
        if (_box is null) return Lacks(nameof(BoxCollider2D));
        if (Bites is null) return Lacks($"{nameof(ActionSpriteAnimator)} or {nameof(ActionGameObjectAnimator)}");
        return true;

        bool Lacks(string part)
        {
            Debug.LogError($"{GetType().Name} Requires {part}!");
            return false;
        }
    }
}
