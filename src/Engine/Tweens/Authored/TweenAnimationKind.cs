namespace Engine;

/// <summary>What a <see cref="TweenAnimation"/> changes, and the field that says to what. The numbers are saved.</summary>
public enum TweenAnimationKind
{
    None = 0,

    // To EndVector3; a move also to EndTransform, a uniform scale to EndNumber.
    Move = 1, LocalMove = 2, Rotate = 3, LocalRotate = 4, Scale = 5,

    // To EndColor, EndNumber (alpha, or a sound's volume) and EndText.
    Color = 6, Fade = 7, Text = 8,

    // By EndVector3.
    PunchPosition = 9, PunchRotation = 10, PunchScale = 11, ShakePosition = 12, ShakeRotation = 13, ShakeScale = 14,

    // To EndVector2 (a sprite's drawn size or a rectangle's size delta) and EndRect.
    Size = 15, CameraViewport = 16,
}

/// <summary>Which component is changed where an object has several that fit. The numbers are saved.</summary>
public enum TweenTargetKind
{
    Any = 0, Transform = 1, RectTransform = 2, SpriteRenderer = 3, Graphic = 4, AudioSource = 5, Camera = 6,
}

/// <summary>What stands in for the letters that a text tween has not yet written. The numbers are saved.</summary>
public enum ScrambleMode { None = 0, Letters = 1, Digits = 2, Custom = 3 }

/// <summary>The phase in which a tween is stepped: there is one. The number is saved.</summary>
public enum TweenUpdateKind { Normal = 0 }
