namespace Framework.Custom;

/// <summary>A bunny that shows one trick at each touch. After the last trick comes the first again.</summary>
[Saved]
public class CorvelleSecondBunnyHopp : Prop
{
    private const float ONE_FRAME = 0.001f; // seconds: shorter than a frame, so that a call comes in the next one

    /// <summary>The tricks, by the names of their states in the bunny's animator. Content says what the bunny does in each.</summary>
    private static readonly string[] _tricks =
        ["BunnyAnimation", "BunnyAnimation2", "BunnyAnimation3", "BunnyAnimation4", "BunnyAnimation5"];

    private Clickable _clickable = null!;
    private Animator _animator = null!;
    private int _nextTrick;

    protected override void Start()
    {
        _clickable = GetRequiredComponent<Clickable>();
        _animator = GetRequiredComponent<Animator>();
        WhenPressed(_clickable, ShowTrick);
        CallLater(nameof(UpdateSortingOrder), ONE_FRAME); // by then, the animator has put the bunny back to its home
    }

    /// <summary>
    /// Draws the bunny in front of whatever stands higher up than it does now, and behind whatever stands lower. This is called by its name
    /// when the bunny has landed.
    /// </summary>
    public void UpdateSortingOrder() => _clickable.sortingGroup?.SortingOrder = ComponentExtensions.GetOrderByY(Transform.Y);

    private void ShowTrick()
    {
        _animator.Play(_tricks[_nextTrick]);
        _nextTrick = (_nextTrick + 1) % _tricks.Length;
        CallLater(nameof(UpdateSortingOrder), _animator.StateLength + ONE_FRAME); // also if another touch ends the trick sooner
    }
}
