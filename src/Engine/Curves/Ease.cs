namespace Engine;

/// <summary>
/// How a motion gathers and loses speed. "In" begins slowly, "Out" ends slowly, and "InOut" does both. The formulas stand in
/// <see cref="Easing"/>.
/// </summary>
/// <remarks>The numbers are saved. Their tens stand for the family, and their last digit for In (0), Out (1) or InOut (2).</remarks>
public enum Ease
{
    /// <summary>The same as <see cref="OutQuad"/>.</summary>
    Default = 0,

    /// <summary>The same speed all the time.</summary>
    Linear = 1,

    /// <summary>Follows an <see cref="AnimationCurve"/>, which is given separately.</summary>
    Curve = 2,

    // From the gentlest to the most sudden change of speed.
    InSine = 10, OutSine, InOutSine,
    InQuad = 20, OutQuad, InOutQuad,
    InCubic = 30, OutCubic, InOutCubic,
    InQuart = 40, OutQuart, InOutQuart,
    InQuint = 50, OutQuint, InOutQuint,
    InExpo = 60, OutExpo, InOutExpo,

    InCirc = 70, OutCirc, InOutCirc, // follows a quarter of a circle
    InBack = 80, OutBack, InOutBack, // first goes a little backwards (In), or a little too far (Out)
    InElastic = 90, OutElastic, InOutElastic, // swings like a spring
    InBounce = 100, OutBounce, InOutBounce, // bounces like a ball
    InFlash = 110, OutFlash, InOutFlash, // runs to the end and back before it stays at the end
}
