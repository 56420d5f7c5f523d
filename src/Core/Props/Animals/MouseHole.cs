namespace Framework.Custom;

/// <summary>A mouse at its hole: it dances at a tap, and goes back in with what is laid before the hole.</summary>
[Saved]
public class MouseHole : Prop
{
    public Socket? mouseSocket;
    public Animator? animator; // by default the one beside it, as is the next
    public Clickable? clickable;
    public AudioClip? jumpingAudioClip;
    public string defaultAnimationName = "Default";
    public string danceAnimationName = "Dance";
    public string goBackAnimationName = "GoBack";

    private AudioController? _jump;

    protected override void Start()
    {
        _jump = this.AllocateHere(jumpingAudioClip);
        animator = animator.OrNone() ?? GetComponent<Animator>();
        clickable = clickable.OrNone() ?? GetComponent<Clickable>();
        WhenTapped(clickable, () => animator?.Play(danceAnimationName));
        WhenReceived(mouseSocket, _ => GoBack());
        WhenRemoved(mouseSocket, _ => animator?.Play(defaultAnimationName));
        if (mouseSocket is { Count: > 0 }) GoBack(); // an animator is not saved in the middle of a state
    }

    // The animation's clips call these.

    public void PlayJumpSound()
    {
        _jump?.Play();
        UpdateSocketSortingOrder();
    }

    public void ExectuteMouseAnimator() => UpdateSocketSortingOrder();

    public void RevertMouseAnimator() => UpdateSocketSortingOrder();

    public void SetMouseXScaleToNegative() => SetMouseXScale(-1);

    public void SetMouseXScaleToPositive() => SetMouseXScale(1);

    public void UpdateSocketSortingOrder()
    {
        if (mouseSocket.OrNone() is not { } socket) return;
        if (socket.GetComponent<SortingGroup>() is { } group && socket.GetComponent<BoxCollider2D>() is { } box)
            group.SortingOrder = ComponentExtensions.GetOrderByY(box.Bounds.Max.Y);
    }

    private void GoBack()
    {
        UpdateSocketSortingOrder();
        animator?.Play(goBackAnimationName);
    }

    private void SetMouseXScale(float x) =>
        mouseSocket.OrNone()?.GetComponentBelow<Draggable>()?.Transform.LocalScale = new Vector3(x, 1, 0);
}
