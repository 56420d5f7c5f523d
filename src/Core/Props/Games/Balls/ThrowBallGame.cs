using Framework.UI;

namespace Framework.Extensions;

/// <summary>
/// A game of catch. Two people who stand on its two mats throw a ball to each other as soon as one of them has it, until a finger touches
/// the ball.
/// </summary>
/// <remarks>
/// Left and right are meant as the players see it, who face the viewer. So the left player is on the right of the screen, and the two hands
/// between them are the right hand of the left player and the left hand of the right player.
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

    private readonly Player _left = new();
    private readonly Player _right = new();
    private Draggable? _flyingBall;
    private bool _isForRightPlayer; // whether the right player will catch the ball
    private AudioController? _catchSound;
    private Action? _forgetBall;
    private Routine? _game;

    private Socket? CatchingHand => _isForRightPlayer
        ? _right.Character.OrNone()?.socketData.handLeft
        : _left.Character.OrNone()?.socketData.handRight;

    protected override void Start()
    {
        _catchSound = this.AllocateHere(throwSound);
        WaitFor(_left, leftSocket);
        WaitFor(_right, rightSocket);
        BeforeSave(Stop);
    }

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
        TryToStart();
        player.ForgetHands = WatchHand(player, character.socketData.handRight) + WatchHand(player, character.socketData.handLeft);
    }

    private void Leave(Player player)
    {
        Stop();
        player.LowerHands();
        player.ForgetHands?.Invoke();
        player.Character = null;
        player.ForgetHands = null;
    }

    /// <summary>Keeps a player's hand free for the ball: whatever else the hand holds or is given falls down.</summary>
    /// <returns>What ends this.</returns>
    private Action WatchHand(Player player, Socket? hand)
    {
        if (hand.OrNone()?.Elements.FirstOrDefault().OrNone() is { } held)
        {
            bool isNeeded = IsBall(held) && _flyingBall == null;
            if (!isNeeded) BallFlight.LetFall(hand!, held);
        }
        return WhenReceived(hand, item =>
        {
            if (!IsBall(item))
            {
                BallFlight.LetFall(hand!, item);
                return;
            }
            if (player == _right) Stop(); // a new ball of the right player replaces the one in the air
            TryToStart();
        });
    }

    /// <summary>Begins the game if both players are there, one of them has a ball, and no other ball is in the air.</summary>
    private void TryToStart()
    {
        if (_flyingBall != null || _left.Character == null || _right.Character == null) return;
        Draggable? ballOfLeftPlayer = FindBall(_left.Character);
        _isForRightPlayer = ballOfLeftPlayer is not null;
        if ((ballOfLeftPlayer ?? FindBall(_right.Character)) is not { } ball) return;

        _forgetBall = WhenPressed(ball, Stop);
        _flyingBall = ball;
        BallFlight.TakeOff(ball, Transform);
        _game = StartRoutine(MoveBallToNextHand(ball));
    }

    /// <summary>Lets the ball fly to and fro between the players, until one of them misses it.</summary>
    private IEnumerator MoveBallToNextHand(Draggable ball)
    {
        // A person is far away for one frame while a photograph is taken for the strip of people. The ball must not follow them.
        while (CatchingHand.OrNone() is { } hand && !PhotoPose.IsAway(hand))
        {
            yield return BallFlight.IE_Fly(ball, ball.Transform.PositionXY, hand.Transform.PositionXY, yCurve, ballSpeed);
            if (ball == null || hand == null) break;
            bool isMissed = Vector2.Distance(ball.Transform.PositionXY, hand.Transform.PositionXY) >= REACH;
            if (isMissed) break;
            _isForRightPlayer = !_isForRightPlayer;
            _catchSound.OrNone()?.Play();
            RaiseHandOfThrower();
        }
        Stop();
    }

    private void RaiseHandOfThrower()
    {
        if (_isForRightPlayer)
        {
            _left.Character!.ChangeRightHandState(true);
            CallLater(nameof(LowerLeftCharacterHand), SECONDS_WITH_HAND_UP);
        }
        else
        {
            _right.Character!.ChangeLeftHandState(true);
            CallLater(nameof(LowerRightCharacterHand), SECONDS_WITH_HAND_UP);
        }
    }

    /// <summary>Ends the game. A ball in the air falls to the floor and rolls on.</summary>
    private void Stop()
    {
        if (_flyingBall is null) return;
        StopRoutine(_game);
        _forgetBall?.Invoke();
        if (_flyingBall != null)
        {
            bool isFlyingRight = CatchingHand.OrNone() is { } next && next.Transform.X > _flyingBall.Transform.X;
            BallFlight.Drop(_flyingBall, isFlyingRight, ballSpeed);
        }
        _flyingBall = null;
    }

    private Draggable? FindBall(CharacterController player) => player.GetComponentsBelow<Draggable>().Find(IsBall);

    private bool IsBall(SceneObject thing) =>
        thing.GetComponent<Draggable>() is { keyTag: { } kind } && kind == throwableBallKeyTag;

    private sealed class Player
    {
        public CharacterController? Character { get; set; } // null while nobody stands there

        public Action? ForgetHands { get; set; }

        public void LowerHands() => Character.OrNone()?.SetHandsToDefault();
    }
}
