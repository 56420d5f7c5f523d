namespace Framework.Custom;

/// <summary>
/// A toy cannon that sends a little boat on a round trip. The boat slides down to the water, sails into a cave, comes out on top of another
/// slide, and returns to its place the other way round.
/// </summary>
public class CorvelleFirstBoats : Prop
{
    private const float SPEED = 1; // units a second
    private const float TURN_SECONDS = 0.15f;

    // Degrees by which the boat is turned on the slides.
    private const float FIRST_SLIDE_ANGLE = -30;
    private const float SECOND_SLIDE_ANGLE = 20;

    // The points of the trip at which the boat changes, as indices of pointsToGo. At the other points it only changes direction.
    private const int TOP_OF_FIRST_SLIDE = 1;
    private const int FOOT_OF_FIRST_SLIDE = 2;
    private const int CAVE = 3;
    private const int TOP_OF_SECOND_SLIDE = 4;
    private const int FOOT_OF_SECOND_SLIDE = 5;
    private const int LEFT_END = 6;

    public Clickable canonClickable = null!; // the cannon that starts the trip
    public List<Transform> pointsToGo = []; // the points of the trip, from the harbour back to it
    public int index; // the point that the boat is sailing to
    public AudioClip? loopSound; // plays during the trip
    public bool hasBeenClicked; // whether the boat is on its trip

    private AudioController? _sailingSound;
    private Socket _harbour = null!; // where the boat waits
    private Draggable? _boat; // the boat that sailed last; during the trip, it still belongs to the harbour

    protected override void Start()
    {
        _sailingSound = this.AllocateLoop(loopSound);
        _harbour = GetComponentBelow<Socket>()!;
        WhenPressed(canonClickable, BeginTrip);
        BeforeSave(ComeHome);

        // If content has set hasBeenClicked, the boat sets off at once, from the harbour straight to the point in "index".
        int nextPoint = index;
        bool wasOnTrip = hasBeenClicked;
        ComeHome();
        if (wasOnTrip) SetSailFor(nextPoint);
    }

    private void BeginTrip()
    {
        if (!hasBeenClicked) SetSailFor(TOP_OF_FIRST_SLIDE);
    }

    private void SetSailFor(int point)
    {
        if (_harbour.Count == 0 || _harbour.GetComponentBelow<Draggable>() is not { } boat) return;
        hasBeenClicked = true;
        index = point;
        _boat = boat;
        _sailingSound.OrNone()?.Play();
        SetTouchable(boat, false);
        ManagerRunner.Find<InputManager>()?.DropInput(boat); // another finger may be about to pick up the boat
        SailTo(boat.Transform, pointsToGo[index]);
    }

    private void SailTo(Transform boat, Transform point)
    {
        float distance = Vector2.Distance(boat.PositionXY, point.PositionXY);
        Vector3 destination = point.PositionXY.WithZ(boat.Position.Z);
        boat.TweenPosition(destination, distance / SPEED).Eased(Ease.Linear).WhenComplete(ReachPoint);
    }

    private void ReachPoint()
    {
        if (_boat == null) return;
        int lastPoint = pointsToGo.Count - 1;
        if (index >= lastPoint)
        {
            ComeHome();
            return;
        }
        ChangeBoatAt(index, _boat.Transform);
        index++;
        SailTo(_boat.Transform, pointsToGo[index]);
    }

    /// <summary>Changes how the boat looks from a point of the trip on.</summary>
    private static void ChangeBoatAt(int point, Transform boat)
    {
        switch (point)
        {
            case TOP_OF_FIRST_SLIDE:
                Turn(boat, FIRST_SLIDE_ANGLE);
                break;
            case FOOT_OF_FIRST_SLIDE or FOOT_OF_SECOND_SLIDE:
                Turn(boat, 0);
                break;
            case CAVE:
                SetVisible(boat, false);
                break;
            case TOP_OF_SECOND_SLIDE:
                Turn(boat, SECOND_SLIDE_ANGLE);
                boat.LocalScale = new Vector3(-1, 1, 1); // mirrored, since the boat sails to the left from here
                SetVisible(boat, true);
                break;
            case LEFT_END:
                boat.LocalScale = Vector3.One; // the boat sails to the right again
                break;
        }
    }

    private static void Turn(Transform boat, float degrees) => boat.TweenLocalRotation(degrees, TURN_SECONDS);

    private static void SetVisible(Transform boat, bool isVisible) =>
        boat.GetComponentBelow<SpriteRenderer>()?.IsEnabled = isVisible;

    /// <summary>
    /// Ends the trip and puts the boat back into its place at once. This also happens before a save in the middle of a trip.
    /// </summary>
    private void ComeHome()
    {
        _boat.OrNone()?.Transform.KillTweens();
        _sailingSound.OrNone()?.Stop();
        hasBeenClicked = false;
        canonClickable.clickableCollider.IsEnabled = true;
        if (_harbour.GetComponentBelow<Draggable>() is not { } boat) return; // the boat of the trip, or the one that waits

        boat.Transform.LocalXY = Vector2.Zero;
        boat.Transform.LocalAngle = 0;
        boat.Transform.LocalScale = Vector3.One;
        SetVisible(boat.Transform, true);
        SetTouchable(boat, true);
    }

    /// <summary>Sets whether fingers can touch the boat and the cannon.</summary>
    private void SetTouchable(Draggable boat, bool isTouchable)
    {
        canonClickable.clickableCollider.IsEnabled = isTouchable;
        boat.draggableCollider.IsEnabled = isTouchable;
    }
}
