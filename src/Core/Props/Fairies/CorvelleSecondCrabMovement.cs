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

    public Transform target = null!; // the crab; this object marks its home
    public Vector2 HeightSortingOrderSetup; // x: the height in units above which the crab has the sorting order y, and not FRONT_ORDER
    public ActionBaseAnimator spriteAnimator = null!; // moves its legs
    public ActionAudioControl? audioController; // the sound of its steps
    public Socket socket = null!; // the area that it tidies up
    public Socket CrabSocket = null!; // its claw
    public float MoveSpeed = 2; // units per second

    private SortingGroup _sortingGroup = null!;
    private Collider2D _touchArea = null!; // is off while the crab walks
    private Vector3 _home;
    private Vector3 _destination; // where the thing lies that the crab fetches
    private float _distance; // units from the home to the destination
    private float _distanceFromHome; // units, along the way to the destination
    private bool _isOut; // on its way there or back
    private bool _isReturning;
    private SocketHandlerBase? _fetched; // what the crab walks to, or takes home

    protected override void Start()
    {
        _sortingGroup = target.GetRequiredComponent<SortingGroup>();
        _touchArea = target.GetRequiredComponent<Collider2D>();
        BeforeSave(() =>
        {
            if (!_isOut) return;
            GoHomeAtOnce();

            // The game may only have been paused. Then the crab goes out again.
            CancelCalls(nameof(TidyUp));
            CallLater(nameof(TidyUp), PAUSE_SECONDS);
        });
    }

    /// <summary>Sends the crab out to fetch a thing, unless it is out already.</summary>
    public void MoveToPosition()
    {
        if (_isOut) return;
        spriteAnimator.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        spriteAnimator.Execute();
        _home = target.Position;
        _fetched = socket.GetComponentBelow<DraggableSocketHandler>();
        _destination = _fetched.OrNone()?.Transform.Position ?? Transform.Position;
        _distance = Vector3.Distance(_home, _destination);
        CallRepeatedly(nameof(LerpPosition), first: 0, interval: Time.Delta);
        _isOut = true;
        audioController?.Execute();
    }

    /// <summary>Takes the crab's next step, there or back. It is called in every frame while the crab is out.</summary>
    public void LerpPosition()
    {
        _touchArea.IsEnabled = false;
        bool hasArrived = _isReturning ? _distanceFromHome < 0 : _distanceFromHome > _distance;
        if (!hasArrived)
        {
            int direction = _isReturning ? -1 : 1;
            _distanceFromHome += direction * Time.Delta * MoveSpeed;
            float share = _distance > 0 ? Maths.Clamp01(_distanceFromHome / _distance) : 0;
            target.Position = Vector3.Lerp(_home, _destination, share);
            UpdateSortingOrder();
            return;
        }

        CancelCalls(nameof(LerpPosition));
        if (_isReturning) ComeHome();
        else TakeThingHome();
    }

    /// <summary>Sends the crab out if anything lies in its area.</summary>
    public void TidyUp()
    {
        if (socket.Count > 0) MoveToPosition();
    }

    private void TakeThingHome()
    {
        // The child may have taken the thing away meanwhile. Then the crab takes any other that lies there.
        if (!socket.HasElement(_fetched)) _fetched = socket.Elements.FirstOrDefault(item => item != null);
        if (_fetched != null && socket.TryToRemove(_fetched, drop: true)) CrabSocket.TryToReceive(_fetched);
        _isReturning = true;
        CallRepeatedly(nameof(LerpPosition), first: 0, interval: Time.Delta);
    }

    private void ComeHome()
    {
        Rest();
        TidyUp();
        UpdateSortingOrder();
    }

    private void GoHomeAtOnce()
    {
        CancelCalls(nameof(LerpPosition));
        target.Position = _home;
        CrabSocket.FinishSnaps(); // the thing may still be moving into the claw
        Rest();
        UpdateSortingOrder();
    }

    /// <summary>Drops what is in the claw, and lets the crab stand still.</summary>
    private void Rest()
    {
        _isReturning = false;
        _isOut = false;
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
        bool isAtHome = target.Y > HeightSortingOrderSetup.X;
        _sortingGroup.SortingOrder = isAtHome ? (int)MathF.Round(HeightSortingOrderSetup.Y) : FRONT_ORDER;
    }
}
