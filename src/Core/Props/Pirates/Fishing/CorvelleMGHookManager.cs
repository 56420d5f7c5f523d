namespace Framework.Custom;

/// <summary>
/// The water of the fishing game, and the rod above it. Where a finger touches the water, the rod throws its hook. The hook then comes back
/// with the first fish or piece of rubbish that it met.
/// </summary>
/// <remarks>
/// A throw has these steps: <see cref="Throw"/> swings the rod back, <see cref="SwingForward"/> swings it forward, and
/// <see cref="ThrowHook"/> lets the hook fly. When the hook has reached its target or has met something, <see cref="ComeBack"/> lets it
/// rest for a moment, <see cref="ReelIn"/> pulls it to the rod, and <see cref="HandOverCatch"/> ends the throw.
/// </remarks>
public class CorvelleMGHookManager : Prop
{
    // The rod first swings back, and then forward.
    private const float SWING_BACK = 10; // degrees
    private const float SWING_FORWARD = -20; // degrees
    private const float SWING_SECONDS = 0.3f; // for each of them
    private const float SECONDS_BEFORE_THROW = 0.2f; // after the rod began to swing forward

    private const float HOOK_SPEED = 7; // units a second
    private const float SECONDS_IN_WATER = 0.4f; // before the hook comes back
    private const float LINE_SCALE_PER_UNIT = 1.72f; // the scale at which the picture of the line is a unit long

    private static readonly Vector3 _reeledInScale = new(1, 0.1f, 1); // of the line while the hook hangs from the rod

    public AudioClip? somethingCaughtSound;
    public AudioClip? fishingRodThrowSound;
    public AudioClip? fishingRodComeBackSound;

    private BoxCollider2D _water = null!; // takes touches; switched off while the hook is out
    private CorvelleMiniGameManager _game = null!;
    private Transform _rod = null!;
    private Transform _hook = null!;
    private Transform _tip = null!; // of the rod, where the hook hangs
    private Transform _line = null!;
    private Collider2D? _barb; // the part of the hook that catches; switched on only while the hook is out
    private Vector3 _target; // where the finger touched the water
    private bool _isComingBack; // from when the hook has met something, or has reached its target
    private CorvelleMGWaterItem? _catch; // what hangs on the hook
    private Routine? _drawingLine;
    private Tween? _throw;
    private AudioController? _rodSound;

    /// <summary>Whether something hangs on the hook. Then nothing else can be caught.</summary>
    public bool HasCatch => _catch != null;

    /// <summary>Whether this is the hook, and not another item in the water.</summary>
    internal bool IsHook(Collider2D touched) => touched == _barb;

    // The water is made as wide as the window, so that a finger finds water everywhere and no fish is out of sight for long.
    protected override void WhenCreated()
    {
        _water = this.GetRequiredComponent<BoxCollider2D>();
        float width = ComponentExtensions.CalculateMainCameraBounds().Width;
        _water.Size = _water.Size with { X = width };
        _water.Offset = _water.Offset with { X = width / 2 };
    }

    protected override void Start()
    {
        _game = GetComponentAbove<CorvelleMiniGameManager>()!;
        _rod = _game.fishingRod.Transform.GetChild(0); // the part that swings
        _hook = _game.hook;
        _tip = _game.hookPosition;
        _line = _tip.GetChild(0);
        _barb = _hook.GetComponent<Collider2D>();
        if (SoundManager.GetSoundManager() is { } sounds && fishingRodThrowSound != null)
            _rodSound = sounds.Allocate(fishingRodThrowSound, lockController: true, is3D: false, Transform);
        WhenPressed(GetComponent<Clickable>(), Throw); // not when tapped, because small children press too long for a tap
        BeforeSave(ResetHook);
        ResetHook();
    }

    /// <summary>
    /// Hangs a fish or a piece of rubbish on the hook that has touched it. Don't call this while the hook <see cref="HasCatch"/>.
    /// </summary>
    public void CaughtSomething(Transform item)
    {
        SoundManager.GetSoundManager()?.Play(somethingCaughtSound);
        _catch = item.GetComponent<CorvelleMGWaterItem>();
        item.SetParent(_game.fishContainer); // there it is drawn in front of the clouds
        _throw?.Kill();
        if (!_isComingBack) ComeBack(); // a hook that is coming back already can still catch something
    }

    /// <summary>Ends a throw at once. The hook hangs from the rod again, and everything that was caught is back in the water.</summary>
    public void ResetHook()
    {
        CancelCalls();
        StopAllRoutines();
        _rod.KillTweens();
        _hook.KillTweens();
        _hook.LocalAngle = 0;
        _rod.LocalAngle = 0;
        _line.LocalPosition = Vector3.Zero;
        _line.LocalAngle = 0;
        HangHookFromRod();

        foreach (CorvelleMGWaterItem item in _game.fishContainer.GetComponentsBelow<CorvelleMGWaterItem>(includeInactive: true))
            item.ResetFish();
        if (_catch != null) _catch.ResetFish();
        _catch = null;
    }

    /// <summary>Swings the rod, and throws the hook to a point of the water.</summary>
    private void Throw(Vector2 point)
    {
        _target = point.WithZ(0);
        _rodSound?.Play(fishingRodThrowSound);
        _water.IsEnabled = false;
        _hook.TweenLocalRotation(-SWING_BACK, SWING_SECONDS); // the hook turns against the rod, and so stays upright
        _rod.TweenLocalRotation(SWING_BACK, SWING_SECONDS).WhenComplete(SwingForward);
    }

    private void SwingForward()
    {
        _rod.TweenLocalRotation(SWING_FORWARD, SWING_SECONDS);
        _hook.TweenLocalRotation(-SWING_FORWARD, SWING_SECONDS);
        CallLater(nameof(ThrowHook), SECONDS_BEFORE_THROW);
    }

    private void ThrowHook()
    {
        _barb?.IsEnabled = true;
        Restart(ref _drawingLine, IE_DrawLine());
        _throw = _hook.TweenPosition(_target, HOOK_SPEED).SpeedBased().Eased(Ease.OutSine).WhenComplete(ComeBack);
    }

    private void ComeBack()
    {
        _isComingBack = true;
        _rodSound?.Stop();
        CallLater(nameof(ReelIn), SECONDS_IN_WATER);
    }

    private void ReelIn()
    {
        _rodSound?.Play(fishingRodComeBackSound);
        Vector3 tip = _tip.Position; // not known before, because the arm that holds the rod still swings after a throw
        _hook.TweenPosition(tip, HOOK_SPEED).SpeedBased().Eased(Ease.OutSine).WhenComplete(HandOverCatch);
    }

    /// <summary>Gives the game what hangs on the hook, which is back at the rod.</summary>
    private void HandOverCatch()
    {
        CorvelleMGWaterItem? caught = _catch.OrNone();
        _catch = null;
        StopRoutine(_drawingLine);
        HangHookFromRod();
        if (caught is not null) _game.ManageCaughtItem(caught.Transform);
    }

    /// <summary>Makes the rod ready for the next throw.</summary>
    private void HangHookFromRod()
    {
        _isComingBack = false;
        _rodSound?.Stop();
        _hook.PositionXY = _tip.PositionXY;
        _line.LocalScale = _reeledInScale;
        _barb?.IsEnabled = false; // so that fish which swim past the rod aren't caught
        _water.IsEnabled = true;
    }

    /// <summary>Stretches the line from the rod to the hook, in every frame.</summary>
    private IEnumerator IE_DrawLine()
    {
        while (true)
        {
            Vector2 way = _hook.PositionXY - _tip.PositionXY;
            _line.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 90; // the line's picture hangs down
            _line.LocalScale = new Vector3(1, way.Length() * LINE_SCALE_PER_UNIT, 1);
            yield return null;
        }
    }
}
