using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// One of the flying saucers in the arcade game of <see cref="ArcadeUFOGame"/>. It comes down the left or the right half of the screen, or
/// crosses from one to the other. When it is hit, it tumbles and falls.
/// </summary>
[Saved]
public class UFOBot : Behaviour
{
    private const float HALF_TURN_SECONDS = 0.1f;
    private const int HALF_TURNS = 4; // an even number, so that the saucer is upright again in the end

    // Positions are in units from the pivot of the cabinet. Each Vector2 contains two horizontal ones: X in the left half of the screen,
    // and Y in the right half.
    public ArcadeUFOGame ufoOwner = null!;
    public float ufoDistanceToFlyOnY = 1.856f; // units that the saucer comes down
    public float ufoStartingYPosition = 3.065f; // above the visible part of the screen
    public float flyingDuration; // seconds of a flight, if nobody hits the saucer
    public Vector2 limitsOnX; // where a flight may end
    public Vector2 ufoStartingXPosition; // where a flight may begin
    public Collider2D leftRightDelimiterCollider = null!; // a line down the middle of the screen
    public float collapsingDuration = 0.3f; // seconds that the saucer falls after it was hit
    public AudioClip? shootUfoAudioClip;

    private AudioController? _hitSound;
    private Vector3 _endOfFlight; // a position like those above
    private Tween? _flight;

    /// <summary>Whether the saucer is on the screen, flying or falling.</summary>
    public bool IsUsed { get; private set; }

    /// <summary>
    /// Whether the saucer is in the left half of the screen. It crosses the middle line once at most in a flight, because it flies
    /// straight, and falls straight down.
    /// </summary>
    public bool IsInLeftPart { get; private set; }

    /// <summary>How often the saucer was hit in this flight.</summary>
    public int HitPoints { get; private set; }

    /// <summary>Whether the saucer was hit, and falls.</summary>
    public bool IsCollapsing { get; private set; }

    protected override void Start() => _hitSound = this.AllocateHere(shootUfoAudioClip);

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other == leftRightDelimiterCollider) IsInLeftPart = !IsInLeftPart;
    }

    /// <summary>Starts a flight. Chance decides in which half of the screen it begins, and in which it ends.</summary>
    public void UfoStartMoving()
    {
        IsInLeftPart = Chance.Range(0, 2) == 0;
        float startX = IsInLeftPart ? ufoStartingXPosition.X : ufoStartingXPosition.Y;
        Transform.LocalPosition = new Vector3(startX, ufoStartingYPosition, 0);

        IsUsed = true;
        bool endsOnTheLeft = Chance.Range(0, 2) == 0;
        float endX = endsOnTheLeft ? limitsOnX.X : limitsOnX.Y;
        _endOfFlight = new Vector3(endX, ufoStartingYPosition - ufoDistanceToFlyOnY, 0);
        _flight = Transform.TweenLocalPosition(_endOfFlight, flyingDuration).WhenComplete(EndFlight);
    }

    /// <summary>
    /// Hits the saucer. At the first hit it tumbles, and falls straight down to the height at which its flight would have ended.
    /// </summary>
    public void ShootUfo()
    {
        if (!IsUsed) return;
        _hitSound.OrNone()?.Play();
        HitPoints++;
        GetComponent<ParticleSystemEntity>()?.Play();
        if (IsCollapsing) return;

        IsCollapsing = true;
        _flight?.Kill();
        Vector3 ground = _endOfFlight with { X = Transform.LocalX };
        Transform.TweenLocalPosition(ground, collapsingDuration).WhenComplete(EndFlight);
        Transform.TweenLocalRotation(180, HALF_TURN_SECONDS).Looping(HALF_TURNS, LoopKind.BackAndForth);
    }

    /// <summary>Ends the flight without counting it, and puts the saucer back above the screen.</summary>
    public void Hide()
    {
        Transform.KillTweens();
        ForgetFlight();
        Transform.LocalY = ufoStartingYPosition;
        Transform.LocalAngle = 0;
    }

    private void EndFlight()
    {
        bool gotAway = !IsCollapsing;
        ForgetFlight();
        if (gotAway) ufoOwner.IncrementMissedPoints(1);
    }

    private void ForgetFlight()
    {
        IsUsed = false;
        IsCollapsing = false;
        HitPoints = 0;
    }
}
