using Framework.UI;

namespace Framework.Extensions;

/// <summary>
/// A game of catch. Two people who stand on its two mats throw a ball to each other as soon as one of them has it, until a finger touches
/// the ball.
/// </summary>
/// <remarks>
/// Left and right are meant as the players see it, who face the viewer. So the left player is on the right of the screen.
/// </remarks>
[Saved]
public class ThrowBallGame : Prop
{
    private const float REACH = 0.2f; // units that a hand may have moved and still catch the ball
    private const float SECONDS_WITH_HAND_UP = 0.2f; // after a catch

    public Socket leftSocket = null!; // where the left player stands
    public Socket rightSocket = null!; // where the right player stands
    public KeyTag throwableBallKeyTag = null!; // tells a ball from other toys
    public AnimationCurve yCurve = AnimationCurve.Linear(); // units that the ball rises above its straight way
    public float ballSpeed = 1; // units a second
    public AudioClip? throwSound;

    private readonly Player _left = new(isLeft: true);
    private readonly Player _right = new(isLeft: false);
    private Player _catcher = null!; // of the ball in the air
    private Draggable? _flyingBall;
    private AudioController? _catchSound;
    private Action? _stopWatchingBall;
    private Routine? _game;

    protected override void Start()
    {
        _catchSound = this.AllocateHere(throwSound);
        WaitFor(_left, leftSocket);
        WaitFor(_right, rightSocket);
        BeforeSave(Stop);
    }

    // CallLater calls these two by their names.

    public void LowerLeftCharacterHand() => _left.LowerHands();

    public void LowerRightCharacterHand() => _right.LowerHands();

    private void WaitFor(Player player, Socket spot)
    {
        WhenReceived(spot, somebody => Join(player, somebody));
        WhenRemoved(spot, _ => Leave(player));
        if (spot.Elements.FirstOrDefault().OrNone() is { } somebodyThere) Join(player, somebodyThere);
    }

    private void Join(Player player, SocketHandlerBase somebody)
    {
        if (somebody.GetComponent<CharacterController>() is not { } character) return;
        player.Character = character;
        TryToStart(); // before KeepFree, which drops a ball that this player still holds while another one is in the air
        player.ForgetHands = KeepFree(player, character.socketData.handRight) + KeepFree(player, character.socketData.handLeft);
    }

    private void Leave(Player player)
    {
        Stop(); // while it still knows both players, and with them the direction of the ball
        player.LowerHands();
        player.ForgetHands?.Invoke();
        player.Character = null;
        player.ForgetHands = null;
    }

    /// <summary>Keeps a player's hand free for the ball: whatever else the hand holds or is given falls down.</summary>
    /// <returns>An action that stops watching the hand.</returns>
    private Action KeepFree(Player player, Socket? hand)
    {
        EmptyHand(hand);
        return WhenReceived(hand, item =>
        {
            if (!IsBall(item))
            {
                BallFlight.LetFall(hand!, item);
                return;
            }
            if (player == _right) Stop(); // a new ball of the right player replaces the one in the air; the left player keeps it in the hand
            TryToStart();
        });
    }

    /// <summary>Drops what a hand holds, unless it is a ball to throw.</summary>
    private void EmptyHand(Socket? hand)
    {
        if (hand.OrNone()?.Elements.FirstOrDefault().OrNone() is not { } held) return;
        bool isNextBall = IsBall(held) && _flyingBall == null; // it is thrown as soon as the other player is there
        if (!isNextBall) BallFlight.LetFall(hand!, held);
    }

    /// <summary>Begins the game if both players are there, one of them has a ball, and no other ball is in the air.</summary>
    private void TryToStart()
    {
        if (_flyingBall != null || _left.Character == null || _right.Character == null) return;
        Draggable? ballOfLeftPlayer = FindBall(_left.Character);
        if ((ballOfLeftPlayer ?? FindBall(_right.Character)) is not { } ball) return;

        _catcher = ballOfLeftPlayer is null ? _left : _right;
        _stopWatchingBall = WhenPressed(ball, Stop);
        _flyingBall = ball;
        BallFlight.TakeOff(ball, Transform);
        _game = StartRoutine(MoveBallToNextHand(ball));
    }

    /// <summary>Lets the ball fly to and fro between the players, until one of them misses it.</summary>
    private IEnumerator MoveBallToNextHand(Draggable ball)
    {
        // A person is far away for one frame while a photograph is taken for the strip of people. The ball must not follow them.
        while (_catcher.InnerHand.OrNone() is { } hand && !PhotoPose.IsAway(hand))
        {
            yield return BallFlight.IE_Fly(ball, ball.Transform.PositionXY, hand.Transform.PositionXY, yCurve, ballSpeed);
            if (ball == null || hand == null) break;
            bool isMissed = Vector2.Distance(ball.Transform.PositionXY, hand.Transform.PositionXY) >= REACH;
            if (isMissed) break;

            Player thrower = _catcher; // who has caught the ball throws it back
            _catcher = thrower == _left ? _right : _left;
            _catchSound.OrNone()?.Play();
            thrower.RaiseInnerHand();
            CallLater(thrower == _left ? nameof(LowerLeftCharacterHand) : nameof(LowerRightCharacterHand), SECONDS_WITH_HAND_UP);
        }
        Stop();
    }

    /// <summary>Ends the game. A ball in the air falls to the floor and rolls on.</summary>
    private void Stop()
    {
        if (_flyingBall is null) return;
        StopRoutine(_game);
        _stopWatchingBall?.Invoke();
        if (_flyingBall != null)
        {
            bool isFlyingRight = _catcher.InnerHand.OrNone() is { } next && next.Transform.X > _flyingBall.Transform.X;
            BallFlight.Drop(_flyingBall, isFlyingRight, ballSpeed);
        }
        _flyingBall = null;
    }

    private Draggable? FindBall(CharacterController player) => player.GetComponentsBelow<Draggable>().Find(IsBall);

    private bool IsBall(SceneObject thing) =>
        thing.GetComponent<Draggable>() is { keyTag: { } kind } && kind == throwableBallKeyTag;

    private sealed class Player(bool isLeft)
    {
        public CharacterController? Character { get; set; } // null while nobody stands there

        /// <summary>The hand next to the other player, which catches the ball.</summary>
        public Socket? InnerHand => isLeft ? Character.OrNone()?.socketData.handRight : Character.OrNone()?.socketData.handLeft;

        /// <summary>Stops watching the player's hands.</summary>
        public Action? ForgetHands { get; set; }

        public void RaiseInnerHand()
        {
            if (isLeft) Character!.ChangeRightHandState(true);
            else Character!.ChangeLeftHandState(true);
        }

        public void LowerHands() => Character.OrNone()?.SetHandsToDefault();
    }
}
