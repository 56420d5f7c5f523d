using Framework.Actions;

namespace Framework.Custom;

/// <summary>A ticklish crocodile: at four touches it giggles, and at the fifth it dozes instead.</summary>
[Saved]
public class CorvelleSecondCrocodile : Behaviour
{
    private const int TOUCHES_PER_ROUND = 5; // the last of them makes it doze

    public int tappedTimes; // in this round
    public ActionGameObjectAnimator tap = null!; // shows it giggling
    public ActionGameObjectAnimator idle = null!; // shows it dozing
    public FrameworkEvent onAnimationChange = new(); // it begins to doze

    /// <summary>Answers a touch.</summary>
    public void ChangeAnimation()
    {
        bool dozes = tappedTimes >= TOUCHES_PER_ROUND - 1;
        ActionGameObjectAnimator scene = dozes ? idle : tap;
        scene.GameObject.IsActiveSelf = true;
        scene.Execute();
        if (dozes) onAnimationChange?.Invoke();
        tappedTimes = (tappedTimes + 1) % TOUCHES_PER_ROUND;
    }
}
