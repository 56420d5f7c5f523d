namespace Framework.Custom;

/// <summary>
/// A robot that drives once round the corners of a polygon and home again, and sucks in what it meets. Told to start while it
/// drives, it is back home at once.
/// </summary>
[Saved]
public class CleaningRobot : PathFollow
{
    public PolygonCollider2D polygonCollider = null!; // the route; it never drives to the first corner
    public AudioClip? loopSound;
    public Vector2[] pathPoints = [];
    public int currentPositionIndex;

    protected DraggableKiller? draggableKiller;
    protected AudioController? audioSourceLoop;

    protected override void Start()
    {
        draggableKiller = GetComponentBelow<DraggableKiller>(includeInactive: true);
        base.Start();
        audioSourceLoop = target!.AllocateLoop(loopSound);
        draggableKiller?.StopKilling();
        BeforeSave(ResetPosition); // or its home would be where it was saved
    }

    public override void ToggleMovement()
    {
        if (IsMoving) ResetPosition();
        else StartMovement();
    }

    public override void StartMovement()
    {
        draggableKiller?.StartKilling();
        if (audioSourceLoop.OrNone() is { IsPlaying: false } motor) motor.Play();
        ChooseNextPoint();
        base.StartMovement();
    }

    /// <summary>Breaks its tour off and puts it back home.</summary>
    public void ResetPosition()
    {
        if (!IsMoving) return;
        ResetTimer();
        ComeToRest();
        target!.Position = initialPoint;
    }

    protected override void StartSetup()
    {
        base.StartSetup();
        pathPoints = polygonCollider.Points;
        startPoint = target!.Position;
        endPoint = PointAt(currentPositionIndex);
    }

    protected override void MovementEnded()
    {
        if (isOn) StartMovement();
        else ComeToRest();
    }

    private void ComeToRest()
    {
        isOn = false;
        StopMovement();
        draggableKiller?.StopKilling();
        audioSourceLoop.OrNone()?.Stop();
        currentPositionIndex = 0;
    }

    private void ChooseNextPoint()
    {
        currentPositionIndex++;
        isOn = currentPositionIndex < pathPoints.Length;
        startPoint = target!.Position;
        endPoint = isOn ? PointAt(currentPositionIndex) : initialPoint;
    }

    private Vector3 PointAt(int index) => polygonCollider.Transform.ToWorld(pathPoints[index].WithZ(0));
}
