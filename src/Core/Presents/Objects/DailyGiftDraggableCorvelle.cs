using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A daily gift that comes in a bubble. When it is given, the bubble appears with a chest in it. The chest opens and shows the gift, the
/// bubble rises and bursts, and the gift drops.
/// </summary>
/// <remarks>
/// The gift's parent is the socket in the chest, whose parent is the bubble. A <see cref="Clickable"/> above the gift has the chest's
/// animation and the spray of the burst below it.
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
        // A gift that the child has, but that never appeared, is in a world that was laid out anew since. It lies in the room from the
        // start, without a bubble.
        bool isInNewWorld = WasCollected == true && notReceivedYet && !_isBeingGiven;
        if (!isInNewWorld) return;
        FindParts();
        BurstBubble();
        notReceivedYet = false;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
    }

    /// <summary>Shows the bubble and opens the chest in it.</summary>
    /// <remarks>The events of the gift are raised a little later, by <see cref="ReleaseBubble"/>.</remarks>
    public override void GiveGift()
    {
        FindParts();
        _isBeingGiven = true;
        if (_bubble != null)
        {
            _bubble.GameObject.IsActiveSelf = true;
            _bubble.LocalScale = Vector3.One;
        }
        OpenChest();
    }

    /// <summary>Lets the bubble rise until it bursts.</summary>
    public void ReleaseBubble()
    {
        _bubble.OrNone()?.TweenY(BURST_Y, RISING_SECONDS).WhenComplete(BurstBubble);
        base.GiveGift();
    }

    public void CloseChest() => _chestAnimator.OrNone()?.Revert();

    /// <summary>Finds the bubble and the chest, and makes sure that the bubble bursts before the room is saved.</summary>
    private void FindParts()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _socket = Transform.Parent?.GetComponent<Socket>();
        _bubble = _socket?.Transform.Parent;
        _clickable = GetComponentAbove<Clickable>(includeInactive: true);
        if (_clickable is null) return;

        _clickable.Transform.KillTweens(); // it may wobble from a touch
        _clickable.Transform.LocalScale = Vector3.One;
        _chestAnimator = _clickable.GetComponentBelow<ActionBaseAnimator>(includeInactive: true);
    }

    private void RoomManager_OnRoomBeforeSave(Room room) => BurstBubble();

    private void OpenChest()
    {
        _chestAnimator?.ResetAnimation(updateVisualState: true);
        _chestAnimator?.Execute();
        if (_socket != null)
        {
            Vector3 scale = Transform.LocalScale; // the socket would change it
            _socket.TryToReceive(GameObject);
            Transform.LocalScale = scale;
            Transform.LocalPosition = Vector3.Zero;
        }
        CallLater(nameof(ReleaseBubble), SECONDS_UNTIL_BUBBLE_RISES);
        CallLater(nameof(CloseChest), SECONDS_UNTIL_CHEST_CLOSES);
    }

    /// <summary>Bursts the bubble and lets the gift drop.</summary>
    private void BurstBubble()
    {
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _socket.OrNone()?.TryToRemoveAll(drop: true);

        // The socket drops only what it has received, and that happens when the chest opens. If the chest never opened, the gift is still
        // in the bubble, and would be destroyed with it.
        if (_bubble != null && Transform.IsChildOf(_bubble))
        {
            Transform.SetParent(null);
            GetComponent<Draggable>()?.BeginFall();
        }
        this.PlayHere(bubbleBurst);

        if (_clickable.OrNone()?.GetComponentBelow<ParticleSystemEntity>() is { } spray)
        {
            spray.Transform.LocalPosition = Vector3.Zero;
            spray.Transform.SetParent(_bubble.OrNone()?.Parent); // the spray outlives the bubble
            spray.Play();
        }
        Transform.LocalScale = Vector3.One;
        _isBeingGiven = false;
        DestroyNow(GameObject.Of(_bubble));
    }
}
