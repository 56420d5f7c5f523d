namespace Framework.Custom;

/// <summary>A slide: whoever is put at its top waits a moment, and slides down.</summary>
public class CorvelleFirstSlide : Prop
{
    private const float WAITS_FOR = 1; // seconds

    public Transform endPoint = null!;
    public float duration;
    public Ease easetype;
    public AudioClip? slideSound;

    private Socket? socket;

    protected override void Start()
    {
        socket = GetComponentBelow<Socket>()!;
        WhenReceived(socket, Socket_receivedHandlerBase);
        if (socket.GetComponentBelow<Draggable>() is { } leftHalfWay) LetGo(leftHalfWay);
    }

    private void Socket_receivedHandlerBase(SocketHandlerBase child)
    {
        if (child is DraggableSocketHandler rider) StartRoutine(SlideCharacter(rider.draggable));
    }

    private IEnumerator SlideCharacter(Draggable draggable)
    {
        draggable.draggableRigidbody2D.IsSimulated = false;
        yield return Wait.Seconds(WAITS_FOR);
        if (!StillHolds(draggable)) yield break;

        SoundManager.GetSoundManager()?.Play(slideSound);
        Tween sliding = draggable.Transform.TweenPosition(endPoint.Position, duration).Eased(easetype);
        yield return Wait.Seconds(duration);
        sliding.Kill(complete: true);
        if (!StillHolds(draggable)) yield break;

        LetGo(draggable);
        draggable.SetParent(endPoint);
    }

    // A finger that caught it on its way in may have pulled it off.
    private bool StillHolds(Draggable draggable) => draggable != null && socket!.IsHoldingMe(draggable.GameObject);

    private void LetGo(Draggable draggable)
    {
        draggable.draggableRigidbody2D.IsSimulated = true;
        socket!.TryToRemove(draggable, drop: true);
    }
}
