using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A crab that tidies up. It walks to each thing that lies in a certain area, such as on a leaf, takes the thing home in its claw, and
/// drops it there. It goes on until the area is empty.
/// </summary>
[Saved]
public class CorvelleSecondCrabMovement : Prop
{
    private const int FRONT_ORDER = 4; // the crab's sorting order while it is in front of its home
    private const float PAUSE_SECONDS = 1; // after a save, until the crab goes on

    public Transform target = null!; // see Crab; the object of this component marks the crab's home
    public Vector2 HeightSortingOrderSetup; // see HomeHeight and HomeOrder
    public ActionBaseAnimator spriteAnimator = null!; // moves its legs
    public ActionAudioControl? audioController; // the sound of its steps
    public Socket socket = null!; // the area that it tidies up
    public Socket CrabSocket = null!; // its claw
    public float MoveSpeed = 2; // units per second

    private SortingGroup _sortingGroup = null!;
    private Collider2D _touchArea = null!; // is off while the crab walks

    // The way that the crab walks now. All of these are set when it sets off.
    private Errand _errand;
    private Vector3 _home;
    private Vector3 _destination; // where the thing lies that the crab fetches; the home if there is none
    private float _distance; // units from the home to the destination
    private float _distanceFromHome; // units, along the way to the destination
    private SocketHandlerBase? _fetched; // what the crab walks to, or takes home

    private enum Errand { None, WalkingThere, WalkingBack }

    private Transform Crab => target;

    /// <summary>The height in units above which the crab counts as being at home.</summary>
    private float HomeHeight => HeightSortingOrderSetup.X;

    /// <summary>The crab's sorting order at home.</summary>
    private int HomeOrder => (int)MathF.Round(HeightSortingOrderSetup.Y);

    protected override void Start()
    {
        _sortingGroup = Crab.GetRequiredComponent<SortingGroup>();
        _touchArea = Crab.GetRequiredComponent<Collider2D>();
        BeforeSave(() =>
        {
            if (_errand == Errand.None) return;
            GoHomeAtOnce();

            // The game may only have been paused. Then the crab goes out again.
            CancelCalls(nameof(TidyUp));
            CallLater(nameof(TidyUp), PAUSE_SECONDS);
        });
    }

    /// <summary>
    /// Sends the crab out to fetch a thing, unless it is out already. If nothing lies in its area, it only walks on the spot for a moment.
    /// </summary>
    public void MoveToPosition()
    {
        if (_errand != Errand.None) return;
        spriteAnimator.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        spriteAnimator.Execute();
        _home = Crab.Position;
        _fetched = socket.GetComponentBelow<DraggableSocketHandler>();
        _destination = _fetched.OrNone()?.Transform.Position ?? Transform.Position;
        _distance = Vector3.Distance(_home, _destination);
        Walk(Errand.WalkingThere);
        audioController?.Execute();
    }

    /// <summary>Takes the crab's next step, there or back. This is called in every frame while the crab is out.</summary>
    public void LerpPosition()
    {
        _touchArea.IsEnabled = false;
        bool isOnWayBack = _errand == Errand.WalkingBack;
        bool hasArrived = isOnWayBack ? _distanceFromHome < 0 : _distanceFromHome > _distance;
        if (!hasArrived)
        {
            float step = Time.Delta * MoveSpeed;
            _distanceFromHome += isOnWayBack ? -step : step;
            float share = _distance > 0 ? Maths.Clamp01(_distanceFromHome / _distance) : 0;
            Crab.Position = Vector3.Lerp(_home, _destination, share);
            UpdateSortingOrder();
            return;
        }

        CancelCalls(nameof(LerpPosition));
        if (isOnWayBack) ComeHome();
        else TakeThingHome();
    }

    /// <summary>Sends the crab out if anything lies in its area.</summary>
    public void TidyUp()
    {
        if (socket.Count > 0) MoveToPosition();
    }

    private void Walk(Errand errand)
    {
        _errand = errand;
        CallRepeatedly(nameof(LerpPosition), first: 0, interval: Time.Delta); // in every frame
    }

    private void TakeThingHome()
    {
        // The child may have taken the thing away meanwhile. Then the crab takes any other that lies there.
        if (!socket.HasElement(_fetched)) _fetched = socket.Elements.FirstOrDefault(item => item != null);
        if (_fetched != null && socket.TryToRemove(_fetched, drop: true)) CrabSocket.TryToReceive(_fetched);
        Walk(Errand.WalkingBack);
    }

    private void ComeHome()
    {
        Rest();
        TidyUp(); // if anything is left, the crab sets off with its next step
        UpdateSortingOrder();
    }

    private void GoHomeAtOnce()
    {
        CancelCalls(nameof(LerpPosition));
        Crab.Position = _home;
        CrabSocket.FinishSnaps(); // the thing may still be moving into the claw
        Rest();
        UpdateSortingOrder();
    }

    /// <summary>Drops what is in the claw, and lets the crab stand still.</summary>
    private void Rest()
    {
        _errand = Errand.None;
        _distanceFromHome = 0;
        _fetched = null;
        CrabSocket.TryToRemoveAll(drop: true);
        spriteAnimator.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Stop;
        spriteAnimator.ResetAnimation(updateVisualState: true);
        _touchArea.IsEnabled = true;
        audioController?.Revert();
    }

    private void UpdateSortingOrder()
    {
        bool isAtHome = Crab.Y > HomeHeight;
        _sortingGroup.SortingOrder = isAtHome ? HomeOrder : FRONT_ORDER;
    }
}
