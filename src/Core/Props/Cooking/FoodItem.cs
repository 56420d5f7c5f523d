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
    public bool isPlated; // a dish that can be eaten only on a plate, and cannot be taken off it
    public float hoveringTime = 0.5f; // seconds from one bite to the next
    public bool respawnFull = true; // no bite is missing when the food comes back
    public bool stopOnLastState; // the last picture stays, as that of an apple's core or of an empty plate does
    public bool recursiveCookColoring = true; // all pictures of the food brown
    public Transform[] colorWhenCookedTransforms = []; // the pictures that brown if recursiveCookColoring is off
    public Condiment[]? condiments;
    public ActionModuleSpriteTint? foodTintModule; // null until the food is heated for the first time
    // These may be templates, which all food shares: each piece of food then plays a copy of its own.
    public ParticleSystemEntity? eatPSEntity;
    public ParticleSystemEntity? cookedPSEntity;
    public ParticleSystemEntity? overcookedPSEntity;
    public DefaultConsumeSounds consumeSound;
    public AudioClip? customConsumeSound;
    public Color cookTint = new ByteColor(210, 125, 108, 255);
    public Color overcookTint = new ByteColor(104, 47, 36, 255);
    // Content listens to these events. Components listen to the C# events below, which are raised together with them.
    public FrameworkEvent cookingStarted = new();
    public FrameworkEvent cookingEnded = new();
    public FrameworkEvent consuming = new(); // a bite is taken
    public FrameworkEvent consumed = new(); // all is eaten
    public FrameworkEvent overcooked = new();
    public FrameworkEventTransform sendConsumeTarget = new(); // told the mouth when the food comes to it, and again when it leaves
    public bool isCooked;
    public bool isBurned;
    [Saved] private Socket? _plateSocket; // the plate on which the food lies

    private ActionBaseAnimator? _bites; // see Bites
    private BoxCollider2D? _box;
    private RoomManager? _rooms;

    public event Action? OnCookingStarted;
    public event Action? OnCookingEnded;
    public event Action? OnOvercooked;
    public event Action? OnConsuming;
    public event Action? OnConsumed;

    /// <summary>The food is held to a mouth, which is the argument.</summary>
    public event Action<Transform>? OnSendConsumingTarget;

    /// <summary>Whether no bite is missing.</summary>
    public bool IsFull => Bites is not { } bites || bites.currentIndex == 0;

    /// <summary>The animator that has a picture of the food for each bite.</summary>
    private ActionBaseAnimator? Bites => _bites.OrNone() ??
        (_bites = (ActionBaseAnimator?)GetComponent<ActionSpriteAnimator>() ?? GetComponent<ActionGameObjectAnimator>());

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

    /// <summary>Lets the food fall off its plate, unless it is a dish that cannot be taken off.</summary>
    public void Discard()
    {
        if (isPlated) return;
        _box.OrNone()?.IsEnabled = true;
        if (_plateSocket != null) Handler?.DiscardFromCurrentSocket(drop: true);
    }

    protected override void OnSocketReceived(Socket socket)
    {
        base.OnSocketReceived(socket);
        if (!socket.HasTag(SocketTagValues.KITCHEN_PLATE)) return;
        _plateSocket = socket;
        if (isPlated) Owner?.IsEnabled = false; // no finger can take the dish off the plate
    }

    protected override void OnSocketRemove(Socket socket)
    {
        base.OnSocketRemove(socket);
        _plateSocket = null;
        if (socket.HasTag(SocketTagValues.KITCHEN_OVEN)) CancelCalls(nameof(Overcook));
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
