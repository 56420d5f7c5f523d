using Framework.Extensions;

namespace Framework.Custom;

/// <summary>A flying saucer: it comes down from the top of its screen on either side, and tumbles when it is hit.</summary>
[Saved]
public class UFOBot : Behaviour
{
    private const float HALF_TURN = 0.1f; // seconds
    private const int HALF_TURNS = 4;

    // Of each pair, x is on the left and y on the right.
    public ArcadeUFOGame ufoOwner = null!;
    public float ufoDistanceToFlyOnY = 1.856f;
    public float ufoStartingYPosition = 3.065f;
    public float flyingDuration; // seconds
    public Vector2 limitsOnX; // where a flight may end
    public Vector2 ufoStartingXPosition;
    public Collider2D leftRightDelimiterCollider = null!; // the middle of the screen
    public float collapsingDuration = 0.3f;
    public AudioClip? shootUfoAudioClip;

    private AudioController? ufoAudioController;
    private Vector3 _positionUfoToMove;
    private Tween? _ufoMovingTween;

    /// <summary>It flies or tumbles.</summary>
    public bool IsUsed { get; private set; }

    public bool IsInLeftPart { get; private set; }

    /// <summary>In this flight.</summary>
    public int HitPoints { get; private set; }

    /// <summary>It has been hit in this flight.</summary>
    public bool IsCollapsing { get; private set; }

    protected override void Start() => ufoAudioController = this.AllocateHere(shootUfoAudioClip);

    protected override void WhenTriggerEntered(Collider2D other)
    {
        if (other == leftRightDelimiterCollider) IsInLeftPart = !IsInLeftPart;
    }

    public void UfoStartMoving()
    {
        IsInLeftPart = Chance.Range(0, 2) == 0;
        float from = IsInLeftPart ? ufoStartingXPosition.X : ufoStartingXPosition.Y;
        Transform.LocalPosition = new Vector3(from, ufoStartingYPosition, _positionUfoToMove.Z);

        IsUsed = true;
        float to = Chance.Range(0, 2) == 0 ? limitsOnX.X : limitsOnX.Y;
        _positionUfoToMove = new Vector3(to, ufoStartingYPosition - ufoDistanceToFlyOnY, _positionUfoToMove.Z);
        _ufoMovingTween = Transform.TweenLocalPosition(_positionUfoToMove, flyingDuration).WhenComplete(EndFlight);
    }

    public void ShootUfo()
    {
        if (!IsUsed) return;
        ufoAudioController.OrNone()?.Play();
        HitPoints++;
        GetComponent<ParticleSystemEntity>()?.Play();
        if (IsCollapsing) return;

        IsCollapsing = true;
        _ufoMovingTween?.Kill();
        Transform.TweenLocalPosition(_positionUfoToMove with { X = Transform.LocalX }, collapsingDuration).WhenComplete(EndFlight);
        _ufoMovingTween = Transform.TweenLocalRotation(180, HALF_TURN).Looping(HALF_TURNS, LoopKind.BackAndForth);
    }

    /// <summary>It waits above the screen.</summary>
    public void Hide()
    {
        Transform.KillTweens();
        IsUsed = false;
        IsCollapsing = false;
        HitPoints = 0;
        Transform.LocalY = ufoStartingYPosition;
        Transform.LocalAngle = 0;
    }

    private void EndFlight()
    {
        bool gotAway = !IsCollapsing;
        IsUsed = false;
        IsCollapsing = false;
        HitPoints = 0;
        if (gotAway) ufoOwner.IncrementMissedPoints(1);
    }
}
