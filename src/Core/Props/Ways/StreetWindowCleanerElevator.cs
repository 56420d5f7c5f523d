namespace Framework.Custom;

/// <summary>A window cleaner's platform on ropes: each tap on its lever takes it to the next height, down and up again.</summary>
[Saved]
public class StreetWindowCleanerElevator : Prop
{
    private const float MOVES_FOR = 1; // seconds

    public Vector2 leverRotationLimit = new(-45, 45); // degrees, at the highest place and at the lowest
    public int floorCount = 3; // at least 2
    public Vector2 verticalGlobalLimit; // the lowest height and the highest, in the world
    public int currentStateIndex; // 0 is the highest
    public int direction = 1;
    public Clickable leverClickable = null!;
    public Transform leverToRotate = null!;
    public Transform verticalTarget = null!;
    public Transform ropeToScale = null!; // hangs from its pivot
    public AudioClip? movingTargetAudiClip;

    private float ropeSpriteHeight;
    private AudioController? _sound;

    protected override void Start()
    {
        _sound = this.AllocateHere(movingTargetAudiClip);
        WhenTapped(leverClickable, GoOn);
        if (ropeToScale.GetComponentBelow<SpriteRenderer>()?.Sprite is { } rope) ropeSpriteHeight = rope.Bounds.Size.Y;
        else Debug.LogWarning($"{ropeToScale.GameObject} needs to have a SpriteRendere!", this);
        BeforeSave(ComeToRest);
    }

    /// <summary>Steps to the next place, and turns round at either end. Nothing moves.</summary>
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

    public float RotationByCurrentState() =>
        leverRotationLimit.X + (leverRotationLimit.Y - leverRotationLimit.X) / (floorCount - 1) * currentStateIndex;

    public float YPositionByCurrentState() =>
        verticalGlobalLimit.Y - (verticalGlobalLimit.Y - verticalGlobalLimit.X) / (floorCount - 1) * currentStateIndex;

    private void GoOn()
    {
        ComeToRest();
        CalculateCurrentStateIndex();
        leverToRotate.TweenLocalRotation(new Vector3(0, 0, RotationByCurrentState()), MOVES_FOR).Eased(Ease.OutBack);

        float height = YPositionByCurrentState();
        _sound?.Play();
        verticalTarget.TweenY(height, MOVES_FOR).Eased(Ease.Linear).WhenComplete(() => _sound?.Stop());
        if (ropeSpriteHeight > 0)
            ropeToScale.TweenScaleY((ropeToScale.Y - height) / ropeSpriteHeight, MOVES_FOR).Eased(Ease.Linear);
    }

    // Saved half way, it would hang there until the next tap.
    private void ComeToRest()
    {
        foreach (Transform moving in new Transform[] { leverToRotate, verticalTarget, ropeToScale }) moving.KillTweens(complete: true);
    }
}
