using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A table at which two people play by themselves. Each stands in a place of theirs with a racket in a hand; a ball on either
/// racket begins the rally, and so does one that a player is given, or that is put onto the table. It lasts until a racket is taken away.
/// </summary>
[Saved]
public class PingPong : Prop
{
    private const int PLAYERS = 2;
    private const float FAR = 1.6f; // units
    private const float FAR_FLIGHT = 0.65f; // seconds
    private const float FLIGHT = 0.55f; // seconds
    private const float LEAST_RISE = 0.01f; // units: the ball flies in an arc to a point as high as itself, too

    public PlayingPlace[] places = [];
    public KeyTag racketKeyTag = null!;
    public ActionAudioControl[] audioHolder = []; // in turn, at each hit
    public bool isPlaying;
    public Draggable? ball;
    public List<Draggable> racketDraggables = [];

    private readonly List<Collider2D> colliders = []; // where the ball flies to, round and round
    private int currentCollider;
    private int audioIndex;
    private Tween? tween;

    protected override void Start()
    {
        racketDraggables.Clear();
        foreach (PlayingPlace place in places)
        {
            place.Clear();
            WhenReceived(place.socket, somebody => Join(place, somebody));
            WhenRemoved(place.socket, _ => Leave(place));
            if (place.socket.Elements.FirstOrDefault().OrNone() is { } first) Join(place, first);
            WhenReceived(place.tableZone.GetComponentBelow<Socket>(), ball => Serve(place, ball));
        }
        WhenLoaded(EndRally); // saved in the middle of one, the ball hangs in the air
    }

    private void Join(PlayingPlace place, SocketHandlerBase somebody)
    {
        if (somebody.GetComponent<CharacterController>() is not { } player) return;
        place.characterController = player;
        foreach (Socket? hand in (ReadOnlySpan<Socket?>)[player.socketData.handRight, player.socketData.handLeft])
        {
            if (hand == null) continue;
            place.Forget += WhenReceived(hand, item => TakeRacket(place, item.GetComponent<Draggable>()));
            place.Forget += WhenReceived(hand, item => { if (IsBall(item, place.ballSocket)) Serve(place, item); });
            place.Forget += WhenRemoved(hand, item => LoseRacket(place, item.GetComponent<Draggable>()));
            TakeRacket(place, hand.GetComponentsBelow<Draggable>().Find(IsRacket));
        }
    }

    private void Leave(PlayingPlace place)
    {
        LayDown(place);
        place.Forget?.Invoke();
        place.Clear();
    }

    private void TakeRacket(PlayingPlace place, Draggable? racket)
    {
        if (racket is null || !IsRacket(racket)) return;
        if (place.thisRacketDraggable != null)
        {
            place.duplicatedRacket = racket;
            return;
        }
        if (racket.GetComponentBelow<Socket>() is not { } strings) return;
        place.thisRacketDraggable = racket;
        place.ballSocket = strings;
        place.racketZone = strings.GetComponent<Collider2D>();
        place.ForgetRacket = WhenReceived(strings, item => Serve(place, item));
        racketDraggables.Add(racket);
    }

    private void LoseRacket(PlayingPlace place, Draggable? racket)
    {
        if (racket == place.duplicatedRacket) place.duplicatedRacket = null;
        if (racket is null || racket != place.thisRacketDraggable) return;
        LayDown(place);
        Draggable? other = place.duplicatedRacket;
        place.duplicatedRacket = null;
        TakeRacket(place, other.OrNone());
    }

    private void LayDown(PlayingPlace place)
    {
        racketDraggables.Remove(place.thisRacketDraggable!);
        place.ForgetRacket?.Invoke();
        place.thisRacketDraggable = null;
        place.ForgetRacket = null;
    }

    private void Serve(PlayingPlace server, SocketHandlerBase item)
    {
        if (racketDraggables.Count != PLAYERS || item.GetComponent<Draggable>() is not { } served) return;
        EndRally(); // of the ball before
        PlayingPlace other = places[server == places[0] ? 1 : 0];
        colliders.AddRange([other.tableZone, other.racketZone!, server.tableZone, server.racketZone!]);
        ball = served;
        isPlaying = true;
        currentCollider = 0;
        audioIndex = 0;
        BallFlight.TakeOff(served);
        served.draggableCollider.IsEnabled = false;
        audioHolder[audioIndex].Execute();
        FlyTo(served, colliders[currentCollider]);
    }

    private void FlyTo(Draggable flying, Collider2D zone)
    {
        Bounds area = zone.Bounds;
        Vector2 from = flying.Transform.PositionXY;
        var to = new Vector2(Chance.Range(area.Min.X, area.Max.X), Chance.Range(area.Min.Y, area.Max.Y));
        if (MathF.Abs(to.Y - from.Y) < LEAST_RISE) to.Y = from.Y - LEAST_RISE;
        float seconds = Vector2.Distance(from, to) > FAR ? FAR_FLIGHT : FLIGHT;
        flying.Transform.TweenX(to.X, seconds).Eased(Ease.Linear);
        tween = flying.Transform.TweenY(to.Y, seconds).Eased(ArcOver(to.Y - from.Y)).WhenComplete(Hit);
    }

    /// <summary>It rises above both ends, and comes down on the second.</summary>
    private static AnimationCurve ArcOver(float rise)
    {
        const float UP = 5;
        const float DOWN = -1;
        float steepness = MathF.Sign(rise) / MathF.Min(MathF.Abs(rise), 1);
        return new(new Keyframe(0, 0, UP * steepness, UP * steepness), new Keyframe(1, 1, DOWN * steepness, DOWN * steepness));
    }

    private void Hit()
    {
        if (racketDraggables.Count == PLAYERS)
        {
            currentCollider = (currentCollider + 1) % colliders.Count;
            FlyTo(ball!, colliders[currentCollider]);
        }
        else
        {
            EndRally();
        }
        audioIndex = 1 - audioIndex;
        audioHolder[audioIndex].Execute();
    }

    private void EndRally()
    {
        if (!isPlaying) return;
        isPlaying = false;
        colliders.Clear();
        tween = null;
        if (ball == null) return;
        ball.Transform.KillTweens();
        ball.draggableCollider.IsEnabled = true;
        BallFlight.Fall(ball);
    }

    private static bool IsBall(SocketHandlerBase item, Socket? strings) => strings != null && item.GetTagData(strings) is not null;

    private bool IsRacket(Draggable thing) => thing.keyTag != null && thing.keyTag == racketKeyTag;

    /// <summary>One side of the table, and who plays there.</summary>
    [Saved]
    public class PlayingPlace
    {
        public Socket socket = null!;
        public Collider2D tableZone = null!; // its half, where the ball lands
        public CharacterController? characterController; // only the save format asks for it
        public Collider2D? racketZone; // where the ball meets the racket
        public Socket? ballSocket; // the racket's strings
        public Draggable? thisRacketDraggable;
        public Draggable? duplicatedRacket; // in the other hand, for when the first is taken away

        internal Action? Forget { get; set; }

        internal Action? ForgetRacket { get; set; }

        internal void Clear()
        {
            characterController = null;
            racketZone = null;
            ballSocket = null;
            thisRacketDraggable = null;
            duplicatedRacket = null;
            Forget = null;
            ForgetRacket = null;
        }
    }
}
