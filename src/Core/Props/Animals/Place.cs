namespace Framework.Custom;

/// <summary>One of the spots that a <see cref="MovePlacesMechanic"/> sends its target to.</summary>
[Saved]
public class Place
{
    public Transform position = null!;
    public Vector2 offset;
    public float stayDuration = 1;
    public float moveToThisPointDuration = 2;
    public AnimationCurve? moveCurveX;
    public AnimationCurve? moveCurveY;
    public bool setParent; // the target becomes the anchor's child
    public bool isStay = true; // off: it moves on by itself
    public Usability usability;
    public FrameworkEvent? onArrivedAtPoint;
    public FrameworkEvent? onLeftPoint;

    public Vector2 PositionOffset() => position.PositionXY + offset;
}

/// <summary>How often a place may be gone to.</summary>
public enum Usability { Always = 0, Once = 1, Never = 2 }
