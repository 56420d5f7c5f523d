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
    private const float BURST_HEIGHT = 7; // units

    public AudioClip? bubbleBurst;

    private RoomManager? _roomManager;
    private Transform? _bubble;
    private Socket? _socket; // in the chest
    private Clickable? _clickable;
    private ActionBaseAnimator? _chestAnimator;
    private bool _isBeingGiven; // from when the bubble appears until it bursts

    protected override void Start()
    {
        if (WasCollected != true || !notReceivedYet || _isBeingGiven) return;

        // The child got the gift before this room was laid out anew. It lies in the room from the start, without a bubble.
        FindParts();
        SafeRelease(null);
        notReceivedYet = false;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _roomManager?.OnRoomBeforeSave -= SafeRelease;
    }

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

    public void ReleaseBubble()
    {
        _bubble.OrNone()?.TweenY(BURST_HEIGHT, RISING_SECONDS).WhenComplete(() => SafeRelease(null));
        base.GiveGift();
    }

    public void CloseChest() => _chestAnimator.OrNone()?.Revert();

    /// <summary>Finds the bubble and the chest, and makes sure that the bubble bursts before the room is saved.</summary>
    private void FindParts()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _roomManager?.OnRoomBeforeSave += SafeRelease;
        _socket = Transform.Parent?.GetComponent<Socket>();
        _bubble = _socket?.Transform.Parent;
        _clickable = GetComponentAbove<Clickable>(includeInactive: true);
        if (_clickable is null) return;

        _clickable.Transform.KillTweens();
        _clickable.Transform.LocalScale = Vector3.One;
        _chestAnimator = _clickable.GetComponentBelow<ActionBaseAnimator>(includeInactive: true);
    }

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
    /// <param name="room">Not used. The room is passed on before it is saved.</param>
    private void SafeRelease(Room? room)
    {
        _roomManager?.OnRoomBeforeSave -= SafeRelease;
        _socket.OrNone()?.TryToRemoveAll(drop: true);
        if (_bubble != null && Transform.IsChildOf(_bubble)) DropOutOfBubble();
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

    // The socket drops only what it has received, and that happens when the chest opens. If it never opened, the gift is still in the
    // bubble, and would be destroyed with it.
    private void DropOutOfBubble()
    {
        Transform.SetParent(null);
        GetComponent<Draggable>()?.BeginFall();
    }
}
