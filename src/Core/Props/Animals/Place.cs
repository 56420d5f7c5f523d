namespace Framework.Custom;

/// <summary>One of the places between which a <see cref="MovePlacesMechanic"/> moves an animal, such as a branch.</summary>
[Saved]
public class Place
{
    public Transform position = null!;
    public Vector2 offset; // of the animal from the position, in units
    public float stayDuration = 1; // seconds until the animal moves on, if it does so by itself
    public float moveToThisPointDuration = 2; // seconds that the way to this place takes

    // How much of the way to this place lies behind the animal, from 0 to 1, over the time of the way: to the side, and up or down.
    public AnimationCurve? moveCurveX;
    public AnimationCurve? moveCurveY;

    public bool setParent; // the animal becomes a child of the position
    public bool isStay = true; // the animal stays until something moves it, unless MovePlacesMechanic.autoMove is set
    public Usability usability; // how often the animal may come here
    public FrameworkEvent? onArrivedAtPoint;
    public FrameworkEvent? onLeftPoint;

    /// <summary>Returns where in the world the animal is when it is here: the position, moved by the offset.</summary>
    public Vector2 PositionOffset() => position.PositionXY + offset;
}

/// <summary>How often an animal may go to a place.</summary>
public enum Usability { Always = 0, Once = 1, Never = 2 }
