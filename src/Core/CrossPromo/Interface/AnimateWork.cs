namespace Framework.Core;

/// <summary>Has an animation play while a view is waiting.</summary>
public class AnimateWork : WorkIndicator
{
    [Saved] private Animator _loadingAnimator = null!;
    [Saved] private string _isWorkingAnimatorKey = "IsLoading";

    private int _workHash;

    public Animator LoadingAnimator { set => _loadingAnimator = value; }

    protected override void Start()
    {
        _workHash = Animator.HashOf(_isWorkingAnimatorKey);
        base.Start();
    }

    protected override void Show(bool isWorking) => _loadingAnimator.SetBool(_workHash, isWorking);
}
