namespace Framework.Custom;

/// <summary>
/// A trip to the night sky. A tap on a little flying boat moves the view up there, where a larger boat sails around a random constellation.
/// The child sees the lines of the constellation once, and can then draw them (<see cref="CorvelleSecondStarDrawerv2"/>). A button leads
/// down again.
/// </summary>
/// <remarks>Saves contain the misspelt name of this class.</remarks>
[Saved]
public class CorvelleSecondConstelations : Prop
{
    private const float CAMERA_MOVE_SECONDS = 1 / 3f; // up, down or sideways
    private const float SECONDS_TO_CONSTELLATION = 1; // after the view has arrived

    // The boat sails on an ellipse.
    private const float ORBIT_HALF_WIDTH = 10.14f; // units
    private const float ORBIT_HALF_HEIGHT = 3.14f; // units
    private const float ORBIT_SPEED = 0.25f; // radians a second

    public Clickable lowFlyingBoat = null!; // the boat that leads up
    public Clickable goDownButton = null!;
    public Transform highFlyingBoat = null!; // the boat in the sky
    public Transform constelationPosition = null!; // the middle of the view in the sky, and of the boat's way
    public Transform defaultCameraPosition = null!; // where the camera comes back to
    public List<CorvelleSecondStarDrawerv2> constelations = [];

    private Transform _camera = null!;
    private Outing _outing = null!; // lasts while the view is in the sky, or on its way up or down

    private static Room? Room => ManagerRunner.Find<RoomManager>()?.CurrentRoom;

    protected override void Start()
    {
        _camera = Camera.Main!.Transform;
        _outing = new(this, FlyDown); // the back key also leads down
        highFlyingBoat.GameObject.IsActiveSelf = false;
        WhenTapped(lowFlyingBoat, FlyUp);
        WhenTapped(goDownButton, FlyDown);
        WhenLoaded(() => Room?.disableSlide = false);
        BeforeSave(ReturnAtOnce);
        WhenGone(_outing.End);
        CallLater(nameof(SetAllConstelationInactive), 0); // in the next frame, once each constellation has started
    }

    /// <summary>Hides all constellations, and removes all lines from them.</summary>
    public void SetAllConstelationInactive()
    {
        foreach (CorvelleSecondStarDrawerv2 constellation in constelations.Where(IsAlive))
        {
            constellation.ResetConstelation();
            constellation.GameObject.IsActiveSelf = false;
        }
    }

    /// <summary>Returns any of the constellations.</summary>
    public CorvelleSecondStarDrawerv2 GenerateRandomConstelation() => constelations[Chance.Range(0, constelations.Count)];

    private void FlyUp()
    {
        StopAllRoutines();
        SetAllConstelationInactive();
        _outing.Begin();
        StartRoutine(IE_FlyUp());
    }

    private void FlyDown()
    {
        StopAllRoutines(); // the way up, the boat, or a way down that has begun already
        StartRoutine(IE_FlyDown());
    }

    /// <summary>Brings the view back at once, as the room is about to be saved.</summary>
    private void ReturnAtOnce()
    {
        SetAllConstelationInactive(); // also on the ground, as a pause may come before the call that Start has planned
        if (!_outing.IsOn) return; // on the ground, a pause of the game leaves the view where it is
        StopAllRoutines();
        _camera.Position = defaultCameraPosition.Position;
        EndTrip();
    }

    private void EndTrip()
    {
        _outing.End();
        Room?.disableSlide = false;
        SetAllConstelationInactive();
        highFlyingBoat.GameObject.IsActiveSelf = false;
    }

    private IEnumerator IE_FlyUp()
    {
        ManagerRunner.Find<InputManager>()?.ToggleInputs(active: true, drop: true); // all fingers let go of what they hold
        Room?.disableSlide = true;
        Vector3 sky = constelationPosition.PositionXY.WithZ(_camera.Z);
        Vector3 belowSky = sky with { Y = _camera.Y };
        yield return MoveCamera(belowSky);
        yield return MoveCamera(sky);

        highFlyingBoat.GameObject.IsActiveSelf = true;
        StartRoutine(IE_SailAround());
        yield return Wait.Seconds(SECONDS_TO_CONSTELLATION);
        if (constelations.Count == 0) yield break;
        CorvelleSecondStarDrawerv2 constellation = GenerateRandomConstelation();
        constellation.GameObject.IsActiveSelf = true;
        constellation.DrawConstelation();
    }

    private IEnumerator IE_FlyDown()
    {
        yield return MoveCamera(defaultCameraPosition.Position);
        EndTrip();
    }

    private IEnumerator MoveCamera(Vector3 to)
    {
        Vector3 from = _camera.Position;
        yield return Progress.Over(CAMERA_MOVE_SECONDS, share => _camera.Position = Vector3.Lerp(from, to, share));
    }

    /// <summary>Moves the boat around the constellation, bow first, for as long as it is shown.</summary>
    private IEnumerator IE_SailAround()
    {
        SpriteRenderer? picture = highFlyingBoat.GetComponentBelow<SpriteRenderer>();
        for (float angle = MathF.PI / 2; ; angle += ORBIT_SPEED * Time.Delta)
        {
            Vector2 before = highFlyingBoat.PositionXY;
            (float sin, float cos) = MathF.SinCos(angle);
            highFlyingBoat.Position =
                constelationPosition.Position + new Vector3(sin * ORBIT_HALF_WIDTH, -cos * ORBIT_HALF_HEIGHT, 0);
            Vector2 way = highFlyingBoat.PositionXY - before;
            highFlyingBoat.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
            bool sailsLeft = cos < 0;
            picture?.FlipY = sailsLeft; // on the way to the left, the boat is turned by half a circle, and would be upside down
            yield return Wait.NextFrame;
        }
    }
}
