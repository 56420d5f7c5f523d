namespace Framework.Custom;

/// <summary>
/// A window cleaner's platform, which hangs on ropes and stops at a few heights. Each tap on its lever moves the platform to the next
/// height: down to the lowest, and then up again.
/// </summary>
[Saved]
public class StreetWindowCleanerElevator : Prop
{
    private const float MOVE_SECONDS = 1;

    public Vector2 leverRotationLimit = new(-45, 45); // degrees. X: while the platform is highest, Y: while it is lowest
    public int floorCount = 3; // how many heights there are; at least 2
    public Vector2 verticalGlobalLimit; // the platform's y in the world. X: while it is lowest, Y: while it is highest
    public int currentStateIndex; // at which height the platform is: 0 for the highest, floorCount - 1 for the lowest
    public int direction = 1; // 1: down, -1: up
    public Clickable leverClickable = null!;
    public Transform leverToRotate = null!;
    public Transform verticalTarget = null!; // the platform
    public Transform ropeToScale = null!; // has its pivot at its upper end
    public AudioClip? movingTargetAudiClip;

    private float _ropePictureHeight; // units; 0 if the rope has no picture
    private AudioController? _sound;

    protected override void Start()
    {
        _sound = this.AllocateHere(movingTargetAudiClip);
        WhenTapped(leverClickable, MoveToNextHeight);
        if (ropeToScale.GetComponentBelow<SpriteRenderer>()?.Sprite is { } rope) _ropePictureHeight = rope.Bounds.Size.Y;
        else Debug.LogWarning($"{ropeToScale.GameObject} needs to have a SpriteRendere!", this);
        BeforeSave(FinishMove);
    }

    /// <summary>
    /// Sets <see cref="currentStateIndex"/> to the next height, without moving anything. The <see cref="direction"/> changes at both ends.
    /// </summary>
    public void CalculateCurrentStateIndex()
    {
        currentStateIndex += direction;
        if (currentStateIndex >= floorCount)
        {
            direction = -1;
            currentStateIndex = floorCount - 2;
        }
        else if (currentStateIndex < 0)
        {
            direction = 1;
            currentStateIndex = 1;
        }
    }

    /// <summary>Returns the lever's angle at the present height, in degrees.</summary>
    public float RotationByCurrentState() => AtPresentHeight(highest: leverRotationLimit.X, lowest: leverRotationLimit.Y);

    /// <summary>Returns the platform's y in the world at the present height.</summary>
    public float YPositionByCurrentState() => AtPresentHeight(highest: verticalGlobalLimit.Y, lowest: verticalGlobalLimit.X);

    /// <summary>Returns a value between those for the highest and the lowest height.</summary>
    private float AtPresentHeight(float highest, float lowest) => highest + (lowest - highest) / (floorCount - 1) * currentStateIndex;

    private void MoveToNextHeight()
    {
        FinishMove(); // a tap may come before the platform has arrived
        CalculateCurrentStateIndex();
        leverToRotate.TweenLocalRotation(new Vector3(0, 0, RotationByCurrentState()), MOVE_SECONDS).Eased(Ease.OutBack);

        float platformY = YPositionByCurrentState();
        _sound?.Play();
        verticalTarget.TweenY(platformY, MOVE_SECONDS).Eased(Ease.Linear).WhenComplete(() => _sound?.Stop());

        if (_ropePictureHeight == 0) return;
        float ropeLength = ropeToScale.Y - platformY;
        ropeToScale.TweenScaleY(ropeLength / _ropePictureHeight, MOVE_SECONDS).Eased(Ease.Linear);
    }

    // This also happens before a save. A platform that is saved on its way would hang there until the next tap.
    private void FinishMove()
    {
        leverToRotate.KillTweens(complete: true);
        verticalTarget.KillTweens(complete: true);
        ropeToScale.KillTweens(complete: true);
    }
}
