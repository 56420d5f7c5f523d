using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// A blackboard. A finger draws on it with the stick of chalk that was tapped last, or wipes with the sponge. The drawing is not saved, and
/// the board is wiped whenever the game pauses.
/// </summary>
/// <remarks>
/// The picture with the drawing and the <see cref="BoxCollider2D"/> must have the same size, and their middle at this object.
/// </remarks>
[Saved]
public sealed class Blackboard : RawImageDrawer, IInput, IBlocker
{
    private const float SMALLEST_MOVE = 0.01f; // units: a finger that moves less is only trembling
    private const float WRITING_SOUND_SPACING = 0.95f; // seconds from one sound of the chalk to the next
    private const float WIPING_SOUND_SPACING = 0.5f; // seconds from one sound of the sponge to the next
    private const float WRITING_ANGLE = 30; // degrees
    private const float LYING_ANGLE = 90; // degrees
    private const float RETURN_SPEED = 5; // whole ways a second: a chalk is back after 0.2 seconds, from wherever it was

    public Chalk currentChalk = new(); // that of the stick which was chosen last
    public int chalkOrder = 31; // the sorting order of the chalk that is drawing, in front of the others
    public Color boardColor = Color.Black;
    public int textureWidth; // pixels
    public int textureHeight; // pixels
    public ActionAudioControl? writeSound;
    public ActionAudioControl? eraseSound;

    private BoxCollider2D _boxCollider = null!;
    private Vector2 _lowerLeft; // in the world
    private Vector2 _upperRight; // in the world
    private Vector2 _lastFingerPosition; // in the world
    private Vector2? _strokeEnd; // units from the board's lower left corner; null while no stroke is being drawn
    private float _lastSoundTime;
    private Routine? _returning; // the way back of the current chalk, which the next stroke stops

    /// <summary>A second finger would draw no line of its own, but one zigzag line together with the first.</summary>
    public bool TakesOneFinger => true;

    internal bool IsDrawing => _strokeEnd is not null;

    private BlackboardChalk? Stick => currentChalk.obj.OrNone();

    protected override void Start()
    {
        currentChalk.ReturnToLedge();
        _boxCollider = GetRequiredComponent<BoxCollider2D>();
        texture = new RenderTexture(textureWidth, textureHeight, depth: 16) { Name = "blackboard", HideFlags = NEVER_SAVE };
        Vector2 size = raw.RectTransform.Rect.Size;
        width = size.X;
        height = size.Y;
        Vector2 middle = raw.Transform.PositionXY;
        Vector2 halfSize = size / 2;
        _lowerLeft = middle - halfSize;
        _upperRight = middle + halfSize;
        base.Start();

        Clean();
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        runner?.OnUnfocus += Clean;
        WhenGone(() => runner?.OnUnfocus -= Clean);
    }

    public void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        _lastFingerPosition = worldPosition;
        if (Stick is not { } stick) return;
        StopRoutine(_returning);
        stick.StopHopping();
        _strokeEnd = ToBoard(GetPositionWithinLimits(worldPosition));
    }

    public void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        if (Vector2.Distance(worldPosition, _lastFingerPosition) <= SMALLEST_MOVE) return;
        _lastFingerPosition = worldPosition;
        if (Stick is not { } stick) return;

        Vector2 tip = GetPositionWithinLimits(worldPosition);
        if (!currentChalk.isSponge) stick.Transform.LocalAngle = WRITING_ANGLE;
        stick.Transform.Position = tip.WithZ(0);
        stick.MoveToFront(chalkOrder);
        DrawTo(ToBoard(tip));
    }

    public void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded)
    {
        if (Stick is { } stick)
        {
            if (!discarded) PointerHold(worldPosition, pointerID, pointerIndex); // a quick finger has moved on since the last frame
            stick.MoveBehind();
            CallYGoBack();
        }
        _strokeEnd = null;
        writeSound?.Revert();
        eraseSound?.Revert();
    }

    public bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex) => true;

    public SortingGroup? GetSortingGroup() => GetComponent<SortingGroup>();

    public Collider2D? GetCollider() => _boxCollider;

    // Fingers can't reach what the board covers, nor the board where something covers it.
    public bool CanBlock(IBlocker toBlock) => true;

    public bool CanBeBlockedBy(IBlocker[] blockers) => true;

    public bool IsValidBlocker() => true;

    /// <summary>Lets the current chalk glide back to where it lies. Saved events call this method by its name.</summary>
    public void CallYGoBack()
    {
        StopRoutine(_returning);
        _returning = StartRoutine(YGoBack(currentChalk));
    }

    /// <summary>Returns the point of the board that is nearest to a position in the world.</summary>
    public Vector2 GetPositionWithinLimits(Vector2 position) => Vector2.Clamp(position, _lowerLeft, _upperRight);

    /// <summary>Puts the current chalk away, and goes on with another one. This can happen in the middle of a stroke.</summary>
    internal void ChangeTo(Chalk chalk)
    {
        if (chalk.obj == currentChalk.obj) return;
        Stick?.MoveBehind();
        StartRoutine(YGoBack(currentChalk)); // no stroke stops this, since the next one is drawn with the other chalk
        currentChalk = chalk;
    }

    /// <summary>Whether a position in the world is on the board.</summary>
    internal bool Contains(Vector2 position) => GetPositionWithinLimits(position) == position;

    /// <summary>Lets a chalk glide back to where it lies.</summary>
    internal IEnumerator YGoBack(Chalk chalk)
    {
        if (chalk.obj.OrNone() is not { } stick) yield break;
        Vector3 start = stick.Transform.LocalPosition;
        float progress = 0; // up to 1
        while (progress < 1)
        {
            progress = MathF.Min(progress + Time.Delta * RETURN_SPEED, 1);
            stick.Transform.LocalPosition = Vector3.Lerp(start, chalk.ogPos, progress);
            if (!chalk.isSponge) stick.Transform.LocalAngle = LYING_ANGLE;
            yield return Wait.NextFrame;
            if (stick == null) yield break;
        }
    }

    private void Clean() => ResetRendererAndGL(boardColor);

    /// <summary>Turns a position in the world into units from the board's lower left corner.</summary>
    private Vector2 ToBoard(Vector2 position) => position - Transform.PositionXY + _boxCollider.Size / 2;

    private void DrawTo(Vector2 point)
    {
        if (_strokeEnd is { } start)
        {
            PlayDrawingSound();
            SetupGraphicsAndDrawLine(start, point, currentChalk.scale, currentChalk.color, smooth: !currentChalk.isSponge);
        }
        _strokeEnd = point;
    }

    private void PlayDrawingSound()
    {
        ActionAudioControl? sound = currentChalk.isSponge ? eraseSound : writeSound;
        float spacing = currentChalk.isSponge ? WIPING_SOUND_SPACING : WRITING_SOUND_SPACING;
        if (Time.Now - _lastSoundTime <= spacing) return;
        sound?.Execute();
        _lastSoundTime = Time.Now;
    }

    /// <summary>What the board draws with: a stick of chalk, or the sponge.</summary>
    [Saved]
    public class Chalk
    {
        public BlackboardChalk? obj; // the stick of chalk, or the sponge
        public Color color = Color.White;
        public float scale = 0.002f; // half the width of its line, as a share of the board's height
        public bool isSponge;
        public Vector3 ogPos; // where the stick lies, from its parent; zero until ReturnToLedge is first called

        /// <summary>
        /// Puts the stick back where it lies on the ledge. After a save in the middle of a stroke, it would be on the board otherwise. The
        /// first call finds the stick on the ledge, and remembers where that is.
        /// </summary>
        internal void ReturnToLedge()
        {
            if (obj.OrNone() is not { } stick) return;
            if (ogPos == Vector3.Zero) ogPos = stick.Transform.LocalPosition;
            else stick.Transform.LocalPosition = ogPos;
        }
    }
}
