using Framework.UI;

namespace Framework.Extensions;

/// <summary>
/// Two people who stand in its places, and have a ball, throw it to each other until somebody touches it. Left and right are
/// the players' own, as with their hands: so the hands that catch are those between them.
/// </summary>
[Saved]
public class ThrowBallGame : Prop
{
    private const float REACH = 0.2f; // units from a hand, within which it catches
    private const float HAND_IS_UP_FOR = 0.2f; // seconds

    public Socket leftSocket = null!;
    public Socket rightSocket = null!;
    public KeyTag throwableBallKeyTag = null!;
    public AnimationCurve yCurve = AnimationCurve.Linear(); // how much higher the ball flies on its way
    public float ballSpeed = 1; // units a second
    public AudioClip? throwSound;

    private Draggable? throwableBall; // while it is thrown
    private CharacterController? leftCharacter;
    private CharacterController? rightCharacter;
    private bool toRight;
    private AudioController? audioController;
    private Action? _forgetLeft;
    private Action? _forgetRight;
    private Action? _forgetBall;
    private Routine? _game;

    private Socket? CatchingHand =>
        toRight ? rightCharacter.OrNone()?.socketData.handLeft : leftCharacter.OrNone()?.socketData.handRight;

    protected override void Start()
    {
        audioController = this.AllocateHere(throwSound);
        HearOf(leftSocket, isLeft: true);
        HearOf(rightSocket, isLeft: false);
        BeforeSave(Stop);
    }

    public void LowerLeftCharacterHand() => leftCharacter.OrNone()?.SetHandsToDefault();

    public void LowerRightCharacterHand() => rightCharacter.OrNone()?.SetHandsToDefault();

    private void HearOf(Socket place, bool isLeft)
    {
        WhenReceived(place, somebody => Join(somebody, isLeft));
        WhenRemoved(place, _ => Leave(isLeft));
        if (place.Elements.FirstOrDefault().OrNone() is { } first) Join(first, isLeft);
    }

    private void Join(SocketHandlerBase somebody, bool isLeft)
    {
        if (somebody.GetComponent<CharacterController>() is not { } player) return;
        if (isLeft) leftCharacter = player;
        else rightCharacter = player;
        TryToStart();

        Action forget = WatchHand(player.socketData.handRight, isLeft) + WatchHand(player.socketData.handLeft, isLeft);
        if (isLeft) _forgetLeft = forget;
        else _forgetRight = forget;
    }

    private void Leave(bool isLeft)
    {
        Stop();
        if (isLeft)
        {
            LowerLeftCharacterHand();
            _forgetLeft?.Invoke();
            leftCharacter = null;
            _forgetLeft = null;
        }
        else
        {
            LowerRightCharacterHand();
            _forgetRight?.Invoke();
            rightCharacter = null;
            _forgetRight = null;
        }
    }

    /// <summary>Who plays needs both hands for the ball: anything else falls out of them.</summary>
    private Action WatchHand(Socket? hand, bool isLeft)
    {
        if (hand.OrNone()?.Elements.FirstOrDefault().OrNone() is { } held && (throwableBall != null || !IsBall(held)))
            BallFlight.LetFall(hand!, held);
        return WhenReceived(hand, item =>
        {
            if (!IsBall(item))
            {
                BallFlight.LetFall(hand!, item);
                return;
            }
            if (!isLeft) Stop(); // a new ball from this side takes the place of the one in the air
            TryToStart();
        });
    }

    private void TryToStart()
    {
        if (throwableBall != null || leftCharacter == null || rightCharacter == null) return;
        toRight = FindBall(leftCharacter) is not null;
        if (FindBall(toRight ? leftCharacter : rightCharacter) is not { } ball) return;

        _forgetBall = WhenPressed(ball, Stop);
        throwableBall = ball;
        BallFlight.TakeOff(ball, Transform);
        _game = StartRoutine(MoveBallToNextHand(ball));
    }

    private IEnumerator MoveBallToNextHand(Draggable ball)
    {
        while (CatchingHand.OrNone() is { } hand && !PhotoPose.IsAway(hand)) // or it would follow them for good
        {
            yield return BallFlight.IE_Fly(ball, ball.Transform.PositionXY, hand.Transform.PositionXY, yCurve, ballSpeed);
            if (ball == null || hand == null || Vector2.Distance(ball.Transform.PositionXY, hand.Transform.PositionXY) >= REACH)
                break;
            toRight = !toRight;
            audioController.OrNone()?.Play();
            RaiseHand();
        }
        Stop();
    }

    private void RaiseHand()
    {
        if (toRight) leftCharacter!.ChangeRightHandState(true);
        else rightCharacter!.ChangeLeftHandState(true);
        CallLater(toRight ? nameof(LowerLeftCharacterHand) : nameof(LowerRightCharacterHand), HAND_IS_UP_FOR);
    }

    /// <summary>A ball in the air falls.</summary>
    private void Stop()
    {
        if (throwableBall is null) return;
        StopRoutine(_game);
        _forgetBall?.Invoke();
        if (throwableBall != null)
        {
            bool isFlyingRight = CatchingHand.OrNone() is { } next && next.Transform.X > throwableBall.Transform.X;
            BallFlight.Drop(throwableBall, isFlyingRight, ballSpeed);
        }
        throwableBall = null;
    }

    private Draggable? FindBall(CharacterController player) => player.GetComponentsBelow<Draggable>().Find(IsBall);

    private bool IsBall(SceneObject thing) =>
        thing.GetComponent<Draggable>() is { keyTag: { } kind } && kind == throwableBallKeyTag;
}
