namespace Engine;

/// <summary>How a motion gathers and loses speed. The numbers are saved: tens name the family, ones the direction.</summary>
public enum Ease
{
    /// <summary>The same as <see cref="OutQuad"/>.</summary>
    Default = 0,
    Linear = 1,

    /// <summary>Follows an <see cref="AnimationCurve"/> given beside it.</summary>
    Curve = 2,

    InSine = 10, OutSine, InOutSine,
    InQuad = 20, OutQuad, InOutQuad,
    InCubic = 30, OutCubic, InOutCubic,
    InQuart = 40, OutQuart, InOutQuart,
    InQuint = 50, OutQuint, InOutQuint,
    InExpo = 60, OutExpo, InOutExpo,
    InCirc = 70, OutCirc, InOutCirc,
    InBack = 80, OutBack, InOutBack,
    InElastic = 90, OutElastic, InOutElastic,
    InBounce = 100, OutBounce, InOutBounce,
    InFlash = 110, OutFlash, InOutFlash,
}
