namespace Framework.Extensions.Pets;

/// <summary>Walks a pet along what it stands on, to the end of that or of what can be seen; the next walk leads back.</summary>
public class PetLeftRightMovementBehaviour(PetBase pet, float speed) : PetBehaviour(pet), IPetMovementBehaviour
{
    public const float MOVE_TOLERANCE = 0.1f; // units

    private const float STRIDE = 0.15f; // it looks so far ahead, and stops before an edge rather than beyond it
    private const float MARGIN = 0.35f; // from the end of the view
    private const float PAW = 0.09f; // it may stand with the upper or lower rim of its feet on the ground

    private readonly Transform _transform = pet.Transform;
    private readonly Transform _collisionDetector = pet.CollisionDetector;
    private float _speed = speed;
    private Vector2 _previousFlipPosition = pet.Transform.PositionXY;
    private PlacementCollider? _currentPlacement; // an area, walked on inside it
    private Collider2D? _currentCollision; // or a line, walked on along it
    private Rect? _view;
    private bool _shouldMove;
    private bool _hasMoved;
    private bool _lastDirectionWasLeft;
    private Routine? _walk;

    public event Action? OnMoveStarted;
    public event Action? OnMoveStopped;

    /// <summary>The way that it looks, also after its picture has shrunk and grown.</summary>
    public bool GoingLeft => Picture.LocalScale.X < 0;

    public bool IsMoving { get; private set; }

    public float MoveSpeedValue { get => _speed; set => _speed = value; }

    private Transform Picture => _transform.GetChild(0);

    private Vector2 PointAhead => _collisionDetector.PositionXY + new Vector2(GoingLeft ? -STRIDE : STRIDE, 0);

    public void Move(PlacementCollider placement)
    {
        bool isArea = placement.EventCollider is { IsTrigger: true };
        _currentPlacement = isArea ? placement : null;
        _currentCollision = isArea ? null : LineUnderfoot(placement);
        Move();
    }

    public void Move(Contact2D collision)
    {
        _currentPlacement = null;
        _currentCollision = collision.Collider;
        Move();
    }

    public void Move()
    {
        if (_hasMoved)
        {
            if (_lastDirectionWasLeft) FlipRight();
            else FlipLeft();
        }
        _view = ManagerRunner.Find<RoomManager>()?.CurrentRoom?.FindView(_transform.PositionXY);
        IsMoving = true;
        managerRunner?.Restart(ref _walk, IE_Move());
        OnMoveStarted?.Invoke();
    }

    public void Stop()
    {
        IsMoving = _shouldMove = false;
        managerRunner?.StopRoutine(_walk);
        OnMoveStopped?.Invoke();
        pet.StopMovementAnimation();
    }

    public void FlipLeft() => Face(-1);

    public void FlipRight() => Face(1);

    /// <summary>Carried, it looks the way that it is carried.</summary>
    public void CheckPositionAndFlip()
    {
        float way = _transform.X - _previousFlipPosition.X;
        if (MathF.Abs(way) < MOVE_TOLERANCE) return; // carried straight up, it would flip at each tremble
        if (way < 0) FlipLeft();
        else FlipRight();
    }

    private IEnumerator IE_Move()
    {
        _shouldMove = true;
        _hasMoved = true;
        _lastDirectionWasLeft = GoingLeft;
        while (_shouldMove)
        {
            _shouldMove = IsInView() && HasGroundAhead();
            _transform.MoveAlongOwnAxes(new Vector3(GoingLeft ? -_speed : _speed, 0, 0));
            yield return null;
        }
        pet.StopMovement();
    }

    private void Face(int side)
    {
        Picture.LocalScale = new Vector3(side, 1, 1);
        _previousFlipPosition = _transform.PositionXY;
    }

    private bool IsInView()
    {
        if (_view is not { } view) return true;
        return GoingLeft ? _transform.X > view.Min.X + MARGIN : _transform.X < view.Max.X - MARGIN;
    }

    private bool HasGroundAhead()
    {
        Vector2 ahead = PointAhead;
        if (_currentPlacement != null) return IsOn(_currentPlacement, ahead);
        if (_currentCollision == null) return false;
        Bounds line = _currentCollision.Bounds;
        return GoingLeft ? ahead.X > line.Min.X : ahead.X < line.Max.X;
    }

    // An area may be made of several boxes, with furniture standing between them.
    private static bool IsOn(PlacementCollider area, Vector2 point)
    {
        using var pieces = new Scratch<Collider2D>();
        foreach (Collider2D piece in area.GetComponents(pieces.List))
        {
            if (piece.Contains(point) || piece.Contains(point + new Vector2(0, PAW)) || piece.Contains(point - new Vector2(0, PAW)))
                return true;
        }
        return false;
    }

    private Collider2D? LineUnderfoot(PlacementCollider surface)
    {
        using var lines = new Scratch<Collider2D>();
        float x = _collisionDetector.X;
        return surface.GetComponents(lines.List).Find(line => line.Bounds.Min.X <= x && x <= line.Bounds.Max.X)
            ?? surface.EventCollider;
    }
}
