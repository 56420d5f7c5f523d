using System.Diagnostics.CodeAnalysis;
using Framework.UI;

namespace Framework.Extensions;

/// <summary>
/// A racket. With a ball on it, whoever holds it plays with the nearest other who holds one, until either moves or somebody
/// touches the ball.
/// </summary>
[Saved]
public class GameWithRacket : Prop
{
    private const float REACH = 0.1f; // units from a racket, within which it hits

    public DraggableSocketHandler? draggableSocketHandler; // found on its object
    public SocketTag[] socketTags = []; // of hands
    public bool inHandSocket;
    public Socket? ballSocket; // takes a ball only while the racket is in a hand
    public float ballSpeed = 1; // units a second
    public AnimationCurve yCurve = AnimationCurve.Linear(); // how much higher the ball flies on its way
    public float maxRacketsDistance = 7;
    public float minRacketsDistance = 2;
    public AudioClip? onHitSound;
    public CharacterController? character; // who holds it

    private AudioController? ac;
    private Zone? ballZone;
    private Draggable? ballDraggable; // in flight
    private Action? _forgetBall;
    private Routine? _rally;

    // Whoever is being photographed for the strip is far away for a frame: the ball would follow them for good.
    [MemberNotNullWhen(true, nameof(ballSocket))]
    private bool CanHit => inHandSocket && ballSocket != null && !PhotoPose.IsAway(this);

    protected override void Start()
    {
        WhenStripOpens(EndUnseenRally);
        ac = this.AllocateHere(onHitSound);
        draggableSocketHandler ??= GetComponent<DraggableSocketHandler>();
        if (ballSocket == null)
        {
            Debug.LogError("This will work only with a Socket for the ball", this);
            return;
        }
        ballZone = ballSocket.zone;
        HearOfHands();
        WhenReceived(ballSocket, Serve);
        BeforeSave(EndRally);
    }

    // Whoever has served was put away, and no routine would go on.
    protected override void WhenDisabled() => EndRally();

    private void HearOfHands()
    {
        if (draggableSocketHandler.OrNone() is not { } racket) return;
        WhenPutAway(racket, TakenInHand);
        WhenTakenOut(racket, LetGo);
        SetInHand(null, isInHand: false);
        if (racket.InSocket) TakenInHand(racket.CurrentSocket);
    }

    private void TakenInHand(Socket socket)
    {
        if (socket.HasTag(socketTags)) SetInHand(GetComponentAbove<CharacterController>(includeInactive: true), isInHand: true);
    }

    private void LetGo(Socket socket)
    {
        if (!socket.HasTag(socketTags)) return;
        EndRally();
        SetInHand(null, isInHand: false);
    }

    private void SetInHand(CharacterController? holder, bool isInHand)
    {
        character = holder;
        inHandSocket = isInHand;
        ballZone.OrNone()?.zoneCollider.IsEnabled = isInHand;
    }

    private void Serve(SocketHandlerBase item)
    {
        if (ballSocket!.Count > 1 || item.GetComponent<Draggable>() is not { } ball || FindPartner() is not { } partner)
        {
            BallFlight.LetFall(ballSocket, item);
            return;
        }
        EndRally(); // of the ball before
        _forgetBall = WhenPressed(ball, EndRally);
        ballDraggable = ball;
        BallFlight.TakeOff(ball);
        _rally = StartRoutine(MoveBallToNextRacket(ball, this, partner));
    }

    /// <summary>Somebody far enough away for a rally; then whoever is nearer than that.</summary>
    private GameWithRacket? FindPartner()
    {
        GameWithRacket? partner = null;
        foreach (GameWithRacket other in GameObject.Scene.GetComponents<GameWithRacket>())
        {
            if (other == this || !other.CanHit) continue;
            float across = MathF.Abs(other.Transform.X - Transform.X);
            if (partner is null ? across > minRacketsDistance && across < maxRacketsDistance : DistanceTo(other) < DistanceTo(partner))
                partner = other;
        }
        return partner;

        float DistanceTo(GameWithRacket other) => Vector2.Distance(other.Transform.PositionXY, Transform.PositionXY);
    }

    private IEnumerator MoveBallToNextRacket(Draggable ball, GameWithRacket start, GameWithRacket end)
    {
        ball.draggableCollider.IsEnabled = false; // on its first way, so that nobody who has just let it go catches it at once
        while (start.ballSocket != null && end.CanHit)
        {
            ac.OrNone()?.Play();
            Vector2 from = start.ballSocket.Transform.PositionXY;
            Vector2 to = end.ballSocket.Transform.PositionXY;
            Flip(ball, to.X <= from.X);
            yield return BallFlight.IE_Fly(ball, from, to, yCurve, ballSpeed);
            if (ball == null) yield break;
            ball.draggableCollider.IsEnabled = true;
            if (!IsAlive(end) || !end.IsActiveAndEnabled) break; // whoever was to catch it was put away
            if (Vector2.Distance(to, end.ballSocket.Transform.PositionXY) >= REACH) break;
            (start, end) = (end, start);
        }
        EndRally();
    }

    /// <summary>The ball falls, and rolls on.</summary>
    private void EndRally()
    {
        if (ballDraggable is null) return;
        StopRoutine(_rally);
        _forgetBall?.Invoke();
        if (ballDraggable != null)
        {
            bool isFlyingRight = !IsFlipped(ballDraggable);
            ballDraggable.draggableCollider.IsEnabled = true;
            Flip(ballDraggable, isFlipped: false);
            BallFlight.Drop(ballDraggable, isFlyingRight, ballSpeed);
        }
        ballDraggable = null;
    }

    // Whoever stands behind the strip would play on unseen.
    private void EndUnseenRally()
    {
        if (ballDraggable != null && character != null && !character.IsInView()) EndRally();
    }

    private static void Flip(Draggable ball, bool isFlipped) => ball.GetComponentBelow<SpriteRenderer>()?.FlipX = isFlipped;

    private static bool IsFlipped(Draggable ball) => ball.GetComponentBelow<SpriteRenderer>() is { FlipX: true };
}
