using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A curtain with shy ghosts behind it. At a tap, one of them comes out, flies about the room and returns. While it flies, it can be
/// caught, as <see cref="CorvelleFirstCatchableGhost"/> says.
/// </summary>
/// <remarks>
/// A ghost first fades in and grows at the curtain, then flies, and at last fades out and shrinks at the curtain again. One that is caught
/// stops its flight, shrinks into the catcher, and is put back behind the curtain unseen.
/// </remarks>
public class CorvelleFirstHauntingCurtain : Prop
{
    private const float FADE_SECONDS = 1;
    private const float SECONDS_PER_UNIT = 0.2f; // of flight
    private const int RANDOM_POINTS = 7; // of each flight

    public List<GameObject> ghosts = [];
    public Vector2 minMaxX; // the left and the right end of the area in which the ghosts fly, in the world
    public Vector2 minMaxY; // the lower and the upper end of that area, in the world
    public AudioClip? ghostSound;

    // All ghosts share these, since only one of them is out at a time. When the fader has shown a ghost, the flight of _lastGhost begins.
    private readonly ActionBasicProperty _scaling = new(duration: 1, inDelay: 0, outDelay: 0);
    private ActionModuleSpriteTint _fader = null!;
    private ActionModuleTransformScale _scaler = null!;

    // Together, these two are the area that takes touches.
    private CircleCollider2D? _touchCircle;
    private BoxCollider2D? _touchBox;

    private AudioController? _sound;
    private GameObject? _lastGhost; // the ghost that came out last, also after it has returned
    private Routine? _flight;

    protected override void Start()
    {
        _touchCircle = GetComponent<CircleCollider2D>();
        _touchBox = GetComponentAbove<BoxCollider2D>();
        _fader = new(Color.White, Color.White.WithAlpha(0), recursive: true);
        _scaler = new() { origin = Vector3.Zero };
        _sound = this.AllocateHere(ghostSound);
        WhenTapped(GetComponent<Clickable>(), LetOutGhost);
        _fader.OnExecuteEnd += BeginFlight;
        WhenGone(() => _fader.OnExecuteEnd -= BeginFlight);
        foreach (GameObject ghost in ghosts) Hide(ghost.Transform);
        SetTouchable(true);
    }

    /// <summary>Stops the flight of a ghost that is being caught.</summary>
    public void StopCurrentGhostMovement()
    {
        StopRoutine(_flight);
        if (_lastGhost != null) SetFlying(_lastGhost, false);
    }

    /// <summary>Puts a ghost that was caught back behind the curtain, unseen.</summary>
    public void PutBackCurrentGhost()
    {
        if (_lastGhost != null) Hide(_lastGhost.Transform);
        SetTouchable(true);
    }

    /// <summary>Draws a random way through the room that begins and ends where the ghost is now.</summary>
    public List<Vector2> GenerateRoad(Transform ghost) =>
        WanderingPath.Generate(ghost.PositionXY, RANDOM_POINTS, minMaxX, minMaxY);

    /// <summary>Returns a smoother way: each corner is cut, and only the two ends stay.</summary>
    public List<Vector2> Chaikin(List<Vector2> points)
    {
        List<Vector2> smoother = [];
        WanderingPath.Chaikin(points, smoother);
        return smoother;
    }

    private void LetOutGhost()
    {
        if (DrawFreeGhost() is not { } ghost) return;

        // The last ghost may still be fading away. It is hidden now, because the fader and the scaler go on with the next ghost.
        if (_lastGhost != null) Hide(_lastGhost.Transform);
        _lastGhost = ghost;
        ghost.GetComponent<ActionSpriteAnimator>()?.Resume();
        _fader.Execute(ghost.Transform, FADE_SECONDS, 0);
        _scaler.Execute(ghost.Transform, _scaling);
        SetTouchable(false);
        _sound.OrNone()?.Play();
    }

    /// <summary>Lets the ghost fly, which can be seen by now.</summary>
    private void BeginFlight()
    {
        if (_lastGhost == null) return;
        SetFlying(_lastGhost, true);
        Restart(ref _flight, IE_Fly(_lastGhost.Transform, GenerateRoad(_lastGhost.Transform)));
    }

    private IEnumerator IE_Fly(Transform ghost, List<Vector2> road)
    {
        foreach (Vector2 point in road)
        {
            Vector2 begin = ghost.PositionXY;
            yield return Progress.Over(Vector2.Distance(begin, point) * SECONDS_PER_UNIT, share =>
                ghost.Position = Vector2.Lerp(begin, point, share).WithZ(0));
        }
        ghost.LocalPosition = Vector3.Zero;
        SetFlying(ghost.GameObject, false);
        _fader.Revert(ghost, FADE_SECONDS, 0);
        _scaler.Revert(ghost, _scaling);
        SetTouchable(true);
    }

    /// <summary>Returns a random ghost that may come out, or null if there is none.</summary>
    private GameObject? DrawFreeGhost()
    {
        List<GameObject> free = ghosts.FindAll(ghost =>
            ghost is { IsActiveInHierarchy: true } && ghost.GetComponent<CorvelleFirstCatchableGhost>() is { free: true });
        return free.Count == 0 ? null : free[Chance.Range(0, free.Count)];
    }

    /// <summary>Sets whether a ghost is in flight. Only then can it be caught.</summary>
    private static void SetFlying(GameObject ghost, bool isFlying)
    {
        if (!isFlying) ghost.GetComponent<ActionSpriteAnimator>()?.Pause(); // its pictures began to move when it came out
        ghost.GetComponent<CorvelleFirstCatchableGhost>()?.SetFlying(isFlying);
    }

    /// <summary>Puts a ghost behind the curtain, unseen.</summary>
    private static void Hide(Transform ghost)
    {
        ghost.LocalPosition = Vector3.Zero;
        ghost.LocalScale = Vector3.Zero;
        foreach (SpriteRenderer picture in ghost.GetComponentsBelow<SpriteRenderer>(includeInactive: true))
            picture.SetUnlitColor(Color.White.WithAlpha(0));
    }

    private void SetTouchable(bool isTouchable)
    {
        _touchCircle.OrNone()?.IsEnabled = isTouchable;
        _touchBox.OrNone()?.IsEnabled = isTouchable;
    }
}
