namespace Framework.Custom;

/// <summary>
/// One movement of a <see cref="SimpleHelicopterControl">small helicopter</see>, such as its take-off: it goes from one position and size
/// to another.
/// </summary>
[Saved]
public class MoveAnimation
{
    // Whether the helicopter is before or behind the scenery.
    public int sortingOrder;
    public int sortingLayer;

    // Seen from the helicopter's parent.
    public Vector2 StartPosition;
    public Vector2 EndPosition;

    public float MovementTime; // seconds
    public Ease TransformEase = Ease.Linear; // of the position
    public float StartMoveDelay; // seconds for which the helicopter stays at the start; its size changes from the beginning
    public Vector2 StartScale = Vector2.One;
    public Vector2 EndScale = Vector2.One;
    public float ScaleTime; // seconds
    public Ease ScaleEase = Ease.Linear;
    public AnimationCurve? soundCurve; // the engine's volume, from 0 at the start of the movement to 1 at its end
}
