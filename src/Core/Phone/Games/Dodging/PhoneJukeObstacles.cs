namespace Framework.Extensions;

/// <summary>
/// A game on the toy phone in which a finger leads a bee past obstacles that stand and hang in its way. The game ends when the bee touches
/// one. While the finger holds the bee, the landscape slides past, and the child gets ten points a second.
/// </summary>
/// <remarks>
/// The landscape is a row of blocks, side by side. Each block slides to the left by itself while the finger holds the bee. When it has left
/// the screen, it calls <see cref="MakeBlockInactiveAndReplace"/>: it goes into reserve, and a random one from there is put at the right
/// end.
/// </remarks>
[Saved]
public class PhoneJukeObstacles : PhoneMiniGameBase
{
    private const float BLOCK_OVERLAP = 0.1f; // units, so that no gap is seen between two blocks
    private const float POINTS_PER_SECOND = 10;

    private static readonly Vector3 _reservePosition = new(100, 100, 0); // far from what the game's camera sees

    public float blockXLocalPositionLimit = -20; // units: a block whose middle is further left has left the screen; the blocks ask for this
    public Transform character = null!; // the bee
    public PhoneJukeObstaclesObstacleBlock[] obstacleBlocks = []; // all blocks, with the starting one
    public PhoneJukeObstaclesObstacleBlock startingObstacleBlock = null!; // has no obstacles
    public int maxNumberOfActiveBlocks = 5; // how long the row is

    private readonly List<PhoneJukeObstaclesObstacleBlock> _row = []; // from left to right
    private readonly List<PhoneJukeObstaclesObstacleBlock> _reserve = [];
    private BoxCollider2D _beeGrip = null!; // where a finger gets hold of the bee
    private bool _isBeeHeld;
    private Vector3 _beeStartPosition;
    private float _secondsHeld; // in this game

    /// <summary>A finger holds the bee. This is raised in each frame, and makes the blocks slide on.</summary>
    public event Action? OnCharacterMoving;

    protected override void Start()
    {
        base.Start();
        OnPlayingGame += PlayingGame;
        _beeGrip = character.GameObject.GetRequiredComponent<BoxCollider2D>();
        _beeStartPosition = character.LocalPosition;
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
        _isBeeHeld = false;
    }

    /// <summary>Puts the bee back, and lays out a new row: the starting block, one on its left, and others on its right.</summary>
    public void ResetGame()
    {
        _secondsHeld = 0;
        character.LocalPosition = _beeStartPosition;
        MakeEveryBlockInactive();
        startingObstacleBlock.Transform.LocalPosition = Vector3.Zero;
        startingObstacleBlock.isActive = true;
        _reserve.Remove(startingObstacleBlock);
        _row.Add(startingObstacleBlock);

        AddRandomBlock(putInFirstPosition: true);
        while (_row.Count < maxNumberOfActiveBlocks && _reserve.Count > 0) AddRandomBlock(putInFirstPosition: false);
    }

    /// <summary>Takes all blocks out of the row, and puts them into reserve.</summary>
    public void MakeEveryBlockInactive()
    {
        _row.Clear();
        _reserve.Clear();
        foreach (PhoneJukeObstaclesObstacleBlock block in obstacleBlocks) PutIntoReserve(block);
    }

    /// <summary>Takes a block out of the reserve, and adds it to the row.</summary>
    /// <param name="putInFirstPosition">True for the left end of the row, false for the right end.</param>
    public void MakeBlockActive(PhoneJukeObstaclesObstacleBlock block, bool putInFirstPosition)
    {
        PhoneJukeObstaclesObstacleBlock neighbour = putInFirstPosition ? _row[0] : _row[^1];
        float distance = HalfWidthOf(neighbour) + HalfWidthOf(block) - BLOCK_OVERLAP;
        float x = neighbour.Transform.LocalX + (putInFirstPosition ? -distance : distance);
        block.Transform.LocalPosition = new Vector3(x, 0, 0);
        block.isActive = true;
        _reserve.Remove(block);
        if (putInFirstPosition) _row.Insert(0, block);
        else _row.Add(block);
    }

    /// <summary>Takes away a block that has left the screen, and adds a random one to the right end. It may be the same one.</summary>
    public void MakeBlockInactiveAndReplace(PhoneJukeObstaclesObstacleBlock block)
    {
        _row.Remove(block);
        PutIntoReserve(block);
        AddRandomBlock(putInFirstPosition: false);
    }

    public void PointerDown(Vector2 position)
    {
        if (_beeGrip.Contains(position)) _isBeeHeld = true;
    }

    public void PointerHold(Vector2 position)
    {
        if (!_isBeeHeld) return;
        character.Position = position.WithZ(0);
        _secondsHeld += Time.Delta;
        Score = (int)(_secondsHeld * POINTS_PER_SECOND);
        OnCharacterMoving?.Invoke();
    }

    public void PointerUp(Vector2 position) => _isBeeHeld = false;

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

    private void PutIntoReserve(PhoneJukeObstaclesObstacleBlock block)
    {
        block.isActive = false;
        block.Transform.LocalPosition = _reservePosition;
        _reserve.Add(block);
    }

    private void AddRandomBlock(bool putInFirstPosition)
    {
        if (_reserve.Count == 0 || _row.Count == 0) return;
        MakeBlockActive(_reserve[Chance.Range(0, _reserve.Count)], putInFirstPosition);
    }
}
