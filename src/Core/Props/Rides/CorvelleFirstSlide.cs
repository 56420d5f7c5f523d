namespace Framework.Custom;

/// <summary>A slide. A person or toy that is put at its top waits there for a moment, slides down and gets off at the foot.</summary>
public class CorvelleFirstSlide : Prop
{
    private const float SECONDS_AT_TOP = 1;

    public Transform endPoint = null!; // the foot of the slide
    public float duration; // seconds from the top to the foot
    public Ease easetype;
    public AudioClip? slideSound;

    private Socket? _top;

    protected override void Start()
    {
        _top = GetComponentBelow<Socket>()!;
        WhenReceived(_top, BeginSlide);

        // Somebody may have been on their way down when the room was saved. They get off where they are.
        if (_top.GetComponentBelow<Draggable>() is { } halfWay) LetGo(halfWay);
    }

    private void BeginSlide(SocketHandlerBase item)
    {
        if (item is DraggableSocketHandler rider) StartRoutine(IE_SlideDown(rider.draggable));
    }

    private IEnumerator IE_SlideDown(Draggable rider)
    {
        rider.draggableRigidbody2D.IsSimulated = false;
        yield return Wait.Seconds(SECONDS_AT_TOP);
        if (!IsOnSlide(rider)) yield break;

        SoundManager.GetSoundManager()?.Play(slideSound);
        Tween sliding = rider.Transform.TweenPosition(endPoint.Position, duration).Eased(easetype);
        yield return Wait.Seconds(duration);
        sliding.Kill(complete: true);
        if (!IsOnSlide(rider)) yield break;

        LetGo(rider);
        rider.SetParent(endPoint);
    }

    /// <summary>Returns whether the rider is still there. A finger may have taken them off at any time.</summary>
    private bool IsOnSlide(Draggable rider) => rider != null && _top!.IsHoldingMe(rider.GameObject);

    private void LetGo(Draggable rider)
    {
        rider.draggableRigidbody2D.IsSimulated = true;
        _top!.TryToRemove(rider, drop: true);
    }
}
