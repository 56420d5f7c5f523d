using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// The blade that follows the finger. It cuts while it moves, and what it cuts in one stroke counts together. The first sound
/// below it cheers a stroke that has cut several.
/// </summary>
[Saved]
public class PhoneFruitNinjaLineController : Behaviour
{
    private const float STILL = 0.01f; // units
    private const float SPARKS_A_UNIT = 10;

    public ParticleSystemEntity? psEntity;
    public float minCuttingVelocity = 0.0015f; // units of a frame, times its seconds

    private readonly List<PhoneFruitNinjaItem> _itemsInCombo = [];
    private Collider2D? _lineCollider;
    private ActionAudioControl? _cheer;
    private PhoneFruitNinja? _phoneFruitNinja;
    private PhoneMiniGameAnimation? _phoneMiniGameAnimation;
    private float _oldDirection;
    private float _newDirection;
    private float _oldXPos;
    private Vector2 _previousPosition;
    private bool _isStaticAfterMoving;

    protected override void Start()
    {
        _lineCollider = GetComponent<Collider2D>();
        if (_lineCollider is null) Log.Error("You need to put a collider on the line GameObject", this);
        _cheer = GetComponentBelow<ActionAudioControl>();
        _phoneFruitNinja = GetComponentAbove<PhoneFruitNinja>();
        _phoneMiniGameAnimation = GetComponentAbove<PhoneMiniGameAnimation>();
        _phoneFruitNinja?.OnGameStarted += HandleGameStarted;
        _phoneFruitNinja?.OnPlayingGame += HandlePlayingGame;
    }

    protected override void WhenDestroyed()
    {
        _phoneFruitNinja?.OnGameStarted -= HandleGameStarted;
        _phoneFruitNinja?.OnPlayingGame -= HandlePlayingGame;
    }

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.GameObject.GetComponent<PhoneFruitNinjaItem>() is not { } item || _itemsInCombo.Contains(item)) return;
        item.SliceItem();
        _itemsInCombo.Add(item);
    }

    public void HandleGameStarted()
    {
        Rest();
        _itemsInCombo.Clear(); // the last game may have ended in the middle of a stroke
    }

    // The phone's games read the finger themselves, since the room's input is off.
    public void HandlePlayingGame()
    {
        if (_phoneMiniGameAnimation?.miniGameCamera is not { } camera) return;
        Vector2 position = camera.ScreenToWorld(Input.PointerPosition);
        if (Input.PointerWentDown) PointerDown(position);
        else if (Input.IsPointerHeld) PointerHold(position);
        else if (Input.PointerWentUp) PointerUp();
    }

    public void PointerDown(Vector2 position)
    {
        if (_phoneFruitNinja is not { gameIsRunning: true }) return;
        _previousPosition = position;
        Transform.Position = position.WithZ(0);
    }

    public void PointerHold(Vector2 position)
    {
        if (_phoneFruitNinja is not { gameIsRunning: true }) return;
        if (Vector2.Distance(Transform.PositionXY, position) < STILL)
        {
            if (_isStaticAfterMoving) return;
            _isStaticAfterMoving = true;
            CloseCombo();
            return;
        }

        _oldDirection = Transform.X - _oldXPos;
        _oldXPos = Transform.X;
        Transform.Position = position.WithZ(0);
        _newDirection = Transform.X - _oldXPos;

        float way = (position - _previousPosition).Length() * Time.Delta;
        bool isCutting = way > minCuttingVelocity;
        if (isCutting) _isStaticAfterMoving = false;
        ReachBackTo(_previousPosition);
        _lineCollider?.IsEnabled = isCutting;
        if (way > 0 && _oldDirection * _newDirection <= 0) CloseCombo();
        _previousPosition = position;
        SetTrail(SPARKS_A_UNIT);
    }

    public void PointerUp()
    {
        if (_phoneFruitNinja is not { gameIsRunning: true }) return;
        Rest();
        CloseCombo();
    }

    // A fast finger leaps over fruit between two frames.
    private void ReachBackTo(Vector2 point)
    {
        if (_lineCollider is EdgeCollider2D edge) edge.Points = [Transform.ToLocal(point), Vector2.Zero];
    }

    private void Rest()
    {
        SetTrail(0);
        _lineCollider?.IsEnabled = false;
    }

    private void SetTrail(float sparksAUnit) =>
        psEntity.OrNone()?.GeneratedParticleSystem.Emission.RateOverDistance = sparksAUnit;

    private void CloseCombo()
    {
        int before = _phoneFruitNinja?.Score ?? 0;
        _phoneFruitNinja?.CalculateComboBonusScore(_itemsInCombo);
        if (_phoneFruitNinja?.Score > before) _cheer.OrNone()?.Execute();
        _itemsInCombo.Clear();
    }
}
