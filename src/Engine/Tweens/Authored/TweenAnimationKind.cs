namespace Engine;

/// <summary>
/// What a <see cref="TweenAnimation"/> changes. The comments name the field of that class which holds the end value. The numbers are saved.
/// </summary>
public enum TweenAnimationKind
{
    None = 0,

    Move = 1, // EndVector3; or EndTransform, if UsesEndTransform is on
    LocalMove = 2, // EndVector3
    Rotate = 3, // EndVector3, in degrees
    LocalRotate = 4, // EndVector3, in degrees
    Scale = 5, // EndVector3; or EndNumber for all axes, if FirstFlag is on

    Color = 6, // EndColor
    Fade = 7, // EndNumber: the alpha of a picture, or the volume of a sound
    Text = 8, // EndText

    // These wobble and end where they began. EndVector3 is the widest swing.
    PunchPosition = 9,
    PunchRotation = 10,
    PunchScale = 11,
    ShakePosition = 12,
    ShakeRotation = 13,
    ShakeScale = 14,

    Size = 15, // EndVector2: the drawn size of a sprite, or the size delta of a RectTransform
    CameraViewport = 16, // EndRect
}

/// <summary>Which component is changed if an object has several that would do. The numbers are saved.</summary>
public enum TweenTargetKind
{
    Any = 0, Transform = 1, RectTransform = 2, SpriteRenderer = 3, Graphic = 4, AudioSource = 5, Camera = 6,
}

/// <summary>
/// Which random letters flicker where a text is not yet typed. Custom ones stand in <see cref="TweenAnimation.OptionalText"/>. The numbers
/// are saved.
/// </summary>
public enum ScrambleMode { None = 0, Letters = 1, Digits = 2, Custom = 3 }

/// <summary>Kept for the save format: all tweens run in the same phase of a frame.</summary>
public enum TweenUpdateKind { Normal = 0 }
