using System.Diagnostics.CodeAnalysis;
using Framework.UI;

namespace Framework.Extensions;

/// <summary>
/// A racket for badminton. When a ball is put on the racket that somebody holds, it flies to another person with a racket, and back again.
/// The rally ends when one of the two moves, or when a finger touches the ball.
/// </summary>
[Saved]
public class GameWithRacket : Prop
{
    private const float MAX_RACKET_SHIFT = 0.1f; // units that a racket may have moved and still hit the ball

    public DraggableSocketHandler? draggableSocketHandler; // of the racket; found on the same object if it is null
    public SocketTag[] socketTags = []; // the tags of hands
    public bool inHandSocket; // whether somebody holds the racket
    public Socket? ballSocket; // the strings, which take a ball only while somebody holds the racket
    public float ballSpeed = 1; // units a second
    public AnimationCurve yCurve = AnimationCurve.Linear(); // units that the ball rises above its straight way
    public float maxRacketsDistance = 7; // units: two people who are further apart don't begin to play
    public float minRacketsDistance = 2; // units: two people who are nearer to each other don't begin to play
    public AudioClip? onHitSound;
    public CharacterController? character; // who holds the racket

    private AudioController? _hitSound;
    private Zone? _ballZone;
    private Rally? _rally; // null unless this racket has served a ball that is still in the air

    /// <summary>Whether somebody holds the racket and can hit a ball with it.</summary>
    [MemberNotNullWhen(true, nameof(ballSocket))]
    private bool CanHit
    {
        get
        {
            // A person is far away for one frame while a photograph is taken for the strip of people. The ball must not follow them.
            bool isAtPhotographer = PhotoPose.IsAway(this);
            return inHandSocket && ballSocket != null && !isAtPhotographer;
        }
    }

    protected override void Start()
    {
        WhenStripOpens(EndUnseenRally);
        _hitSound = this.AllocateHere(onHitSound);
        draggableSocketHandler ??= GetComponent<DraggableSocketHandler>();
        if (ballSocket == null)
        {
            Debug.LogError("This will work only with a Socket for the ball", this);
            return;
        }
        _ballZone = ballSocket.zone;
        WatchHands();
        WhenReceived(ballSocket, Serve);
        BeforeSave(EndRally);
    }

    // The routine that moves the ball stops when this racket is put away.
    protected override void WhenDisabled() => EndRally();

    private void WatchHands()
    {
        if (draggableSocketHandler.OrNone() is not { } racket) return;
        WhenPutAway(racket, ComeIntoSocket);
        WhenTakenOut(racket, LeaveSocket);
        SetHolder(null, isInHand: false);
        if (racket.InSocket) ComeIntoSocket(racket.CurrentSocket);
    }

    private void ComeIntoSocket(Socket socket)
    {
        bool isHand = socket.HasTag(socketTags);
        if (isHand) SetHolder(GetComponentAbove<CharacterController>(includeInactive: true), isInHand: true);
    }

    private void LeaveSocket(Socket socket)
    {
        bool isHand = socket.HasTag(socketTags);
        if (!isHand) return;
        EndRally();
        SetHolder(null, isInHand: false);
    }

    private void SetHolder(CharacterController? holder, bool isInHand)
    {
        character = holder;
        inHandSocket = isInHand;
        _ballZone.OrNone()?.zoneCollider.IsEnabled = isInHand;
    }

    /// <summary>Begins a rally with a ball that has come onto the strings. If nobody is there to play with, the ball falls down.</summary>
    private void Serve(SocketHandlerBase item)
    {
        bool hadBall = ballSocket!.Count > 1; // the new one is on the strings already
        if (hadBall || item.GetComponent<Draggable>() is not { } ball || FindPartner() is not { } partner)
        {
            BallFlight.LetFall(ballSocket, item);
            return;
        }
        EndRally(); // drops the ball that was served before; a new ball without a partner doesn't disturb that one
        _rally = new Rally(ball, stopWatchingBall: WhenPressed(ball, EndRally));
        BallFlight.TakeOff(ball);
        _rally.Flight = StartRoutine(MoveBallToNextRacket(_rally, this, partner));
    }

    /// <summary>
    /// Finds the racket to play with: the first one at the right distance, or any later one that is nearer than that, even if it is nearer
    /// than <see cref="minRacketsDistance"/>.
    /// </summary>
    /// <returns>Null if no racket in a hand is at the right distance.</returns>
    private GameWithRacket? FindPartner()
    {
        GameWithRacket? partner = null;
        foreach (GameWithRacket other in GameObject.Scene.GetComponents<GameWithRacket>())
        {
            if (other == this || !other.CanHit) continue;
            bool isBetter = partner is null ? IsAtRightDistance(other) : DistanceTo(other) < DistanceTo(partner);
            if (isBetter) partner = other;
        }
        return partner;
    }

    private bool IsAtRightDistance(GameWithRacket other)
    {
        float distance = MathF.Abs(other.Transform.X - Transform.X);
        return distance > minRacketsDistance && distance < maxRacketsDistance;
    }

    private float DistanceTo(GameWithRacket other) => Vector2.Distance(other.Transform.PositionXY, Transform.PositionXY);

    /// <summary>Lets the ball fly to and fro between two rackets, until one of them misses it.</summary>
    private IEnumerator MoveBallToNextRacket(Rally rally, GameWithRacket start, GameWithRacket end)
    {
        Draggable ball = rally.Ball;
        ball.draggableCollider.IsEnabled = false; // until the first hit, or the finger that has just let the ball go could catch it at once
        while (start.ballSocket != null && end.CanHit)
        {
            _hitSound.OrNone()?.Play();
            Vector2 from = start.ballSocket.Transform.PositionXY;
            Vector2 to = end.ballSocket.Transform.PositionXY;
            rally.IsBallFlyingRight = to.X > from.X;
            Mirror(ball, isMirrored: !rally.IsBallFlyingRight);
            yield return BallFlight.IE_Fly(ball, from, to, yCurve, ballSpeed);
            if (ball == null) break;
            ball.draggableCollider.IsEnabled = true;

            if (end.Misses(to)) break;
            (start, end) = (end, start);
        }
        EndRally();
    }

    /// <summary>Returns whether this racket is no longer where a ball has flown to meet it.</summary>
    private bool Misses(Vector2 ballPosition)
    {
        bool isPutAway = !IsAlive(this) || !IsActiveAndEnabled;
        return isPutAway || Vector2.Distance(ballPosition, ballSocket!.Transform.PositionXY) >= MAX_RACKET_SHIFT;
    }

    /// <summary>Lets the ball that this racket has served fall to the floor and roll on.</summary>
    private void EndRally()
    {
        if (_rally is not { } rally) return;
        StopRoutine(rally.Flight);
        rally.StopWatchingBall();
        if (rally.Ball != null)
        {
            rally.Ball.draggableCollider.IsEnabled = true;
            Mirror(rally.Ball, isMirrored: false);
            BallFlight.Drop(rally.Ball, rally.IsBallFlyingRight, ballSpeed);
        }
        _rally = null;
    }

    /// <summary>Ends the rally if the open strip of people covers the player. Otherwise, they would play on unseen.</summary>
    private void EndUnseenRally()
    {
        if (_rally is not null && character != null && !character.IsInView()) EndRally();
    }

    /// <summary>Mirrors the picture of a ball that flies to the left, as a shuttlecock flies with its cork in front.</summary>
    private static void Mirror(Draggable ball, bool isMirrored) => ball.GetComponentBelow<SpriteRenderer>()?.FlipX = isMirrored;

    /// <summary>A ball that flies to and fro, and all that ends with its flight.</summary>
    private sealed class Rally(Draggable ball, Action stopWatchingBall)
    {
        public Draggable Ball => ball;

        /// <summary>Stops listening for a finger that presses the ball.</summary>
        public Action StopWatchingBall => stopWatchingBall;

        /// <summary>The routine that moves the ball.</summary>
        public Routine? Flight { get; set; }

        public bool IsBallFlyingRight { get; set; }
    }
}
