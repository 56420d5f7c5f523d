using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A gift in a chest in a bubble: the chest opens, the bubble rises and bursts, and the gift drops.</summary>
[Saved]
public class DailyGiftDraggableCorvelle : DailyGiftDraggable
{
    private const float RISES_AFTER = 0.5f; // seconds
    private const float CLOSES_AFTER = 1; // seconds
    private const float RISES_FOR = 3; // seconds
    private const float BURSTS_AT = 7; // units up

    public AudioClip? bubbleBurst;

    private RoomManager? roomManager;
    private Transform? bubble;
    private Socket? socket;
    private Clickable? clickable;
    private ActionBaseAnimator? chestAnimator;
    private bool releasing;

    protected override void Start()
    {
        if (WasCollected != true || !notReceivedYet || releasing) return;
        Init();
        SafeRelease(null);
        notReceivedYet = false;
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        roomManager?.OnRoomBeforeSave -= SafeRelease;
    }

    public override void GiveGift()
    {
        Init();
        releasing = true;
        if (bubble != null)
        {
            bubble.GameObject.IsActiveSelf = true;
            bubble.LocalScale = Vector3.One;
        }
        OpenChest();
    }

    public void ReleaseBubble()
    {
        bubble.OrNone()?.TweenY(BURSTS_AT, RISES_FOR).WhenComplete(() => SafeRelease(null));
        base.GiveGift();
    }

    public void CloseChest() => chestAnimator.OrNone()?.Revert();

    private void Init()
    {
        roomManager = ManagerRunner.Find<RoomManager>();
        roomManager?.OnRoomBeforeSave += SafeRelease;
        socket = Transform.Parent?.GetComponent<Socket>();
        bubble = socket?.Transform.Parent;
        clickable = GetComponentAbove<Clickable>(includeInactive: true);
        if (clickable is null) return;

        clickable.Transform.KillTweens();
        clickable.Transform.LocalScale = Vector3.One;
        chestAnimator = clickable.GetComponentBelow<ActionBaseAnimator>(includeInactive: true);
    }

    private void OpenChest()
    {
        chestAnimator?.ResetAnimation(updateVisualState: true);
        chestAnimator?.Execute();
        if (socket != null)
        {
            Vector3 scale = Transform.LocalScale;
            socket.TryToReceive(GameObject);
            Transform.LocalScale = scale;
            Transform.LocalPosition = Vector3.Zero;
        }
        CallLater(nameof(ReleaseBubble), RISES_AFTER);
        CallLater(nameof(CloseChest), CLOSES_AFTER);
    }

    private void SafeRelease(Room? room)
    {
        roomManager?.OnRoomBeforeSave -= SafeRelease;
        socket.OrNone()?.TryToRemoveAll(drop: true);
        if (bubble != null && Transform.IsChildOf(bubble)) DropOutOfBubble();
        this.PlayHere(bubbleBurst);

        if (clickable.OrNone()?.GetComponentBelow<ParticleSystemEntity>() is { } spray)
        {
            spray.Transform.LocalPosition = Vector3.Zero;
            spray.Transform.SetParent(bubble.OrNone()?.Parent);
            spray.Play();
        }
        Transform.LocalScale = Vector3.One;
        releasing = false;
        DestroyNow(GameObject.Of(bubble));
    }

    // A chest that never opened has not put the gift into its socket, and the gift would burst with the bubble.
    private void DropOutOfBubble()
    {
        Transform.SetParent(null);
        GetComponent<Draggable>()?.BeginFall();
    }
}
