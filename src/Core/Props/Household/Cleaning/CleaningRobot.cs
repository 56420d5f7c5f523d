namespace Framework.Custom;

/// <summary>
/// A robot that drives once round the corners of a polygon and home again, and sucks in the rubbish in its way. If it is started while it
/// drives, it is back home at once.
/// </summary>
[Saved]
public class CleaningRobot : PathFollow
{
    public PolygonCollider2D polygonCollider = null!; // the route: its first corner is the robot's home
    public AudioClip? loopSound; // the motor
    public Vector2[] pathPoints = []; // the corners, in units from the polygon's pivot; read from the polygon at each visit
    public int currentPositionIndex; // the corner to which the robot drives; 0 while it is at home, and past the last one on its way home

    protected DraggableKiller? draggableKiller; // the robot's mouth
    protected AudioController? audioSourceLoop;

    /// <summary>Whether the robot drives along the last line of its round.</summary>
    private bool IsOnWayHome => currentPositionIndex >= pathPoints.Length;

    protected override void Start()
    {
        base.Start();
        draggableKiller = GetComponentBelow<DraggableKiller>(includeInactive: true);
        audioSourceLoop = target!.AllocateLoop(loopSound);
        draggableKiller?.StopKilling();
        BeforeSave(ResetPosition); // the robot's home is wherever a visit begins, so it must not be saved on its way
    }

    public override void ToggleMovement()
    {
        if (IsMoving) ResetPosition();
        else StartMovement();
    }

    /// <summary>Sets off to the next corner, or home after the last one. This is called for each line of the round.</summary>
    public override void StartMovement()
    {
        draggableKiller?.StartKilling();
        if (audioSourceLoop.OrNone() is { IsPlaying: false } motor) motor.Play();
        ChooseNextPoint();
        base.StartMovement();
    }

    /// <summary>Ends the round, and puts the robot back home.</summary>
    public void ResetPosition()
    {
        if (!IsMoving) return;
        ResetTimer(); // forgets how far the robot was on its line
        ComeToRest();
        target!.Position = initialPoint;
    }

    protected override void StartSetup()
    {
        base.StartSetup();
        pathPoints = polygonCollider.Points;
    }

    protected override void MovementEnded()
    {
        if (IsOnWayHome) ComeToRest();
        else StartMovement();
    }

    private void ComeToRest()
    {
        StopMovement();
        draggableKiller?.StopKilling();
        audioSourceLoop.OrNone()?.Stop();
        currentPositionIndex = 0;
    }

    /// <summary>Chooses the next line of the round. The last one leads home.</summary>
    private void ChooseNextPoint()
    {
        currentPositionIndex++;
        startPoint = target!.Position;
        endPoint = IsOnWayHome ? initialPoint : FindCorner(currentPositionIndex);
    }

    private Vector3 FindCorner(int index) => polygonCollider.Transform.ToWorld(pathPoints[index].WithZ(0));
}
