namespace Framework.Extensions.Pets;

/// <summary>
/// Walks a pet to the left or right. It stops where the ground ends, or where the child would lose sight of it. The next walk leads back.
/// </summary>
public class PetLeftRightMovementBehaviour(PetBase pet, float speed) : PetBehaviour(pet), IPetMovementBehaviour
{
    public const float MOVE_TOLERANCE = 0.1f; // units: a shorter way doesn't turn the pet that is carried

    private const float LOOKING_AHEAD = 0.15f; // units: how far before an edge the pet stops
    private const float VIEW_MARGIN = 0.35f; // units: how far before the end of the view the pet stops
    private const float FOOT_RADIUS = 0.09f; // units: half the height of the pet's feet

    private readonly Transform _transform = pet.Transform;
    private readonly Transform _feet = pet.CollisionDetector;
    private Vector2 _lastTurningPoint = pet.Transform.PositionXY; // where the pet was turned last

    // What the pet walks on. Only one of the two is set.
    private PlacementCollider? _area; // such as a floor: the pet walks inside it
    private Collider2D? _line; // such as a shelf: the pet walks along it

    private Rect? _view; // the part of the room that the child sees
    private bool? _wasLastWalkLeft; // null before the first walk
    private Routine? _walk;

    public event Action? OnMoveStarted;
    public event Action? OnMoveStopped;

    public bool GoingLeft => Picture.LocalScale.X < 0;

    public bool IsMoving { get; private set; }

    /// <summary>Units a frame, of which there are 30 a second.</summary>
    public float MoveSpeedValue { get; set; } = speed;

    // The part that is mirrored when the pet turns.
    private Transform Picture => _transform.GetChild(0);

    /// <summary>Walks the pet on a surface.</summary>
    public void Move(PlacementCollider placement)
    {
        bool isArea = placement.EventCollider is { IsTrigger: true }; // the edges of shelves aren't triggers
        _area = isArea ? placement : null;
        _line = isArea ? null : FindLineUnderFeet(placement);
        Move();
    }

    /// <summary>Walks the pet along what it fell on.</summary>
    public void Move(Contact2D collision)
    {
        _area = null;
        _line = collision.Collider;
        Move();
    }

    /// <summary>Walks the pet on the same ground as before. It goes the other way than the last time.</summary>
    public void Move()
    {
        if (_wasLastWalkLeft == true) FlipRight();
        else if (_wasLastWalkLeft == false) FlipLeft();
        _view = ManagerRunner.Find<RoomManager>()?.CurrentRoom?.FindView(_transform.PositionXY);
        IsMoving = true;
        managerRunner?.Restart(ref _walk, IE_Move());
        OnMoveStarted?.Invoke();
    }

    public void Stop()
    {
        IsMoving = false;
        managerRunner?.StopRoutine(_walk);
        OnMoveStopped?.Invoke();
        pet.StopMovementAnimation();
    }

    public void FlipLeft() => Turn(-1);

    public void FlipRight() => Turn(1);

    /// <summary>Turns a pet that is carried to where it is carried.</summary>
    public void CheckPositionAndFlip()
    {
        float way = _transform.X - _lastTurningPoint.X;
        if (MathF.Abs(way) < MOVE_TOLERANCE) return; // a finger that goes straight up trembles a little to the left and right
        if (way < 0) FlipLeft();
        else FlipRight();
    }

    private IEnumerator IE_Move()
    {
        _wasLastWalkLeft = GoingLeft;
        while (IsInView() && HasGroundAhead())
        {
            Step();
            yield return null;
        }
        Step(); // LOOKING_AHEAD and VIEW_MARGIN leave room for this last one
        yield return null;
        pet.StopMovement(); // calls Stop, which also ends this routine
    }

    private void Step()
    {
        float way = GoingLeft ? -MoveSpeedValue : MoveSpeedValue;
        _transform.MoveAlongOwnAxes(new Vector3(way, 0, 0));
    }

    /// <param name="xScale">1 for right, and -1 for left.</param>
    private void Turn(int xScale)
    {
        Picture.LocalScale = new Vector3(xScale, 1, 1);
        _lastTurningPoint = _transform.PositionXY;
    }

    private bool IsInView()
    {
        if (_view is not { } view) return true;
        return GoingLeft ? _transform.X > view.Min.X + VIEW_MARGIN : _transform.X < view.Max.X - VIEW_MARGIN;
    }

    private bool HasGroundAhead()
    {
        float ahead = GoingLeft ? -LOOKING_AHEAD : LOOKING_AHEAD;
        Vector2 next = _feet.PositionXY + new Vector2(ahead, 0);
        if (_area != null) return IsOn(_area, next);
        if (_line == null) return false;
        return GoingLeft ? next.X > _line.Bounds.Min.X : next.X < _line.Bounds.Max.X;
    }

    /// <summary>
    /// Returns whether a pet has its feet on an area, be it with their middle, their upper or their lower edge. The area may consist of
    /// several boxes, with furniture between them.
    /// </summary>
    private static bool IsOn(PlacementCollider area, Vector2 feet)
    {
        var radius = new Vector2(0, FOOT_RADIUS);
        using var boxes = new PooledList<Collider2D>();
        foreach (Collider2D box in area.GetComponents(boxes.List))
        {
            if (box.Contains(feet) || box.Contains(feet + radius) || box.Contains(feet - radius)) return true;
        }
        return false;
    }

    private Collider2D? FindLineUnderFeet(PlacementCollider surface)
    {
        using var lines = new PooledList<Collider2D>();
        float x = _feet.X;
        return surface.GetComponents(lines.List).Find(line => line.Bounds.Min.X <= x && x <= line.Bounds.Max.X)
            ?? surface.EventCollider;
    }
}
