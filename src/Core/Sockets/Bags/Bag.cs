namespace Framework.Extensions;

/// <summary>
/// Makes a thing with a socket in it a bag. A tap opens or closes the bag. An open bag takes items that fit through its opening, and may
/// turn long ones upright.
/// </summary>
[Saved]
public class Bag : Behaviour
{
    public const float itemLocalRotation = 90; // degrees by which items are turned to stand upright in the bag
    public const float itemLocalRotationDuration = 0.1f; // seconds

    // When the bag is full, its items hop.
    private const float jumpAnimationPower = 0.2f; // the height in units
    private const float jumpDuration = 0.4f; // seconds for all hops together
    private const int numberOfJumps = 2;

    public ForceVerticalItem forceVerticalItems;
    public float shrinkFactor; // if this isn't 0, the bag takes items of any size; nothing is shrunk
    public SocketTag[] socketTagsToDiscard = []; // if the socket has one of these, a bag in this bag drops out when another item comes
    public bool openAndCloseOnTap; // only the save format asks for it: a tap always opens and closes it
    public bool autoCloseWhenMoved; // the bag closes when a finger carries it
    public bool hideItemsWhenClosed;
    public GameObject? lidOpen; // shown while the bag is open
    public GameObject? lidClosed; // shown while the bag is closed
    public AudioClip? fullAudio; // played when the bag has no room for an item
    public AudioClip? openSound;
    public AudioClip? closeSound;

    protected Draggable draggable = null!;
    protected Socket socket = null!;
    protected IBagSocketBehaviour? bagSocketBehaviour;
    protected IBagDraggableBehaviour? bagDraggableBehaviour;

    private readonly List<Tween> _motions = []; // the hops and turns of the items in the bag
    private RoomManager? _roomManager;

    /// <summary>Which items are turned by a quarter in the bag: none, all, or those that are wider than tall.</summary>
    public enum ForceVerticalItem { Never = 0, Always = 1, Dynamic = 2 }

    public bool IsOpen => lidClosed == null || !lidClosed.IsActiveSelf;

    public virtual void OpenBag() => SetOpen(true, openSound);

    public virtual void CloseBag() => SetOpen(false, closeSound);

    /// <summary>Makes the items in the bag hop.</summary>
    public void DoLocalJumpAnimation()
    {
        // Items that still move to their place don't hop, as a hop ends where it has begun.
        IEnumerable<Transform> resting = socket.Elements
            .Where(held => held != null && !held.Transform.IsTweening())
            .Select(held => held.Transform);
        foreach (Transform item in resting.OrderBy(item => item.LocalX))
            AddMotion(item.TweenLocalJump(item.LocalPosition, jumpAnimationPower, numberOfJumps, jumpDuration));
    }

    /// <summary>Returns whether an item fits through the opening, after a turn if the bag turns it.</summary>
    /// <param name="socketBounds">The size of the opening.</param>
    /// <param name="handlerBounds">The size of the item.</param>
    public bool CheckForSize(Vector2 socketBounds, Vector2 handlerBounds) => TurnsUpright(handlerBounds)
        ? socketBounds.X >= handlerBounds.Y && socketBounds.Y >= handlerBounds.X
        : socketBounds.X >= handlerBounds.X && socketBounds.Y >= handlerBounds.Y;

    /// <summary>Returns whether the bag turns items of a size by a quarter.</summary>
    internal bool TurnsUpright(Vector2 size) =>
        forceVerticalItems == ForceVerticalItem.Always || (forceVerticalItems == ForceVerticalItem.Dynamic && size.X > size.Y);

    /// <summary>Turns an item by a quarter. Its middle stays at the same x, and its lower edge at the same height.</summary>
    /// <param name="middle">The middle of the box around the item, in the world.</param>
    /// <param name="size">The size of that box.</param>
    internal void TurnUpright(Transform item, Vector2 middle, Vector2 size)
    {
        // A quarter turn takes the middle from (x, y) to (-y, x), as seen from the pivot. The item is then as high as it was wide. The way
        // is what brings the middle back to its x, and the lower edge to its height.
        Vector2 fromPivot = middle - item.PositionXY;
        Vector2 half = size / 2;
        var way = new Vector2(fromPivot.X + fromPivot.Y, fromPivot.Y - half.Y - fromPivot.X + half.X);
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
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
    }

    protected override void WhenDestroyed()
    {
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        bagSocketBehaviour?.RemoveEventListeners();
        bagDraggableBehaviour?.RemoveEventListeners();
    }

    protected virtual void CreateSocketBehaviour() => bagSocketBehaviour = new BagSocketBehaviour(socket, this);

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
