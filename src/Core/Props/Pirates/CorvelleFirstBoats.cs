namespace Framework.Custom;

/// <summary>A cannon that sends the little boat in its socket on a trip: past the first points, through a cave, and home.</summary>
public class CorvelleFirstBoats : Prop
{
    private const float SPEED = 1; // units a second
    private const float TURN_SECONDS = 0.15f; // units a second
    private const int HOME = 8;

    public Clickable canonClickable = null!;
    public List<Transform> pointsToGo = []; // from 0 to 8
    public int index; // the one that the boat is heading for
    public AudioClip? loopSound;
    public bool hasBeenClicked; // a trip is under way

    private AudioController? ac;
    private Socket socket = null!;
    private Draggable? draggable;

    protected override void Start()
    {
        ac = this.AllocateLoop(loopSound);
        socket = GetComponentBelow<Socket>()!;
        WhenPressed(canonClickable, CanonClickable_onPointerDown);
        BeforeSave(ComeHome);

        int heading = index;
        bool wasUnderWay = hasBeenClicked;
        ComeHome();
        if (wasUnderWay) SetSailFor(heading);
    }

    private void CanonClickable_onPointerDown()
    {
        if (!hasBeenClicked) SetSailFor(1);
    }

    private void SetSailFor(int point)
    {
        if (socket.Count == 0 || socket.GetComponentBelow<Draggable>() is not { } boat) return;
        hasBeenClicked = true;
        index = point;
        draggable = boat;
        ac.OrNone()?.Play();
        SetTouchable(boat, false);
        ManagerRunner.Find<InputManager>()?.DropInput(boat); // another finger is about to pick it up
        AnimateBoats(boat.Transform, pointsToGo[index]);
    }

    private void AnimateBoats(Transform boat, Transform point)
    {
        float distance = Vector2.Distance(boat.PositionXY, point.PositionXY);
        boat.TweenPosition(point.PositionXY.WithZ(boat.Position.Z), distance / SPEED).Eased(Ease.Linear)
            .WhenComplete(HanldeOnComplete);
    }

    private void HanldeOnComplete()
    {
        if (draggable == null) return;
        if (index >= Math.Min(HOME, pointsToGo.Count - 1)) // also at the end of a shorter way
        {
            ComeHome();
            return;
        }
        ActAt(index, draggable.Transform);
        AnimateBoats(draggable.Transform, pointsToGo[++index]);
    }

    private static void ActAt(int point, Transform boat)
    {
        switch (point)
        {
            case 1: Turn(boat, -30); break;
            case 2 or 5: Turn(boat, 0); break;
            case 3: SetVisible(boat, false); break;
            case 4:
                Turn(boat, 20);
                boat.LocalScale = new Vector3(-1, 1, 1);
                SetVisible(boat, true);
                break;
            case 6: boat.LocalScale = Vector3.One; break;
        }
    }

    private static void Turn(Transform boat, float degrees) => boat.TweenLocalRotation(degrees, TURN_SECONDS);

    private static void SetVisible(Transform boat, bool isVisible) =>
        boat.GetComponentBelow<SpriteRenderer>()?.IsEnabled = isVisible;

    /// <summary>Also in the middle of a trip: the room is saved with the boat in its place, ready to be taken.</summary>
    private void ComeHome()
    {
        draggable.OrNone()?.Transform.KillTweens(); // of its way, and of its last turn
        ac.OrNone()?.Stop();
        hasBeenClicked = false;
        canonClickable.clickableCollider.IsEnabled = true;
        if (socket.GetComponentBelow<Draggable>() is not { } boat) return;

        boat.Transform.LocalXY = Vector2.Zero;
        boat.Transform.LocalAngle = 0;
        boat.Transform.LocalScale = Vector3.One;
        SetVisible(boat.Transform, true);
        SetTouchable(boat, true);
    }

    private void SetTouchable(Draggable boat, bool isTouchable) =>
        boat.draggableCollider.IsEnabled = canonClickable.clickableCollider.IsEnabled = isTouchable;
}
