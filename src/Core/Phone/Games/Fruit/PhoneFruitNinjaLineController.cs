using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// The blade in the phone's slicing game, which follows the finger with a trail of sparks. It slices if it moves fast enough. Fruit that is
/// sliced in one stroke gives extra points. A stroke ends when the finger rests, is lifted, or turns back to the left or right. A finger
/// that moves straight up or down begins a new stroke in each frame, and so gets no extra points.
/// </summary>
[Saved]
public class PhoneFruitNinjaLineController : Behaviour
{
    private const float REST_DISTANCE = 0.01f; // units: a finger that moves less in a frame rests
    private const float SPARKS_PER_UNIT = 10;

    public ParticleSystemEntity? psEntity; // the trail

    // The blade slices if it moves faster than this. The speed is measured in an odd way: the units that the blade moves in a frame are
    // multiplied by the frame's seconds, and not divided. So at twice the frame rate, a finger has to be four times as fast. The number is
    // saved, so this can't be corrected.
    public float minCuttingVelocity = 0.0015f;

    private readonly List<PhoneFruitNinjaItem> _slicedItems = []; // in this stroke
    private Collider2D? _edge; // what it touches is sliced
    private ActionAudioControl? _comboSound; // the first sound below this object: played when a stroke has given extra points
    private PhoneFruitNinja? _game;
    private PhoneMiniGameAnimation? _stage;
    private Vector2 _previousPosition; // where the finger was in the last frame in which it moved
    private float _previousStepX; // how far the blade moved to the right in that frame; negative for a step to the left
    private bool _hasRested; // whether the finger has rested since it was last fast enough to slice; this has ended the stroke

    protected override void Start()
    {
        _edge = GetComponent<Collider2D>();
        if (_edge is null) Log.Error("You need to put a collider on the line GameObject", this);
        _comboSound = GetComponentBelow<ActionAudioControl>();
        _game = GetComponentAbove<PhoneFruitNinja>();
        _stage = GetComponentAbove<PhoneMiniGameAnimation>();
        _game?.OnGameStarted += HandleGameStarted;
        _game?.OnPlayingGame += HandlePlayingGame;
    }

    protected override void WhenDestroyed()
    {
        _game?.OnGameStarted -= HandleGameStarted;
        _game?.OnPlayingGame -= HandlePlayingGame;
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.GameObject.GetComponent<PhoneFruitNinjaItem>() is not { } item || _slicedItems.Contains(item)) return;
        item.SliceItem();
        _slicedItems.Add(item);
    }

    public void HandleGameStarted()
    {
        SwitchOff();
        _slicedItems.Clear(); // the last game may have ended in the middle of a stroke
    }

    /// <summary>Follows the finger. The phone's games read it themselves, because the input for rooms is off while they run.</summary>
    public void HandlePlayingGame()
    {
        if (_stage?.miniGameCamera is not { } camera) return;
        Vector2 position = camera.ScreenToWorld(Input.PointerPosition);
        if (Input.PointerWentDown) PointerDown(position);
        else if (Input.IsPointerHeld) PointerHold(position);
        else if (Input.PointerWentUp) PointerUp();
    }

    public void PointerDown(Vector2 position)
    {
        if (_game is not { gameIsRunning: true }) return;
        _previousPosition = position;
        _previousStepX = 0;
        Transform.Position = position.WithZ(0);
    }

    public void PointerHold(Vector2 position)
    {
        if (_game is not { gameIsRunning: true }) return;
        bool isStill = Vector2.Distance(Transform.PositionXY, position) < REST_DISTANCE;
        if (isStill) Rest();
        else MoveTo(position);
    }

    public void PointerUp()
    {
        if (_game is not { gameIsRunning: true }) return;
        SwitchOff();
        EndStroke();
    }

    private void Rest()
    {
        if (!_hasRested) EndStroke();
        _hasRested = true;
    }

    private void MoveTo(Vector2 position)
    {
        bool hasTurnedBack = StepTo(position);
        float velocity = (position - _previousPosition).Length() * Time.Delta; // measured like minCuttingVelocity
        bool isSlicing = velocity > minCuttingVelocity;
        if (isSlicing) _hasRested = false;
        StretchEdgeTo(_previousPosition);
        _edge?.IsEnabled = isSlicing;
        _previousPosition = position;
        if (hasTurnedBack) EndStroke();
        SetTrail(SPARKS_PER_UNIT);
    }

    /// <summary>Moves the blade to the finger.</summary>
    /// <returns>Whether the blade doesn't go on to the side to which it went before.</returns>
    private bool StepTo(Vector2 position)
    {
        float previousX = Transform.X;
        Transform.Position = position.WithZ(0);
        float stepX = Transform.X - previousX;
        bool goesOn = stepX * _previousStepX > 0;
        _previousStepX = stepX;
        return !goesOn;
    }

    /// <summary>Stretches the blade's edge back to where the finger was in the last frame. A fast finger would jump over fruit.</summary>
    private void StretchEdgeTo(Vector2 point)
    {
        if (_edge is EdgeCollider2D edge) edge.Points = [Transform.ToLocal(point), Vector2.Zero];
    }

    private void SwitchOff()
    {
        SetTrail(sparksPerUnit: 0);
        _edge?.IsEnabled = false;
    }

    private void SetTrail(float sparksPerUnit) =>
        psEntity.OrNone()?.GeneratedParticleSystem.Emission.RateOverDistance = sparksPerUnit;

    /// <summary>Counts the extra points for all that was sliced in this stroke, and plays a sound if there are any.</summary>
    private void EndStroke()
    {
        int scoreBefore = _game?.Score ?? 0;
        _game?.CalculateComboBonusScore(_slicedItems);
        if (_game?.Score > scoreBefore) _comboSound.OrNone()?.Execute();
        _slicedItems.Clear();
    }
}
