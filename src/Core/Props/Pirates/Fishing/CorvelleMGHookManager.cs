namespace Framework.Custom;

/// <summary>The water of the fishing game: where a finger touches it, the hook flies, and comes back with what it meets.</summary>
public class CorvelleMGHookManager : Prop
{
    private const float SWING_BACK = 10; // degrees
    private const float SWING_OUT = -20; // degrees
    private const float SWINGS_IN = 0.3f; // seconds
    private const float THROWS_AFTER = 0.2f; // seconds
    private const float STAYS_OUT = 0.4f; // seconds
    private const float HOOK_SPEED = 7; // units a second
    private const float LINE_SCALE = 1.72f; // for a unit of line
    private static readonly Vector3 _reeledIn = new(1, 0.1f, 1); // the line's scale

    public AudioClip? somethingCaughtSound;
    public AudioClip? fishingRodThrowSound;
    public AudioClip? fishingRodComeBackSound;

    private BoxCollider2D _water = null!;
    private CorvelleMiniGameManager _manager = null!;
    private Transform rod = null!;
    private Transform hook = null!;
    private Transform hookPosition = null!;
    private Transform rodString = null!;
    private Collider2D? _barb; // what fish touch of the hook
    private Vector3 toPos;
    private bool hookIsCommingBack;
    private CorvelleMGWaterItem? onHookItem;
    private Routine? _line;
    private Tween? throwTween;
    private AudioController? _sounds;

    public bool HasCatch => onHookItem != null;

    // However wide the window is, a finger finds water everywhere, and no fish is long out of sight.
    protected override void WhenCreated()
    {
        _water = this.GetRequiredComponent<BoxCollider2D>();
        float width = ComponentExtensions.CalculateMainCameraBounds().Width;
        _water.Size = _water.Size with { X = width };
        _water.Offset = _water.Offset with { X = width / 2 };
    }

    protected override void Start()
    {
        _manager = GetComponentAbove<CorvelleMiniGameManager>()!;
        rod = _manager.fishingRod.Transform.GetChild(0);
        hook = _manager.hook;
        hookPosition = _manager.hookPosition;
        rodString = hookPosition.GetChild(0);
        _barb = hook.GetComponent<Collider2D>();
        _sounds = SoundManager.GetSoundManager() is { } manager && fishingRodThrowSound != null
            ? manager.Allocate(fishingRodThrowSound, lockController: true, is3D: false, Transform) : null;
        // At the press already: a small child's tap is a long one.
        WhenPressed(GetComponent<Clickable>(), Throw);
        BeforeSave(ResetHook);
        ResetHook();
    }

    /// <summary>An item has touched the hook, which takes it along.</summary>
    public void CaughtSomething(Transform item)
    {
        SoundManager.GetSoundManager()?.Play(somethingCaughtSound);
        onHookItem = item.GetComponent<CorvelleMGWaterItem>();
        item.SetParent(_manager.fishContainer); // out of the water, it comes before the clouds
        throwTween?.Kill();
        if (!hookIsCommingBack) TurnBack();
    }

    /// <summary>The rod is upright again, the hook hangs from it, and all that it has caught is back in the water.</summary>
    public void ResetHook()
    {
        CancelCalls();
        StopAllRoutines();
        rod.KillTweens();
        hook.KillTweens();
        rod.LocalAngle = hook.LocalAngle = 0;
        rodString.LocalPosition = Vector3.Zero;
        rodString.LocalAngle = 0;
        Rest();

        foreach (CorvelleMGWaterItem item in _manager.fishContainer.GetComponentsBelow<CorvelleMGWaterItem>(includeInactive: true))
            item.ResetFish();
        if (onHookItem != null) onHookItem.ResetFish();
        onHookItem = null;
    }

    private void Throw(Vector2 point)
    {
        toPos = point.WithZ(0);
        _sounds?.Play(fishingRodThrowSound);
        _water.IsEnabled = false; // until the hook is back
        hook.TweenLocalRotation(-SWING_BACK, SWINGS_IN);
        rod.TweenLocalRotation(SWING_BACK, SWINGS_IN).WhenComplete(() =>
        {
            rod.TweenLocalRotation(SWING_OUT, SWINGS_IN);
            hook.TweenLocalRotation(-SWING_OUT, SWINGS_IN);
            CallLater(nameof(ThrowHook), THROWS_AFTER);
        });
    }

    private void ThrowHook()
    {
        _barb?.IsEnabled = true;
        Restart(ref _line, IE_DrawLine());
        throwTween = hook.TweenPosition(toPos, HOOK_SPEED).SpeedBased().Eased(Ease.OutSine).WhenComplete(TurnBack);
    }

    private void TurnBack()
    {
        hookIsCommingBack = true;
        _sounds?.Stop();
        CallLater(nameof(PlayCameBackSound), STAYS_OUT);
        CallLater(nameof(ReelIn), STAYS_OUT);
    }

    // Only now is it known where the rod's tip is: an arm that has just thrown still swings.
    private void ReelIn() =>
        hook.TweenPosition(hookPosition.Position, HOOK_SPEED).SpeedBased().Eased(Ease.OutSine).WhenComplete(Arrive);

    private void PlayCameBackSound() => _sounds?.Play(fishingRodComeBackSound);

    private void Arrive()
    {
        CorvelleMGWaterItem? caught = onHookItem.OrNone();
        onHookItem = null;
        StopRoutine(_line);
        Rest();
        if (caught is not null) _manager.ManageCaughtItem(caught.Transform);
    }

    private void Rest()
    {
        hookIsCommingBack = false;
        _sounds?.Stop();
        hook.PositionXY = hookPosition.PositionXY;
        rodString.LocalScale = _reeledIn;
        _barb?.IsEnabled = false; // or a fish that swims into the rod would be caught by nobody
        _water.IsEnabled = true;
    }

    private IEnumerator IE_DrawLine()
    {
        while (true)
        {
            Vector2 way = hook.PositionXY - rodString.PositionXY;
            rodString.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 90;
            rodString.LocalScale = new Vector3(1, Vector2.Distance(hookPosition.PositionXY, hook.PositionXY) * LINE_SCALE, 1);
            yield return null;
        }
    }
}
