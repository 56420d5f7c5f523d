using Framework.Actions;
using static Framework.Core.SoundManager;

namespace Framework.Extensions;

/// <summary>
/// Something to eat. Held at a mouth it is bitten, bite by bite, until it is gone; on something hot it browns, and then burns.
/// </summary>
/// <remarks>
/// It only says when a bite is due. What takes one is the step of its animator, which content wires to <see cref="consuming"/>.
/// </remarks>
[Saved]
public sealed partial class FoodItem : DraggableEventSubscriber
{
    private const float destroyDelay = 0.5f; // seconds, in which the last picture is seen

    public bool isPlated; // eaten only from a plate, which it does not leave
    public float hoveringTime = 0.5f; // seconds at a mouth before a bite, and from one to the next
    public bool respawnFull = true;
    public bool stopOnLastState; // the last picture stays: a core, an empty plate
    public bool recursiveCookColoring = true;
    public Transform[] colorWhenCookedTransforms = []; // otherwise only these pictures brown
    public Condiment[]? condiments;
    public ActionModuleSpriteTint? foodTintModule;
    // Of a template: it makes itself a copy.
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
    public FrameworkEventTransform sendConsumeTarget = new();
    public bool isCooked;
    public bool isBurned;
    [Saved] private Socket? _plateSocket;

    private Socket? _mouth; // where it is eaten
    private ActionBaseAnimator? _bites;
    private BoxCollider2D? _box;
    private Routine? _eating;
    private AudioController? _biteSound;
    private CharacterFace? _eater;
    private RoomManager? _rooms;
    private bool _isEaten;

    public event Action? OnCookingStarted;
    public event Action? OnCookingEnded;
    public event Action? OnOvercooked;
    public event Action? OnConsuming;
    public event Action? OnConsumed;

    /// <summary>It is held to this mouth, and again when it leaves it.</summary>
    public event Action<Transform>? OnSendConsumingTarget;

    /// <summary>No bite is missing.</summary>
    public bool IsFull => Bites is not { } bites || bites.currentIndex == 0;

    /// <summary>The mouth that it is held to.</summary>
    internal Socket? Mouth => _mouth.OrNone();

    private Dictionary<ParticleSystemEntity, ParticleSystemEntity> CopiesOfParticles => field ??= []; // by the template's

    // A jar that nobody can look into is never empty, and what a machine made does not grow back.
    private bool IsOnlyTasted => stopOnLastState || Bites is not { AnimationStatesCount: > 1 } || Owner is { destroyForever: true };

    private ActionBaseAnimator? Bites => _bites.OrNone() ??
        (_bites = (ActionBaseAnimator?)GetComponent<ActionSpriteAnimator>() ?? GetComponent<ActionGameObjectAnimator>());

    private bool IsOnLastPicture => _bites!.currentIndex >= _bites.AnimationStatesCount - 1;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        if (!HasAllParts()) return;
        _bites!.OnAnimationEnd += Bites_OnAnimationEnd;
        GetComponent<DraggableStackable>()?.OnRemovedFromStack += StopCooking; // its stove hears only of the pile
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

    // It hears of no mouth meanwhile.
    protected override void WhenDisabled() => ForgetMouth();

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _bites.OrNone()?.OnAnimationEnd -= Bites_OnAnimationEnd;
        Owner?.onDestroyed -= Draggable_OnDestroyed;
        Owner?.onRespawned -= Draggable_OnRespawned;
        _rooms?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    /// <summary>Begins to eat it, in bites.</summary>
    public void Consume() => _eating ??= StartRoutine(IE_Eat());

    /// <summary>Takes a bite out of it.</summary>
    /// <param name="auto">Not read; it only tells the call apart from the other.</param>
    public void Consume(bool auto) => Bites?.Execute();

    /// <summary>Let go at that mouth, it is gone in one more bite, or that is all that they take of it.</summary>
    /// <returns>Whether it is gone.</returns>
    internal bool EatUp(Socket mouth)
    {
        _eater = mouth.GetComponentAbove<CharacterFace>();
        if (!_isEaten) DispatchConsumingEvent();
        if (!IsOnlyTasted) DestroyDraggable();
        else if (!_isEaten) _eater.OrNone()?.Swallow(isGood: !isBurned);
        return !IsOnlyTasted;
    }

    /// <summary>It is all eaten, and grows back later; for good, if it is never saved.</summary>
    public void DestroyDraggable()
    {
        CancelCalls(nameof(DestroyDraggable));
        _eater.OrNone()?.Swallow(isGood: !isBurned);
        _eater = null;
        EventPair.Raise(OnConsumed, consumed);
        Owner?.DestroyMe(forever: GameObject.IsNeverSaved);
        if (respawnFull && this != null) Bites?.Display(0, 1);
    }

    /// <summary>Throws it off its plate, unless it is a dish that belongs there.</summary>
    public void Discard()
    {
        if (isPlated) return;
        _box.OrNone()?.IsEnabled = true;
        if (_plateSocket != null) Handler?.DiscardFromCurrentSocket(drop: true);
    }

    protected override void OnSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        base.OnSocketEnter(socket, zone, drag);
        if (_bites is not null && socket is Socket mouth && mouth.HasTag(SocketTagValues.CHARACTER_MOUTH)) GoTo(mouth);
    }

    // It comes to the next mouth before it has left the last.
    protected override void OnSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        base.OnSocketExit(socket, zone, drag);
        if (socket is not Socket mouth || mouth != _mouth) return;
        GoTo(null);
        if (drag.draggable != Owner && drag.draggable.IsLetGoAt(mouth)) EatUp(mouth); // off the plate, which goes into a hand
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

    private void GoTo(Socket? mouth)
    {
        if (mouth == _mouth) return;
        if (_mouth != null) sendConsumeTarget?.Invoke(_mouth.Transform);
        StopEating();
        _mouth = mouth;
        if (mouth is not null) BeginAt(mouth);
    }

    private void BeginAt(Socket mouth)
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
        while (Owner is { IsInHand: true, WasDragged: false }) yield return Wait.NextFrame; // it lies before a mouth
        while (!_isEaten && _mouth is null or { IsActiveAndEnabled: true })
        {
            DispatchConsumingEvent();
            yield return Wait.Seconds(hoveringTime);
        }
    }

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
        PlaceCondiments(_bites.currentIndex + 1);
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
        if (particles.GameObject.Scene.IsValid) particles.Play();
        else if (CopiesOfParticles.TryGetValue(particles, out ParticleSystemEntity? copy)) copy.OrNone()?.Play();
        else (CopiesOfParticles[particles] = CopyOf(particles)).Play();
    }

    private ParticleSystemEntity CopyOf(ParticleSystemEntity template)
    {
        ParticleSystemEntity copy = Clone(template, Transform);
        copy.GameObject.HideFlags = NEVER_SAVE;
        copy.Transform.LocalXY = _box!.Offset;
        // Of a marshmallow on a stick, that would be the stick's middle.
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

        // Cutting off a bite ends the animation, too.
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

    // A core that is about to vanish would lie there for good.
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        if (IsCallPending(nameof(DestroyDraggable))) DestroyDraggable();
    }

    private bool HasAllParts()
    {
        _box = GetComponent<BoxCollider2D>();
        string? missing = Handler is null ? nameof(DraggableSocketHandler)
            : _box is null ? nameof(BoxCollider2D)
            : Bites is null ? $"{nameof(ActionSpriteAnimator)} or {nameof(ActionGameObjectAnimator)}"
            : null;
        if (missing is not null) Debug.LogError($"{GetType().Name} Requires {missing}!");
        return missing is null;
    }
}
