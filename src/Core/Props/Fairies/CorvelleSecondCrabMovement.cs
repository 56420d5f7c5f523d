using Framework.Actions;

namespace Framework.Custom;

/// <summary>A crab that tidies up: it fetches what lies in its area, piece by piece, and drops it at home.</summary>
[Saved]
public class CorvelleSecondCrabMovement : Prop
{
    private const int BEFORE_ITS_HOME = 4; // its place among the pictures of that, while it is low enough
    private const float HAS_A_LOOK = 1; // seconds

    public Transform target = null!; // the crab
    public Vector2 HeightSortingOrderSetup; // above the height x it has the place y among the pictures
    public ActionBaseAnimator spriteAnimator = null!;
    public ActionAudioControl? audioController;
    // The area, and its claw.
    public Socket socket = null!;
    public Socket CrabSocket = null!;
    public float MoveSpeed = 2; // units a second

    private SortingGroup sortingGroup = null!;
    private Collider2D coll2D = null!;
    private Vector3 startPos;
    private Vector3 positionToMoveTo;
    private float moveDist;
    private float moveTimeCounter;
    private bool revert;
    private bool isCleaning;
    private SocketHandlerBase? socketHandler; // what it walks to

    protected override void Start()
    {
        sortingGroup = target.GetRequiredComponent<SortingGroup>();
        coll2D = target.GetRequiredComponent<Collider2D>();
        BeforeSave(() =>
        {
            if (!isCleaning) return;
            GoHomeAtOnce();
            CancelCalls(nameof(TidyUp));
            CallLater(nameof(TidyUp), HAS_A_LOOK); // the game may only have paused
        });
    }

    public void MoveToPosition()
    {
        if (isCleaning) return;
        spriteAnimator.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Loop;
        spriteAnimator.Execute();
        startPos = target.Position;
        positionToMoveTo = aGetPosition();
        moveDist = Vector3.Distance(startPos, positionToMoveTo);
        CallRepeatedly(nameof(LerpPosition), 0, Time.Delta);
        isCleaning = true;
        audioController?.Execute();
    }

    public void LerpPosition()
    {
        coll2D.IsEnabled = false;
        if (revert ? moveTimeCounter >= 0 : moveTimeCounter <= moveDist)
        {
            moveTimeCounter += (revert ? -1 : 1) * Time.Delta * MoveSpeed;
            float share = moveDist > 0 ? Maths.Clamp01(moveTimeCounter / moveDist) : 0;
            target.Position = Vector3.Lerp(startPos, positionToMoveTo, share);
            CheckSortingOrder();
            return;
        }
        CancelCalls(nameof(LerpPosition));
        if (revert) ComeHome();
        else TurnBack();
    }

    /// <summary>It fetches what lies in its area, if anything does.</summary>
    public void TidyUp()
    {
        if (socket.Count > 0) MoveToPosition();
    }

    private Vector3 aGetPosition()
    {
        socketHandler = socket.GetComponentBelow<DraggableSocketHandler>();
        return socketHandler.OrNone()?.Transform.Position ?? Transform.Position;
    }

    private void TurnBack()
    {
        // The child may have taken that away meanwhile, or put something else there.
        if (!socket.HasElement(socketHandler)) socketHandler = socket.Elements.FirstOrDefault(item => item != null);
        if (socketHandler != null && socket.TryToRemove(socketHandler, drop: true)) CrabSocket.TryToReceive(socketHandler);
        revert = true;
        CallRepeatedly(nameof(LerpPosition), 0, Time.Delta);
    }

    private void ComeHome()
    {
        Rest();
        if (socket.Count > 0) MoveToPosition();
        CheckSortingOrder();
    }

    private void GoHomeAtOnce()
    {
        CancelCalls(nameof(LerpPosition));
        target.Position = startPos;
        CrabSocket.FinishSnaps();
        Rest();
        CheckSortingOrder();
    }

    private void Rest()
    {
        revert = false;
        isCleaning = false;
        moveTimeCounter = 0;
        socketHandler = null;
        CrabSocket.TryToRemoveAll(drop: true);
        spriteAnimator.endBehaviour = ActionBaseAnimator.AnimCompleteActions.Stop;
        spriteAnimator.ResetAnimation(updateVisualState: true);
        coll2D.IsEnabled = true;
        audioController?.Revert();
    }

    private void CheckSortingOrder() => sortingGroup.SortingOrder = target.Y > HeightSortingOrderSetup.X
        ? (int)MathF.Round(HeightSortingOrderSetup.Y)
        : BEFORE_ITS_HOME;
}
