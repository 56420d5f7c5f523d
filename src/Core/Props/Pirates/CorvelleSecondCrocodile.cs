using Framework.Actions;

namespace Framework.Custom;

/// <summary>A ticklish crocodile: at four touches it giggles, and at the fifth it dozes instead.</summary>
[Saved]
public class CorvelleSecondCrocodile : Behaviour
{
    private const int TOUCHES_PER_ROUND = 5; // the last of them makes it doze

    public int tappedTimes; // how often the crocodile was touched in this round
    public ActionGameObjectAnimator tap = null!; // shows the crocodile giggling
    public ActionGameObjectAnimator idle = null!; // shows the crocodile dozing
    public FrameworkEvent onAnimationChange = new(); // the crocodile begins to doze

    /// <summary>Answers a touch. Content makes each animation hide the other one when it begins.</summary>
    public void ChangeAnimation()
    {
        bool dozes = tappedTimes >= TOUCHES_PER_ROUND - 1;
        ActionGameObjectAnimator shown = dozes ? idle : tap;
        shown.GameObject.IsActiveSelf = true;
        shown.Execute();
        if (dozes) onAnimationChange?.Invoke();
        tappedTimes = (tappedTimes + 1) % TOUCHES_PER_ROUND;
    }
}
