namespace Framework.Extensions;

/// <summary>An item with a socket in it that opens and closes at a tap, and takes what fits through its opening.</summary>
[Saved]
public class Bag : Behaviour
{
    public const float itemLocalRotation = 90; // degrees
    public const float itemLocalRotationDuration = 0.1f; // seconds
    private const float jumpAnimationPower = 0.2f; // units
    private const float jumpDuration = 0.4f; // seconds
    private const int numberOfJumps = 2;

    public ForceVerticalItem forceVerticalItems;
    public float shrinkFactor; // unless 0, things of any size go in
    public SocketTag[] socketTagsToDiscard = []; // if its socket has one of these, a bag inside makes way for the next thing
    public bool openAndCloseOnTap; // only the save format asks for it: a tap always opens and closes it
    public bool autoCloseWhenMoved;
    public bool hideItemsWhenClosed;
    public GameObject? lidOpen;
    public GameObject? lidClosed;
    public AudioClip? fullAudio;
    public AudioClip? openSound;
    public AudioClip? closeSound;

    protected Draggable draggable = null!;
    protected Socket socket = null!;
    protected IBagSocketBehaviour? bagSocketBehaviour;
    protected IBagDraggableBehaviour? bagDraggableBehaviour;

    private readonly List<Tween> _motions = []; // of its contents
    private RoomManager? _roomManager;

    /// <summary>Which things are turned a quarter round in it: none, all, or those wider than tall.</summary>
    public enum ForceVerticalItem { Never = 0, Always = 1, Dynamic = 2 }

    public bool IsOpen => lidClosed == null || !lidClosed.IsActiveSelf;

    public virtual void OpenBag() => SetOpen(true, openSound);

    public virtual void CloseBag() => SetOpen(false, closeSound);

    /// <summary>The contents hop.</summary>
    public void DoLocalJumpAnimation()
    {
        // One that is in the air, or still on its way in, would take that for its place.
        IEnumerable<Transform> resting = socket.Elements
            .Where(held => held != null && !held.Transform.IsTweening())
            .Select(held => held.Transform);
        foreach (Transform thing in resting.OrderBy(thing => thing.LocalX))
            Remember(thing.TweenLocalJump(thing.LocalPosition, jumpAnimationPower, numberOfJumps, jumpDuration));
    }

    /// <summary>Whether a thing of the second size goes through an opening of the first.</summary>
    public bool CheckForSize(Vector2 socketBounds, Vector2 handlerBounds) => TurnsUpright(handlerBounds)
        ? socketBounds.X >= handlerBounds.Y && socketBounds.Y >= handlerBounds.X
        : socketBounds.X >= handlerBounds.X && socketBounds.Y >= handlerBounds.Y;

    internal bool TurnsUpright(Vector2 size) =>
        forceVerticalItems == ForceVerticalItem.Always || (forceVerticalItems == ForceVerticalItem.Dynamic && size.X > size.Y);

    /// <summary>It then stands in its place with its left end, which would stick out below if it only turned.</summary>
    /// <param name="middle">Of the box around it, in the world.</param>
    /// <param name="size">The size of that box.</param>
    internal void TurnUpright(Transform thing, Vector2 middle, Vector2 size)
    {
        middle = middle - thing.PositionXY;
        Vector2 half = size / 2;
        var way = new Vector2(middle.X + middle.Y, middle.Y - half.Y - middle.X + half.X);
        Remember(thing.TweenLocalRotation(itemLocalRotation, itemLocalRotationDuration));
        Remember(thing.TweenLocalPosition(thing.LocalPosition + way.WithZ(0), itemLocalRotationDuration));
    }

    /// <summary>A thing that was taken out must not hop back to its place in the bag.</summary>
    internal void LetGoOf(Transform thing) =>
        _motions.FindAll(motion => ReferenceEquals(motion.Target, thing)).ForEach(motion => motion.Kill());

    internal void Sound(AudioClip? clip) => this.PlayHere(clip);

    // Thrown away shut, it grows back open, as it was laid out: what belongs in it could not come back otherwise. One that shuts by
    // itself was laid out shut.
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

    // Nothing is saved in mid-hop or half turned.
    private void RoomManager_OnRoomBeforeSave(Room room) => _motions.ForEach(motion => motion.Kill(complete: true));

    private void SetOpen(bool isOpen, AudioClip? sound)
    {
        lidClosed.OrNone()?.IsActiveSelf = !isOpen; // first: what waits to grow back in it asks as soon as its inside is there
        lidOpen.OrNone()?.IsActiveSelf = isOpen;
        Sound(sound);
        if (hideItemsWhenClosed) socket.OrNone()?.GameObject.IsActiveSelf = isOpen;
    }

    private void Remember(Tween motion)
    {
        _motions.RemoveAll(earlier => !earlier.IsActive);
        _motions.Add(motion);
    }
}
