namespace Framework.Custom;

/// <summary>
/// A mouse in front of its hole. At a tap, it dances. When food is laid into the socket in front of the hole, the mouse goes inside, and it
/// comes out again once the food is gone.
/// </summary>
[Saved]
public class MouseHole : Prop
{
    // The usual names of the animator's states, for content that builds an animator.
    public const string WAITING_STATE = "Default";
    public const string DANCING_STATE = "Dance";
    public const string GOING_INSIDE_STATE = "GoBack";

    public Socket? mouseSocket; // takes the food
    public Animator? animator; // moves the mouse; by default, the one on this object
    public Clickable? clickable; // by default, the one on this object
    public AudioClip? jumpingAudioClip;

    // The names of the states in this animator.
    public string defaultAnimationName = WAITING_STATE;
    public string danceAnimationName = DANCING_STATE;
    public string goBackAnimationName = GOING_INSIDE_STATE;

    private AudioController? _jumpSound;

    protected override void Start()
    {
        _jumpSound = this.AllocateHere(jumpingAudioClip);
        animator = animator.OrNone() ?? GetComponent<Animator>();
        clickable = clickable.OrNone() ?? GetComponent<Clickable>();
        WhenTapped(clickable, () => animator?.Play(danceAnimationName));
        WhenReceived(mouseSocket, _ => GoInside());
        WhenRemoved(mouseSocket, _ => animator?.Play(defaultAnimationName));

        // The state of an animator isn't saved. So after a load, the mouse would stand outside while its food still lies there.
        if (mouseSocket is { Count: > 0 }) GoInside();
    }

    // Animation clips call the next methods by their names, so the names can't be corrected.

    /// <summary>Called at each jump of the dance.</summary>
    public void PlayJumpSound()
    {
        _jumpSound?.Play();
        UpdateSocketSortingOrder();
    }

    /// <summary>Called when the mouse begins to go inside.</summary>
    public void ExectuteMouseAnimator() => UpdateSocketSortingOrder();

    /// <summary>Can be called when the mouse comes out again.</summary>
    public void RevertMouseAnimator() => UpdateSocketSortingOrder();

    /// <summary>Mirrors the food in front of the hole.</summary>
    public void SetMouseXScaleToNegative() => SetFoodXScale(-1);

    /// <summary>Turns mirrored food back.</summary>
    public void SetMouseXScaleToPositive() => SetFoodXScale(1);

    /// <summary>Draws the food in front of everything that stands further back in the room.</summary>
    public void UpdateSocketSortingOrder()
    {
        if (mouseSocket == null) return;
        SortingGroup? group = mouseSocket.GetComponent<SortingGroup>();
        BoxCollider2D? box = mouseSocket.GetComponent<BoxCollider2D>();
        if (group is null || box is null) return;
        float upperEdge = box.Bounds.Max.Y; // what stands lower than this is drawn in front of the food
        group.SortingOrder = ComponentExtensions.GetOrderByY(upperEdge);
    }

    private void GoInside()
    {
        UpdateSocketSortingOrder();
        animator?.Play(goBackAnimationName);
    }

    /// <param name="x">-1 for mirrored food, or 1. The food also gets its usual height.</param>
    private void SetFoodXScale(float x)
    {
        Draggable? food = mouseSocket.OrNone()?.GetComponentBelow<Draggable>();
        food?.Transform.LocalScale = new Vector3(x, 1, 0);
    }
}
