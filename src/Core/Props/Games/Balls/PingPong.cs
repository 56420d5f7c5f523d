using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A ping-pong table at which two people play by themselves. Each stands at one end with a racket in a hand. They begin when a ball is put
/// on a racket or on the table, or is given to one of them. They go on until a racket is taken away.
/// </summary>
[Saved]
public class PingPong : Prop
{
    private const int PLAYERS = 2;
    private const float LONG_FLIGHT = 1.6f; // units
    private const float LONG_FLIGHT_SECONDS = 0.65f;
    private const float SHORT_FLIGHT_SECONDS = 0.55f;
    private const float LEAST_HEIGHT_DIFFERENCE = 0.01f; // units

    public PlayingPlace[] places = [];
    public KeyTag racketKeyTag = null!; // tells a racket from other toys
    public ActionAudioControl[] audioHolder = []; // the two sounds of hits, which take turns
    public bool isPlaying;
    public Draggable? ball; // the one that was served last
    public List<Draggable> racketDraggables = []; // the rackets of both players

    private readonly List<Collider2D> _targets = []; // the areas to which the ball flies one after another, round and round
    private int _targetIndex;
    private int _soundIndex; // the sound of the next hit

    private bool BothHaveRackets => racketDraggables.Count == PLAYERS;

    protected override void Start()
    {
        racketDraggables.Clear();
        foreach (PlayingPlace side in places)
        {
            side.Clear();
            WhenReceived(side.socket, somebody => Join(side, somebody));
            WhenRemoved(side.socket, _ => Leave(side));
            if (side.socket.Elements.FirstOrDefault().OrNone() is { } somebodyThere) Join(side, somebodyThere);
            WhenReceived(side.tableZone.GetComponentBelow<Socket>(), served => Serve(side, served));
        }
        WhenLoaded(EndRally); // if the room was saved during a rally, the ball hangs in the air
    }

    private void Join(PlayingPlace side, SocketHandlerBase somebody)
    {
        if (somebody.GetComponent<CharacterController>() is not { } player) return;
        side.characterController = player;
        WatchHand(side, player.socketData.handRight);
        WatchHand(side, player.socketData.handLeft);
    }

    private void WatchHand(PlayingPlace side, Socket? hand)
    {
        if (hand == null) return;
        side.ForgetHands += WhenReceived(hand, item =>
        {
            TakeRacket(side, item.GetComponent<Draggable>());
            if (IsBall(item, side.ballSocket)) Serve(side, item);
        });
        side.ForgetHands += WhenRemoved(hand, item => LoseRacket(side, item.GetComponent<Draggable>()));
        TakeRacket(side, hand.GetComponentsBelow<Draggable>().Find(IsRacket));
    }

    private void Leave(PlayingPlace side)
    {
        racketDraggables.Remove(side.thisRacketDraggable!);
        side.Clear();
    }

    /// <summary>Lets a player play with a thing, if it is a racket. If they have one already, the new one is their second racket.</summary>
    private void TakeRacket(PlayingPlace side, Draggable? racket)
    {
        if (racket is null || !IsRacket(racket)) return;
        if (side.thisRacketDraggable != null)
        {
            side.duplicatedRacket = racket;
            return;
        }
        if (racket.GetComponentBelow<Socket>() is not { } strings) return;
        side.thisRacketDraggable = racket;
        side.ballSocket = strings;
        side.racketZone = strings.GetComponent<Collider2D>();
        side.ForgetStrings = WhenReceived(strings, item => Serve(side, item));
        racketDraggables.Add(racket);
    }

    private void LoseRacket(PlayingPlace side, Draggable? racket)
    {
        if (racket == side.duplicatedRacket) side.duplicatedRacket = null;
        if (racket is null || racket != side.thisRacketDraggable) return;

        racketDraggables.Remove(racket);
        side.ForgetRacket();
        Draggable? secondRacket = side.duplicatedRacket;
        side.duplicatedRacket = null;
        TakeRacket(side, secondRacket.OrNone());
    }

    /// <summary>
    /// Begins a rally, if both players have rackets. The ball bounces off the other half of the table onto the racket there, and comes back
    /// in the same way. Without two rackets, the ball stays where it was put.
    /// </summary>
    private void Serve(PlayingPlace server, SocketHandlerBase item)
    {
        if (!BothHaveRackets || item.GetComponent<Draggable>() is not { } served) return;
        EndRally(); // drops the ball that was served before
        PlayingPlace other = places[server == places[0] ? 1 : 0];
        _targets.AddRange([other.tableZone, other.racketZone!, server.tableZone, server.racketZone!]);
        _targetIndex = 0;
        _soundIndex = 0;
        ball = served;
        isPlaying = true;
        BallFlight.TakeOff(served);
        served.draggableCollider.IsEnabled = false;
        PlayHitSound();
        FlyTo(served, _targets[_targetIndex]);
    }

    /// <summary>Lets the ball fly to some point of an area.</summary>
    private void FlyTo(Draggable flying, Collider2D target)
    {
        Bounds area = target.Bounds;
        Vector2 from = flying.Transform.PositionXY;
        var to = new Vector2(Chance.Range(area.Min.X, area.Max.X), Chance.Range(area.Min.Y, area.Max.Y));

        // The arc is a multiple of the difference in height. So there has to be one, or the ball would fly straight.
        bool isLevel = MathF.Abs(to.Y - from.Y) < LEAST_HEIGHT_DIFFERENCE;
        if (isLevel) to.Y = from.Y - LEAST_HEIGHT_DIFFERENCE;

        float seconds = Vector2.Distance(from, to) > LONG_FLIGHT ? LONG_FLIGHT_SECONDS : SHORT_FLIGHT_SECONDS;
        flying.Transform.TweenX(to.X, seconds).Eased(Ease.Linear);
        flying.Transform.TweenY(to.Y, seconds).Eased(ArcOver(to.Y - from.Y)).WhenComplete(Hit);
    }

    /// <summary>Makes the curve of a ball that rises above both ends of its way, and comes down on the second.</summary>
    /// <param name="rise">How much higher the second end is, in units. It is negative if the second end is lower, but never 0.</param>
    private static AnimationCurve ArcOver(float rise)
    {
        // How steeply the ball flies at both ends, in units for the whole flight. Where the ends differ by more than a unit, the arc grows
        // with their difference.
        const float START_STEEPNESS = 5;
        const float END_STEEPNESS = -1;

        // The curve leads from 0 to 1, and the flight is the curve times the rise. So slopes are divided by the rise here.
        float slopePerUnit = MathF.Max(MathF.Abs(rise), 1) / rise;
        float startSlope = START_STEEPNESS * slopePerUnit;
        float endSlope = END_STEEPNESS * slopePerUnit;
        return new(new Keyframe(0, 0, startSlope, startSlope), new Keyframe(1, 1, endSlope, endSlope));
    }

    private void Hit()
    {
        if (BothHaveRackets)
        {
            _targetIndex = (_targetIndex + 1) % _targets.Count;
            FlyTo(ball!, _targets[_targetIndex]);
        }
        else
        {
            EndRally();
        }
        PlayHitSound(); // also for the last hit, after which the ball falls
    }

    private void PlayHitSound()
    {
        audioHolder[_soundIndex].Execute();
        _soundIndex = 1 - _soundIndex;
    }

    private void EndRally()
    {
        if (!isPlaying) return;
        isPlaying = false;
        _targets.Clear();
        if (ball == null) return;
        ball.Transform.KillTweens();
        ball.draggableCollider.IsEnabled = true;
        BallFlight.Fall(ball);
    }

    /// <summary>Returns whether a thing fits onto the strings of a racket.</summary>
    private static bool IsBall(SocketHandlerBase item, Socket? strings) => strings != null && item.GetTagData(strings) is not null;

    private bool IsRacket(Draggable thing) => thing.keyTag != null && thing.keyTag == racketKeyTag;

    /// <summary>One end of the table, with the player who stands there.</summary>
    [Saved]
    public class PlayingPlace
    {
        public Socket socket = null!; // where the player stands
        public Collider2D tableZone = null!; // the area on this half of the table in which the ball bounces
        public CharacterController? characterController; // nothing reads this field, but it is part of the save format
        public Collider2D? racketZone; // the area in which the ball meets the racket
        public Socket? ballSocket; // the strings of the racket
        public Draggable? thisRacketDraggable; // the racket that the player plays with
        public Draggable? duplicatedRacket; // a second racket, in the other hand, for when the first is taken away

        /// <summary>Stops listening to the player's hands.</summary>
        internal Action? ForgetHands { get; set; }

        /// <summary>Stops listening to the strings of the racket.</summary>
        internal Action? ForgetStrings { get; set; }

        /// <summary>
        /// Forgets the racket that the player plays with. A save still names its strings and their area, until the player has left.
        /// </summary>
        internal void ForgetRacket()
        {
            ForgetStrings?.Invoke();
            ForgetStrings = null;
            thisRacketDraggable = null;
        }

        /// <summary>Forgets the player and all that they hold.</summary>
        internal void Clear()
        {
            ForgetRacket();
            ForgetHands?.Invoke();
            ForgetHands = null;
            characterController = null;
            racketZone = null;
            ballSocket = null;
            duplicatedRacket = null;
        }
    }
}
