namespace Framework.UI;

/// <summary>
/// The arrow on the button that makes the world new (<see cref="MenuReset"/>). It turns round once while the button is held, and springs
/// back when the finger leaves.
/// </summary>
public class MenuResetButton : Behaviour
{
    protected const float SECONDS_TO_SPRING_BACK = 0.1f;

    public float duration; // seconds for the whole turn

    private Transform? _arrow;

    // Looked up at the first use, because MenuReset calls EndPress before this object is created.
    private Transform Arrow => _arrow ??= Transform.GetChild(0);

    public virtual void BeginPress()
    {
        KillTweens();
        Arrow.TweenLocalRotation(-360, duration, mode: RotateMode.AddedAboutLocalAxes).Eased(Ease.InCirc);
    }

    /// <param name="progress">How much of the ring was full, from 0 to 1. Not used.</param>
    public virtual void EndPress(float progress)
    {
        KillTweens();
        Arrow.TweenLocalRotation(0, SECONDS_TO_SPRING_BACK).Eased(Ease.OutBounce);
    }

    public virtual void KillTweens() => Arrow.KillTweens();
}
