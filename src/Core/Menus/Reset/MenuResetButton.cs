namespace Framework.UI;

/// <summary>
/// The arrow on the button that resets the world (<see cref="MenuReset"/>). It turns round once while the button is held, and springs back
/// when the finger leaves. Other arrows, such as <see cref="MenuResetButtonCorvelle"/>, add something to that.
/// </summary>
public class MenuResetButton : Behaviour
{
    protected const float SECONDS_TO_SPRING_BACK = 0.1f;

    public float duration; // seconds for the whole turn, which MenuReset sets

    private Transform? _arrow;

    // Looked up at the first use, because MenuReset calls EndPress before this component's own WhenCreated.
    private Transform Arrow => _arrow ??= Transform.GetChild(0);

    /// <summary>Lets the arrow begin to turn.</summary>
    public virtual void BeginPress()
    {
        KillTweens();
        Arrow.TweenLocalRotation(-360, duration, mode: RotateMode.AddedAboutLocalAxes).Eased(Ease.InCirc);
    }

    /// <summary>Lets the arrow spring back.</summary>
    /// <param name="progress">How much of the ring was full, from 0 to 1. No arrow uses this.</param>
    public virtual void EndPress(float progress)
    {
        KillTweens();
        Arrow.TweenLocalRotation(0, SECONDS_TO_SPRING_BACK).Eased(Ease.OutBounce);
    }

    /// <summary>Stops the arrow where it is.</summary>
    public virtual void KillTweens() => Arrow.KillTweens();
}
