using Framework.Actions;

namespace Framework.Custom;

/// <summary>Shy ghosts live behind it. At a tap one of them comes out, flies about in loops and goes home again.</summary>
public class CorvelleFirstHauntingCurtain : Prop
{
    private const float FADES_IN = 1;
    private const float SECONDS_PER_UNIT = 0.2f;
    private const int WANDERS = 7; // points of a road

    public List<GameObject> ghosts = [];
    // Where they fly, in the world.
    public Vector2 minMaxX;
    public Vector2 minMaxY;
    public AudioClip? ghostSound;

    private readonly ActionBasicProperty actionBasicProperty = new(duration: 1, inDelay: 0, outDelay: -1);
    private ActionModuleSpriteTint tinter = null!;
    private ActionModuleTransformScale scaler = null!;
    private Clickable? clickable;
    private CircleCollider2D? cc2d;
    private BoxCollider2D? _box;
    private AudioController? soundAc;
    private GameObject? currentGhost; // the one that was released last
    private Routine? _flight;

    protected override void Start()
    {
        cc2d = GetComponent<CircleCollider2D>();
        _box = GetComponentAbove<BoxCollider2D>();
        clickable = GetComponent<Clickable>();
        tinter = new(Color.White, Color.White.WithAlpha(0), recursive: true);
        scaler = new() { origin = Vector3.Zero };
        soundAc = this.AllocateHere(ghostSound);
        WhenTapped(clickable, Clickable_onPointerTap);
        WhenGone(() => tinter.OnExecuteEnd -= HandleTinterEnded);
        foreach (GameObject ghost in ghosts) Hide(ghost.Transform);
        SetOpenToTaps(true);
    }

    /// <summary>Its ghost has been caught.</summary>
    public void StopCurrentGhostMovement()
    {
        StopRoutine(_flight);
        if (currentGhost != null) SetFlying(currentGhost, false);
    }

    /// <summary>A ghost that was caught is at home again, unseen.</summary>
    public void PutBackCurrentGhost()
    {
        if (currentGhost != null) Hide(currentGhost.Transform);
        SetOpenToTaps(true);
    }

    /// <summary>A way through the room that ends where the ghost is now.</summary>
    public List<Vector2> GenerateRoad(Transform ghost) =>
        WanderingRoad.Generate(ghost.PositionXY, WANDERS, minMaxX, minMaxY);

    /// <summary>The same way with each corner cut; its ends stay.</summary>
    public List<Vector2> Chaikin(List<Vector2> points)
    {
        List<Vector2> cut = [];
        WanderingRoad.Chaikin(points, cut);
        return cut;
    }

    private void Clickable_onPointerTap()
    {
        if (DrawGhost() is not { } ghost) return;

        // One that still fades from sight would stay half seen: both effects leave it for the next.
        if (currentGhost != null) Hide(currentGhost.Transform);
        currentGhost = ghost;
        ghost.GetComponent<ActionSpriteAnimator>()?.Resume();
        tinter.Execute(ghost.Transform, FADES_IN, 0);
        scaler.Execute(ghost.Transform, actionBasicProperty);
        SetOpenToTaps(false);
        tinter.OnExecuteEnd += HandleTinterEnded;
        soundAc.OrNone()?.Play();
    }

    private void HandleTinterEnded()
    {
        tinter.OnExecuteEnd -= HandleTinterEnded;
        if (currentGhost == null) return;
        SetFlying(currentGhost, true);
        Restart(ref _flight, FlyAnimation(currentGhost.Transform, GenerateRoad(currentGhost.Transform)));
    }

    private IEnumerator FlyAnimation(Transform ghost, List<Vector2> road)
    {
        foreach (Vector2 point in road)
        {
            Vector2 begin = ghost.PositionXY;
            yield return Progress.Over(Vector2.Distance(begin, point) * SECONDS_PER_UNIT, way =>
                ghost.Position = Vector2.Lerp(begin, point, way).WithZ(0));
        }
        ghost.LocalPosition = Vector3.Zero;
        SetFlying(ghost.GameObject, false);
        tinter.Revert(ghost, FADES_IN, 0);
        scaler.Revert(ghost, actionBasicProperty);
        SetOpenToTaps(true);
    }

    private GameObject? DrawGhost()
    {
        List<GameObject> free = ghosts.FindAll(ghost =>
            ghost is { IsActiveInHierarchy: true } && ghost.GetComponent<CorvelleFirstCatchableGhost>() is { free: true });
        return free.Count == 0 ? null : free[Chance.Range(0, free.Count)];
    }

    private static void SetFlying(GameObject ghost, bool isFlying)
    {
        ActionSpriteAnimator? wings = ghost.GetComponent<ActionSpriteAnimator>();
        if (!isFlying) wings?.Pause();
        ghost.GetComponent<CorvelleFirstCatchableGhost>()?.IsInReach = isFlying;
    }

    private static void Hide(Transform ghost)
    {
        ghost.LocalPosition = Vector3.Zero;
        ghost.LocalScale = Vector3.Zero;
        foreach (SpriteRenderer picture in ghost.GetComponentsBelow<SpriteRenderer>(includeInactive: true))
            picture.SetUnlitColor(Color.White.WithAlpha(0));
    }

    private void SetOpenToTaps(bool isOpen)
    {
        cc2d.OrNone()?.IsEnabled = isOpen;
        _box.OrNone()?.IsEnabled = isOpen;
    }
}
