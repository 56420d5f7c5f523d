using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A board that a finger draws on with the chalk that was tapped last, or wipes with the sponge. Nothing on it is saved, and it
/// is clean again when the child has left the game.
/// </summary>
[Saved]
public sealed class Blackboard : RawImageDrawer, IInput, IBlocker
{
    private const float STILL = 0.01f; // units that a finger may tremble
    // Seconds, to be heard.
    private const float WRITES_EVERY = 0.95f;
    private const float WIPES_EVERY = 0.5f;
    private const float WRITING_ANGLE = 30;
    private const float LYING_ANGLE = 90;
    private const float RETURNS_BY = 5; // of its way, a second

    private static readonly Vector2 _compVect = new(-1, -1); // no stroke is being drawn

    public Chalk currentChalk = new();
    public int chalkOrder = 31; // in front of the others, while it draws
    public Color boardColor = Color.Black;
    public int textureWidth;
    public int textureHeight;
    public ActionAudioControl? writeSound;
    public ActionAudioControl? eraseSound;

    private int origChalkOrder;
    private float _minBoardX;
    private float _minBoardY;
    private float _maxBoardX;
    private float _maxBoardY;
    private float _endTime;
    private Vector2 _oldPosition = _compVect;
    private Vector2 _lastPosition;
    private BoxCollider2D _boxCollider = null!;
    private Routine? _returning;

    /// <summary>Two fingers would draw one zigzag.</summary>
    public bool TakesOneFinger => true;

    internal bool IsDrawing => _oldPosition != _compVect;

    private BlackboardChalk? Stick => currentChalk.obj.OrNone();

    protected override void Start()
    {
        currentChalk.ComeToRest();
        _boxCollider = GetRequiredComponent<BoxCollider2D>();
        texture = new RenderTexture(textureWidth, textureHeight, depth: 16) { Name = "blackboard", HideFlags = NEVER_SAVE };
        width = raw.RectTransform.Rect.Width;
        height = raw.RectTransform.Rect.Height;
        Vector2 middle = raw.Transform.PositionXY;
        Vector2 half = raw.RectTransform.SizeDelta / 2;
        _minBoardX = middle.X - half.X;
        _minBoardY = middle.Y - half.Y;
        _maxBoardX = middle.X + half.X;
        _maxBoardY = middle.Y + half.Y;
        base.Start();

        Clean();
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        runner?.OnUnfocus += Clean;
        WhenGone(() => runner?.OnUnfocus -= Clean);
    }

    public void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        _lastPosition = worldPosition;
        if (Stick is not { } stick) return;
        StopRoutine(_returning);
        stick.StopHopping();
        origChalkOrder = stick.Sprite.SortingOrder;
        _oldPosition = OnBoard(GetPositionWithinLimits(worldPosition));
    }

    public void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        if (Vector2.Distance(worldPosition, _lastPosition) <= STILL) return;
        _lastPosition = worldPosition;
        if (Stick is not { } stick) return;

        Vector2 tip = GetPositionWithinLimits(worldPosition);
        if (!currentChalk.isSponge) stick.Transform.LocalAngle = WRITING_ANGLE;
        stick.Transform.Position = tip.WithZ(0);
        stick.Sprite.SortingOrder = chalkOrder;
        DrawTo(OnBoard(tip));
    }

    public void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded)
    {
        if (Stick is { } stick)
        {
            if (!discarded) PointerHold(worldPosition, pointerID, pointerIndex); // a quick finger has come further since
            stick.Sprite.SortingOrder = origChalkOrder;
            CallYGoBack();
        }
        _oldPosition = _compVect;
        writeSound?.Revert();
        eraseSound?.Revert();
    }

    public bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex) => true;

    public SortingGroup? GetSortingGroup() => GetComponent<SortingGroup>();

    public Collider2D? GetCollider() => _boxCollider;

    public bool CanBlock(IBlocker toBlock) => true;

    public bool CanBeBlockedBy(IBlocker[] blockers) => true;

    public bool IsValidBlocker() => true;

    public void CallYGoBack()
    {
        StopRoutine(_returning);
        _returning = StartRoutine(YGoBack(currentChalk));
    }

    public Vector2 GetPositionWithinLimits(Vector2 position) =>
        Vector2.Clamp(position, new Vector2(_minBoardX, _minBoardY), new Vector2(_maxBoardX, _maxBoardY));

    /// <summary>It goes on with another stick, also in the middle of a stroke, and puts the old one away.</summary>
    internal void ChangeTo(Chalk chalk)
    {
        if (chalk.obj == currentChalk.obj) return;
        if (IsDrawing) Stick?.Sprite.SortingOrder = origChalkOrder;
        StartRoutine(YGoBack(currentChalk));
        currentChalk = chalk;
        if (IsDrawing) origChalkOrder = Stick!.Sprite.SortingOrder;
    }

    /// <summary>The chalk glides back to where it lies.</summary>
    internal IEnumerator YGoBack(Chalk chalk)
    {
        if (chalk.obj.OrNone() is not { } stick) yield break;
        Vector3 start = stick.Transform.LocalPosition;
        for (float way = 0; way < 1;)
        {
            way = MathF.Min(way + Time.Delta * RETURNS_BY, 1);
            stick.Transform.LocalPosition = Vector3.Lerp(start, chalk.ogPos, way);
            if (!chalk.isSponge) stick.Transform.LocalAngle = LYING_ANGLE;
            yield return Wait.NextFrame;
            if (stick == null) yield break;
        }
    }

    private void Clean() => ResetRendererAndGL(boardColor);

    // From the lower left corner.
    private Vector2 OnBoard(Vector2 position) => position - Transform.PositionXY + _boxCollider.Size / 2;

    private void DrawTo(Vector2 point)
    {
        if (IsDrawing)
        {
            (ActionAudioControl? sound, float every) =
                currentChalk.isSponge ? (eraseSound, WIPES_EVERY) : (writeSound, WRITES_EVERY);
            if (Time.Now - _endTime > every)
            {
                sound?.Execute();
                _endTime = Time.Now;
            }
            SetupGraphicsAndDrawLine(_oldPosition, point, currentChalk.scale, currentChalk.color, smooth: !currentChalk.isSponge);
        }
        _oldPosition = point;
    }

    /// <summary>What a stick of chalk, or the sponge, does to the board.</summary>
    [Saved]
    public class Chalk
    {
        public BlackboardChalk? obj;
        public Color color = Color.White;
        public float scale = 0.002f; // half its line's width, as a share of the board's height
        public bool isSponge;
        public Vector3 ogPos; // where it lies; zero until it has first come to rest

        /// <summary>Where it is first found is its place for good: saved in the middle of a stroke, it goes back there.</summary>
        internal void ComeToRest()
        {
            if (obj.OrNone() is not { } stick) return;
            if (ogPos == Vector3.Zero) ogPos = stick.Transform.LocalPosition;
            else stick.Transform.LocalPosition = ogPos;
        }
    }
}
