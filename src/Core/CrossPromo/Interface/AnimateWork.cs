namespace Framework.Core;

/// <summary>Plays an animation, such as turning dots, while a view is loading.</summary>
public class AnimateWork : WorkIndicator
{
    [Saved] private Animator _loadingAnimator = null!;
    [Saved] private string _isWorkingAnimatorKey = "IsLoading"; // the animator's flag that is set while the view is loading

    private int _flagHash;

    public Animator LoadingAnimator { set => _loadingAnimator = value; }

    protected override void Start()
    {
        _flagHash = Animator.HashOf(_isWorkingAnimatorKey); // before the base class starts, which already calls Show
        base.Start();
    }

    protected override void Show(bool isWorking) => _loadingAnimator.SetBool(_flagHash, isWorking);
}
