using Framework.Actions;

namespace Framework.Custom;

/// <summary>A crocodile that is tickled four times, and then dozes once.</summary>
[Saved]
public class CorvelleSecondCrocodile : Behaviour
{
    private const int IDLE_EVERY = 5;

    public int tappedTimes;
    public ActionGameObjectAnimator tap = null!;
    public ActionGameObjectAnimator idle = null!;
    public FrameworkEvent onAnimationChange = new();

    public void ChangeAnimation()
    {
        bool isIdle = tappedTimes >= IDLE_EVERY - 1;
        ActionGameObjectAnimator film = isIdle ? idle : tap;
        film.GameObject.IsActiveSelf = true;
        film.Execute();
        if (isIdle) onAnimationChange?.Invoke();
        tappedTimes = (tappedTimes + 1) % IDLE_EVERY;
    }
}
