namespace Framework.UI;

/// <summary>A reset arrow for a world under the sea: water rises behind it while the button is held.</summary>
public class MenuResetButtonCorvelle : MenuResetButton
{
    /// <summary>The height at which the water is out of sight, in pixels from its place when it is full.</summary>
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
        water.TweenLocalPosition(Vector3.UnitY * LOW_WATER_Y, SECONDS_TO_SPRING_BACK).Eased(Ease.OutBounce);
    }

    public override void KillTweens()
    {
        base.KillTweens();
        water.KillTweens();
    }
}
