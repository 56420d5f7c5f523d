namespace Framework.UI;

/// <summary>The reset panel's arrow, its first child: it turns once round while the panel is held.</summary>
public class MenuResetButton : Behaviour
{
    protected const float SPRINGS_BACK_IN = 0.1f; // seconds

    public float duration;

    private Transform? arrow;

    // The panel is created first, and lets go of the button at once.
    private Transform Arrow => arrow ??= Transform.GetChild(0);

    public virtual void BeginPress()
    {
        KillTweens();
        Arrow.TweenLocalRotation(-360, duration, mode: RotateMode.AddedAboutLocalAxes).Eased(Ease.InCirc);
    }

    public virtual void EndPress(float progress)
    {
        KillTweens();
        Arrow.TweenLocalRotation(0, SPRINGS_BACK_IN).Eased(Ease.OutBounce);
    }

    public virtual void KillTweens() => Arrow.KillTweens();
}
