using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A daily gift that comes in a bubble. When it is given, the bubble appears with a chest in it. The chest opens and shows the gift, the
/// bubble rises and bursts, and the gift drops.
/// </summary>
/// <remarks>
/// The parts are found by where they are:
/// <code>
/// bubble: Clickable, and ActionBaseAnimator for the chest (here or below)
///     socket in the chest
///         this gift
///     ParticleSystemEntity: the spray of the burst
/// </code>
/// </remarks>
[Saved]
public class DailyGiftDraggableCorvelle : DailyGiftDraggable
{
    // After the chest begins to open.
    private const float SECONDS_UNTIL_BUBBLE_RISES = 0.5f;
    private const float SECONDS_UNTIL_CHEST_CLOSES = 1;

    private const float RISING_SECONDS = 3;
    private const float BURST_Y = 7; // the height at which the bubble bursts, in units

    public AudioClip? bubbleBurst;

    private RoomManager? _roomManager;
    private Transform? _bubble;
    private Socket? _socket; // in the chest
    private Clickable? _clickable;
    private ActionBaseAnimator? _chestAnimator;
    private bool _isBeingGiven; // from when the bubble appears until it bursts; Start may come in between

    protected override void Start()
    {
        // If the child has got the gift before the room was laid out anew, it lies in the room from the start.
        bool wasGivenBeforeRoomWasLaidOut = WasCollected == true && notReceivedYet && !_isBeingGiven;
        if (!wasGivenBeforeRoomWasLaidOut) return;
        FindParts();
        BurstBubble();
        notReceivedYet = false;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    /// <summary>
    /// Shows the bubble and opens the chest in it. The gift counts as received a little later, in <see cref="ReleaseBubble"/>.
    /// </summary>
    public override void GiveGift()
    {
        FindParts();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _isBeingGiven = true;
        if (_bubble != null)
        {
            _bubble.GameObject.IsActiveSelf = true;
            _bubble.LocalScale = Vector3.One;
        }
        OpenChest();
    }

    /// <summary>
    /// Lets the bubble rise until it bursts, and notes that the child has received the gift. If a save has burst the bubble already, only
    /// the latter is left to do.
    /// </summary>
    public void ReleaseBubble()
    {
        _bubble.OrNone()?.TweenY(BURST_Y, RISING_SECONDS).WhenComplete(BurstBubble);
        base.GiveGift();
    }

    public void CloseChest() => _chestAnimator.OrNone()?.Revert();

    /// <summary>Finds the bubble and the chest. If they wobble from a touch, that ends.</summary>
    private void FindParts()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _socket = Transform.Parent?.GetComponent<Socket>();
        _bubble = _socket?.Transform.Parent;
        _clickable = GetComponentAbove<Clickable>(includeInactive: true);
        if (_clickable is null) return;
        _chestAnimator = _clickable.GetComponentBelow<ActionBaseAnimator>(includeInactive: true);
        _clickable.Transform.KillTweens();
        _clickable.Transform.LocalScale = Vector3.One;
    }

    // A save must not find the gift half given.
    private void RoomManager_OnRoomBeforeSave(Room room) => BurstBubble();

    private void OpenChest()
    {
        _chestAnimator?.ResetAnimation(updateVisualState: true);
        _chestAnimator?.Execute();
        PutIntoSocket();
        CallLater(nameof(ReleaseBubble), SECONDS_UNTIL_BUBBLE_RISES);
        CallLater(nameof(CloseChest), SECONDS_UNTIL_CHEST_CLOSES);
    }

    /// <summary>Makes the socket hold the gift, which was only its child so far. Only then does the socket drop it in the end.</summary>
    private void PutIntoSocket()
    {
        if (_socket == null) return;
        Vector3 scale = Transform.LocalScale; // the socket would change it
        _socket.TryToReceive(GameObject);
        Transform.LocalScale = scale;
        Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>Bursts the bubble and lets the gift drop.</summary>
    private void BurstBubble()
    {
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        DropGift();
        this.PlayHere(bubbleBurst);
        PlaySpray();
        Transform.LocalScale = Vector3.One;
        _isBeingGiven = false;
        DestroyNow(GameObject.Of(_bubble));
    }

    private void DropGift()
    {
        _socket.OrNone()?.TryToRemoveAll(drop: true);

        // If the chest never opened, the socket doesn't hold the gift. It is still in the bubble, and would be destroyed with it.
        bool isStillInBubble = _bubble != null && Transform.IsChildOf(_bubble);
        if (!isStillInBubble) return;
        Transform.SetParent(null);
        GetComponent<Draggable>()?.BeginFall();
    }

    private void PlaySpray()
    {
        if (_clickable.OrNone()?.GetComponentBelow<ParticleSystemEntity>() is not { } spray) return;
        spray.Transform.LocalPosition = Vector3.Zero;
        spray.Transform.SetParent(_bubble.OrNone()?.Parent); // the spray outlives the bubble
        spray.Play();
    }
}
