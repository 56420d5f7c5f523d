namespace Framework.Custom;

/// <summary>One of the places between which a <see cref="MovePlacesMechanic"/> moves an animal.</summary>
[Saved]
public class Place
{
    public Transform position = null!;
    public Vector2 offset; // of the animal from the position, in units
    public float stayDuration = 1; // seconds until the animal moves on by itself
    public float moveToThisPointDuration = 2; // seconds
    public AnimationCurve? moveCurveX; // how fast the animal moves sideways on its way here
    public AnimationCurve? moveCurveY; // how it rises and sinks
    public bool setParent; // the animal becomes a child of the position
    public bool isStay = true; // the animal stays until something moves it, and doesn't move on by itself
    public Usability usability;
    public FrameworkEvent? onArrivedAtPoint;
    public FrameworkEvent? onLeftPoint;

    public Vector2 PositionOffset() => position.PositionXY + offset;
}

/// <summary>How often an animal may go to a place.</summary>
public enum Usability { Always = 0, Once = 1, Never = 2 }
