namespace Framework.Extensions;

/// <summary>A finger leads a bee between what stands and hangs in its way. Each tenth of a second in the air is a point.</summary>
[Saved]
public class PhoneJukeObstacles : PhoneMiniGameBase
{
    private const float OVERLAP = 0.1f; // of two blocks, in units
    private const float POINTS_A_SECOND = 10;

    private static readonly Vector3 _parkingPlace = new(100, 100, 0);

    public float blockXLocalPositionLimit = -20; // where a block has left the screen
    public Transform character = null!;
    public PhoneJukeObstaclesObstacleBlock[] obstacleBlocks = [];
    public PhoneJukeObstaclesObstacleBlock startingObstacleBlock = null!;
    public int maxNumberOfActiveBlocks = 5;

    private readonly List<PhoneJukeObstaclesObstacleBlock> _activeObstacleBlocks = []; // from left to right
    private readonly List<PhoneJukeObstaclesObstacleBlock> _inactiveObstacleBlocks = [];
    private BoxCollider2D _characterBoxCollider = null!;
    private bool _controlCharacter; // the finger holds it
    private Vector3 _characterStartingLocalPosition;
    private float _activeTimePassed; // seconds

    public event Action? OnCharacterMoving;

    protected override void Start()
    {
        base.Start();
        OnPlayingGame += PlayingGame;
        _characterBoxCollider = character.GameObject.GetRequiredComponent<BoxCollider2D>();
        _characterStartingLocalPosition = character.LocalPosition;
        ResetGame();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        OnPlayingGame -= PlayingGame;
    }

    public override void StartGame()
    {
        base.StartGame();
        ResetGame();
    }

    public override void StopGame()
    {
        base.StopGame();
        _controlCharacter = false;
    }

    public void ResetGame()
    {
        _activeTimePassed = 0;
        character.LocalPosition = _characterStartingLocalPosition;
        MakeEveryBlockInactive();
        startingObstacleBlock.Transform.LocalPosition = Vector3.Zero;
        startingObstacleBlock.isActive = true;
        _inactiveObstacleBlocks.Remove(startingObstacleBlock);
        _activeObstacleBlocks.Add(startingObstacleBlock);

        LayOutAnother(putInFirstPosition: true);
        while (_activeObstacleBlocks.Count < maxNumberOfActiveBlocks && LayOutAnother(putInFirstPosition: false)) { }
    }

    public void MakeEveryBlockInactive()
    {
        _activeObstacleBlocks.Clear();
        _inactiveObstacleBlocks.Clear();
        foreach (PhoneJukeObstaclesObstacleBlock block in obstacleBlocks) Park(block);
    }

    public void MakeBlockActive(PhoneJukeObstaclesObstacleBlock block, bool putInFirstPosition)
    {
        PhoneJukeObstaclesObstacleBlock neighbour = putInFirstPosition ? _activeObstacleBlocks[0] : _activeObstacleBlocks[^1];
        float step = HalfWidthOf(neighbour) + HalfWidthOf(block) - OVERLAP;
        _activeObstacleBlocks.Insert(putInFirstPosition ? 0 : _activeObstacleBlocks.Count, block);
        block.Transform.LocalPosition = new Vector3(neighbour.Transform.LocalX + (putInFirstPosition ? -step : step), 0, 0);
        block.isActive = true;
        _inactiveObstacleBlocks.Remove(block);
    }

    /// <summary>It has left the screen: another comes, or the same again.</summary>
    public void MakeBlockInactiveAndReplace(PhoneJukeObstaclesObstacleBlock block)
    {
        _activeObstacleBlocks.Remove(block);
        Park(block);
        LayOutAnother(putInFirstPosition: false);
    }

    public void PointerDown(Vector2 position) => _controlCharacter |= _characterBoxCollider.Contains(position);

    public void PointerHold(Vector2 position)
    {
        if (!_controlCharacter) return;
        character.Position = position.WithZ(0);
        _activeTimePassed += Time.Delta;
        Score = (int)(_activeTimePassed * POINTS_A_SECOND);
        OnCharacterMoving?.Invoke();
    }

    public void PointerUp(Vector2 position) => _controlCharacter = false;

    private static float HalfWidthOf(PhoneJukeObstaclesObstacleBlock block) =>
        block.GameObject.GetRequiredComponent<SpriteRenderer>().Bounds.Size.X / 2;

    private void PlayingGame()
    {
        if (phoneMiniGameAnimation.OrNone()?.miniGameCamera is not { } camera) return;
        Vector2 position = camera.ScreenToWorld(Input.PointerPosition);
        if (Input.PointerWentDown) PointerDown(position);
        else if (Input.IsPointerHeld) PointerHold(position);
        else if (Input.PointerWentUp) PointerUp(position);
    }

    private void Park(PhoneJukeObstaclesObstacleBlock block)
    {
        block.isActive = false;
        block.Transform.LocalPosition = _parkingPlace;
        _inactiveObstacleBlocks.Add(block);
    }

    // With too few blocks the way ends early.
    private bool LayOutAnother(bool putInFirstPosition)
    {
        if (_inactiveObstacleBlocks.Count == 0 || _activeObstacleBlocks.Count == 0) return false;
        MakeBlockActive(_inactiveObstacleBlocks[Chance.Range(0, _inactiveObstacleBlocks.Count)], putInFirstPosition);
        return true;
    }
}
