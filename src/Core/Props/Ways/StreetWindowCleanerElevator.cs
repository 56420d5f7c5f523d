namespace Framework.Custom;

/// <summary>
/// A window cleaner's platform, which hangs on ropes. Each tap on its lever moves the platform to the next of a few heights: down to the
/// lowest, and then up again.
/// </summary>
[Saved]
public class StreetWindowCleanerElevator : Prop
{
    private const float MOVE_SECONDS = 1;

    public Vector2 leverRotationLimit = new(-45, 45); // the lever's angle while the platform is highest, and lowest, in degrees
    public int floorCount = 3; // how many heights there are; at least 2
    public Vector2 verticalGlobalLimit; // the lowest and the highest y of the platform, in the world
    public int currentStateIndex; // the height at which the platform is; 0 is the highest
    public int direction = 1; // 1: down, -1: up
    public Clickable leverClickable = null!;
    public Transform leverToRotate = null!;
    public Transform verticalTarget = null!; // the platform
    public Transform ropeToScale = null!; // has its pivot at its upper end
    public AudioClip? movingTargetAudiClip;

    private float _ropePictureHeight; // units
    private AudioController? _sound;

    protected override void Start()
    {
        _sound = this.AllocateHere(movingTargetAudiClip);
        WhenTapped(leverClickable, MoveToNextHeight);
        if (ropeToScale.GetComponentBelow<SpriteRenderer>()?.Sprite is { } rope) _ropePictureHeight = rope.Bounds.Size.Y;
        else Debug.LogWarning($"{ropeToScale.GameObject} needs to have a SpriteRendere!", this);
        BeforeSave(FinishMove);
    }

    /// <summary>Chooses the next height, without moving anything. The direction changes at both ends.</summary>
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
    public float RotationByCurrentState() =>
        leverRotationLimit.X + (leverRotationLimit.Y - leverRotationLimit.X) / (floorCount - 1) * currentStateIndex;

    /// <summary>Returns the platform's y in the world at the present height.</summary>
    public float YPositionByCurrentState() =>
        verticalGlobalLimit.Y - (verticalGlobalLimit.Y - verticalGlobalLimit.X) / (floorCount - 1) * currentStateIndex;

    private void MoveToNextHeight()
    {
        FinishMove();
        CalculateCurrentStateIndex();
        leverToRotate.TweenLocalRotation(new Vector3(0, 0, RotationByCurrentState()), MOVE_SECONDS).Eased(Ease.OutBack);

        float y = YPositionByCurrentState();
        _sound?.Play();
        verticalTarget.TweenY(y, MOVE_SECONDS).Eased(Ease.Linear).WhenComplete(() => _sound?.Stop());
        if (_ropePictureHeight > 0)
            ropeToScale.TweenScaleY((ropeToScale.Y - y) / _ropePictureHeight, MOVE_SECONDS).Eased(Ease.Linear);
    }

    // A platform that is saved on its way would hang there until the next tap.
    private void FinishMove()
    {
        leverToRotate.KillTweens(complete: true);
        verticalTarget.KillTweens(complete: true);
        ropeToScale.KillTweens(complete: true);
    }
}
