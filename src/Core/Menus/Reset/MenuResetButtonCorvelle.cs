namespace Framework.UI;

/// <summary>The arrow button of the sea: it fills with water while it is held.</summary>
public class MenuResetButtonCorvelle : MenuResetButton
{
    public const float LOW_WATER_Y = -57;

    public Transform water = null!;

    public override void BeginPress()
    {
        base.BeginPress();
        water.TweenLocalPosition(Vector3.Zero, duration).Eased(Ease.OutCirc);
    }

    public override void EndPress(float progress)
    {
        base.EndPress(progress);
        water.TweenLocalPosition(Vector3.UnitY * LOW_WATER_Y, SPRINGS_BACK_IN).Eased(Ease.OutBounce);
    }

    public override void KillTweens()
    {
        base.KillTweens();
        water.KillTweens();
    }
}
