namespace Framework.Custom;

/// <summary>
/// A little boat that takes the view up to the night sky: there a large one sails round a figure of stars, which is drawn for
/// the child once. A button leads down again.
/// </summary>
[Saved]
public class CorvelleSecondConstelations : Prop
{
    private const float LEG_TAKES = 1 / 3f; // seconds
    private const float SHOWN_AFTER = 1; // seconds
    // Units, radians a second.
    private const float ORBIT_WIDTH = 10.14f;
    private const float ORBIT_HEIGHT = 3.14f;
    private const float ORBIT_SPEED = 0.25f;

    public Clickable lowFlyingBoat = null!;
    public Clickable goDownButton = null!;
    public Transform highFlyingBoat = null!;
    public Transform constelationPosition = null!; // the middle of the sky
    public Transform defaultCameraPosition = null!; // where the view comes down
    public List<CorvelleSecondStarDrawerv2> constelations = [];

    private Transform cam = null!;
    private Outing _outing = null!; // the view is in the sky, or on its way

    private static Room? Room => ManagerRunner.Find<RoomManager>()?.CurrentRoom;

    protected override void Start()
    {
        cam = Camera.Main!.Transform;
        _outing = new(this, HighFlyingBoatClickable_onPointerTap);
        highFlyingBoat.GameObject.IsActiveSelf = false;
        WhenTapped(lowFlyingBoat, LowFlyingBoat_onPointerTap);
        WhenTapped(goDownButton, HighFlyingBoatClickable_onPointerTap);
        WhenLoaded(() => Room?.disableSlide = false);
        BeforeSave(RoomManager_OnRoomBeforeSave);
        WhenGone(_outing.End);
        CallLater(nameof(SetAllConstelationInactive), 0); // once each figure has started
    }

    public void SetAllConstelationInactive()
    {
        foreach (CorvelleSecondStarDrawerv2 figure in constelations.Where(IsAlive))
        {
            figure.ResetConstelation();
            figure.GameObject.IsActiveSelf = false;
        }
    }

    public CorvelleSecondStarDrawerv2 GenerateRandomConstelation() => constelations[Chance.Range(0, constelations.Count)];

    private void LowFlyingBoat_onPointerTap()
    {
        StopAllRoutines();
        SetAllConstelationInactive();
        _outing.Begin();
        StartRoutine(MoveCameraUp());
    }

    private void HighFlyingBoatClickable_onPointerTap()
    {
        StopAllRoutines();
        StartRoutine(MoveCameraDown());
    }

    // A pause on the ground leaves the view where it is.
    private void RoomManager_OnRoomBeforeSave()
    {
        SetAllConstelationInactive();
        if (!_outing.IsOn) return;
        StopAllRoutines();
        cam.Position = defaultCameraPosition.Position;
        Land();
    }

    private void Land()
    {
        _outing.End();
        Room?.disableSlide = false;
        SetAllConstelationInactive();
        highFlyingBoat.GameObject.IsActiveSelf = false;
    }

    private IEnumerator MoveCameraUp()
    {
        ManagerRunner.Find<InputManager>()?.ToggleInputs(active: true, drop: true);
        Room?.disableSlide = true;
        Vector3 sky = constelationPosition.PositionXY.WithZ(cam.Z);
        yield return MoveCamera(sky with { Y = cam.Y });
        yield return MoveCamera(sky);

        highFlyingBoat.GameObject.IsActiveSelf = true;
        StartRoutine(MoveShipAround());
        yield return Wait.Seconds(SHOWN_AFTER);
        SetAllConstelationInactive();
        if (constelations.Count == 0) yield break;
        CorvelleSecondStarDrawerv2 figure = GenerateRandomConstelation();
        figure.GameObject.IsActiveSelf = true;
        figure.DrawConstelation();
    }

    private IEnumerator MoveCameraDown()
    {
        yield return MoveCamera(defaultCameraPosition.Position);
        Land();
    }

    private IEnumerator MoveCamera(Vector3 to)
    {
        Vector3 from = cam.Position;
        yield return Progress.Over(LEG_TAKES, way => cam.Position = Vector3.Lerp(from, to, way));
    }

    private IEnumerator MoveShipAround()
    {
        SpriteRenderer? sail = highFlyingBoat.GetComponentBelow<SpriteRenderer>();
        for (float angle = MathF.PI / 2; ; angle += ORBIT_SPEED * Time.Delta)
        {
            Vector2 before = highFlyingBoat.PositionXY;
            (float sin, float cos) = MathF.SinCos(angle);
            highFlyingBoat.Position = constelationPosition.Position + new Vector3(sin * ORBIT_WIDTH, -cos * ORBIT_HEIGHT, 0);
            Vector2 way = highFlyingBoat.PositionXY - before;
            highFlyingBoat.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
            sail?.FlipY = cos < 0; // it would sail to the left upside down
            yield return Wait.NextFrame;
        }
    }
}
