namespace Framework.Extensions;

/// <summary>
/// Makes a thing with a socket in it a bag, which a tap opens and closes. An open bag takes items that fit through its opening. It may turn
/// them by a quarter, so that long ones stand upright.
/// </summary>
[Saved]
public class Bag : Behaviour
{
    public const float itemLocalRotation = 90; // the angle of items that are turned by a quarter, in degrees
    public const float itemLocalRotationDuration = 0.1f; // seconds for such a turn

    private const float HOP_HEIGHT = 0.2f; // units
    private const float HOPPING_SECONDS = 0.4f; // for all hops together
    private const int HOPS = 2;

    public ForceVerticalItem forceVerticalItems;
    public float shrinkFactor; // shrinks nothing: see TakesAnySize
    public SocketTag[] socketTagsToDiscard = []; // if its socket has one of these, the bag drops a bag that is in it for the next item
    public bool openAndCloseOnTap; // nothing reads this, as a tap always opens and closes a bag; only the save format needs it
    public bool autoCloseWhenMoved; // the bag closes when a finger carries it
    public bool hideItemsWhenClosed;
    public GameObject? lidOpen; // shown while the bag is open
    public GameObject? lidClosed; // shown while the bag is closed; without it, the bag is always open
    public AudioClip? fullAudio; // played when the bag has no room for an item
    public AudioClip? openSound;
    public AudioClip? closeSound;

    protected Draggable draggable = null!;
    protected Socket socket = null!; // the first on or below this object
    protected IBagSocketBehaviour? bagSocketBehaviour; // decides what goes into the bag
    protected IBagDraggableBehaviour? bagDraggableBehaviour; // answers fingers

    private readonly List<Tween> _motions = []; // the hops and turns of the items in the bag
    private RoomManager? _roomManager;

    /// <summary>Which items are turned by a quarter in the bag: none, all, or those that are wider than tall.</summary>
    public enum ForceVerticalItem { Never = 0, Always = 1, Dynamic = 2 }

    public bool IsOpen => lidClosed == null || !lidClosed.IsActiveSelf;

    /// <summary>Whether items may be of any size. If not, they must fit through the opening.</summary>
    internal bool TakesAnySize => !Maths.Approximately(shrinkFactor, 0);

    public virtual void OpenBag() => SetOpen(true, openSound);

    public virtual void CloseBag() => SetOpen(false, closeSound);

    /// <summary>Makes the items in the bag hop.</summary>
    public void DoLocalJumpAnimation()
    {
        foreach (SocketHandlerBase held in socket.Elements)
        {
            // A hop ends where it began. So an item that still moves to its place must not hop.
            if (held == null || held.Transform.IsTweening()) continue;
            AddMotion(held.Transform.TweenLocalJump(held.Transform.LocalPosition, HOP_HEIGHT, HOPS, HOPPING_SECONDS));
        }
    }

    /// <summary>Returns whether an item fits through the opening, after a turn if the bag turns it.</summary>
    /// <param name="socketBounds">The size of the opening.</param>
    /// <param name="handlerBounds">The size of the item.</param>
    public bool CheckForSize(Vector2 socketBounds, Vector2 handlerBounds)
    {
        Vector2 size = TurnsItemOf(handlerBounds) ? new Vector2(handlerBounds.Y, handlerBounds.X) : handlerBounds;
        return size.X <= socketBounds.X && size.Y <= socketBounds.Y;
    }

    /// <summary>Returns whether the bag turns items of a size by a quarter.</summary>
    internal bool TurnsItemOf(Vector2 size) => forceVerticalItems switch
    {
        ForceVerticalItem.Always => true,
        ForceVerticalItem.Dynamic => size.X > size.Y,
        _ => false,
    };

    /// <summary>
    /// Turns an item by a quarter. Its middle stays at the same x, and its lower edge at the same height. This is only right for an upright
    /// item in an upright bag of normal size.
    /// </summary>
    /// <param name="middle">The middle of the box around the item, in the world.</param>
    /// <param name="size">The size of that box.</param>
    internal void TurnByQuarter(Transform item, Vector2 middle, Vector2 size)
    {
        // These are measured from the item's pivot, about which the item turns.
        Vector2 oldMiddle = middle - item.PositionXY;
        var turnedMiddle = new Vector2(-oldMiddle.Y, oldMiddle.X);
        float lowerEdge = oldMiddle.Y - size.Y / 2;
        var wantedMiddle = new Vector2(oldMiddle.X, lowerEdge + size.X / 2); // a turned item is as high as it was wide

        Vector2 way = wantedMiddle - turnedMiddle;
        AddMotion(item.TweenLocalRotation(itemLocalRotation, itemLocalRotationDuration));
        AddMotion(item.TweenLocalPosition(item.LocalPosition + way.WithZ(0), itemLocalRotationDuration));
    }

    /// <summary>Ends the hop or the turn of an item that was taken out, as it would move the item back into the bag.</summary>
    internal void StopMoving(Transform item)
    {
        foreach (Tween motion in _motions.FindAll(motion => ReferenceEquals(motion.Target, item))) motion.Kill();
    }

    internal void Play(AudioClip? clip) => this.PlayHere(clip);

    // A bag that was thrown away comes back as the room was built: bags that close when they are moved are closed, and all others are open.
    // Only an open bag takes back the things that belong in it.
    protected override void WhenCreated() =>
        GetComponent<Draggable>()?.onBeforeRespawned += _ => SetOpen(!autoCloseWhenMoved, sound: null);

    protected override void Start()
    {
        draggable = GetComponent<Draggable>()!;
        socket = GetComponentBelow<Socket>(includeInactive: true)!;
        if (draggable == null || socket == null)
        {
            Debug.LogError($"You need a Draggable and a Socket for the Bag to function on {Name}!");
            IsEnabled = false;
            return;
        }
        CreateSocketBehaviour();
        CreateDraggableBehaviour();
        bagSocketBehaviour?.AddEventListeners();
        bagDraggableBehaviour?.AddEventListeners();
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        bagSocketBehaviour?.RemoveEventListeners();
        bagDraggableBehaviour?.RemoveEventListeners();
    }

    /// <summary>Sets <see cref="bagSocketBehaviour"/>. A subclass may give the bag another behaviour.</summary>
    protected virtual void CreateSocketBehaviour() => bagSocketBehaviour = new BagSocketBehaviour(socket, this);

    /// <summary>Sets <see cref="bagDraggableBehaviour"/>. A subclass may give the bag another behaviour.</summary>
    protected virtual void CreateDraggableBehaviour() => bagDraggableBehaviour = new BagDraggableBehaviour(draggable, this);

    // All hops and turns end at once, so that no item is saved half way.
    private void RoomManager_OnRoomBeforeSave(Room room)
    {
        foreach (Tween motion in _motions) motion.Kill(complete: true);
    }

    private void SetOpen(bool isOpen, AudioClip? sound)
    {
        // The lid is set before the socket is shown. At that moment, things that wait to come back into the bag ask whether it is open.
        lidClosed.OrNone()?.IsActiveSelf = !isOpen;
        lidOpen.OrNone()?.IsActiveSelf = isOpen;
        Play(sound);
        if (hideItemsWhenClosed) socket.OrNone()?.GameObject.IsActiveSelf = isOpen;
    }

    private void AddMotion(Tween motion)
    {
        _motions.RemoveAll(earlier => !earlier.IsActive);
        _motions.Add(motion);
    }
}
