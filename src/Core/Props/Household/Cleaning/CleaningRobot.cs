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
    public int currentPositionIndex; // the corner to which the robot drives; 0 while it is at home

    protected DraggableKiller? draggableKiller; // the robot's mouth
    protected AudioController? audioSourceLoop;

    protected override void Start()
    {
        draggableKiller = GetComponentBelow<DraggableKiller>(includeInactive: true);
        base.Start();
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
        startPoint = target!.Position;
        endPoint = FindCorner(currentPositionIndex);
    }

    protected override void MovementEnded()
    {
        bool isHome = !isOn; // see ChooseNextPoint
        if (isHome) ComeToRest();
        else StartMovement();
    }

    private void ComeToRest()
    {
        isOn = false;
        StopMovement();
        draggableKiller?.StopKilling();
        audioSourceLoop.OrNone()?.Stop();
        currentPositionIndex = 0;
    }

    /// <summary>
    /// Chooses the next line of the round. <see cref="PathFollow.isOn"/> is true for all lines but the last, which leads home.
    /// </summary>
    private void ChooseNextPoint()
    {
        currentPositionIndex++;
        bool isCornerLeft = currentPositionIndex < pathPoints.Length;
        isOn = isCornerLeft;
        startPoint = target!.Position;
        endPoint = isCornerLeft ? FindCorner(currentPositionIndex) : initialPoint;
    }

    private Vector3 FindCorner(int index) => polygonCollider.Transform.ToWorld(pathPoints[index].WithZ(0));
}
