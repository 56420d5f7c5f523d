namespace Framework.Custom;

/// <summary>One way that a helicopter takes, from one place and size to another, and how loud its engine is meanwhile.</summary>
[Saved]
public class MoveAnimation
{
    public int sortingOrder;
    public int sortingLayer;
    // Seen from the helicopter's parent.
    public Vector2 StartPosition;
    public Vector2 EndPosition;
    public float MovementTime; // seconds, like all times
    public Ease TransformEase = Ease.Linear;
    public float StartMoveDelay;
    public Vector2 StartScale = Vector2.One;
    public Vector2 EndScale = Vector2.One;
    public float ScaleTime;
    public Ease ScaleEase = Ease.Linear;
    public AnimationCurve? soundCurve; // the volume, over the time from 0 to 1
}
