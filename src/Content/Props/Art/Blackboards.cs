using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A blackboard to draw on, with five chalks and a sponge on its ledge. There is an unfinished drawing on it.</summary>
public static class Blackboards
{
    // The slate is the part that is drawn on.
    private const float SLATE_WIDTH = 452; // pixels
    private const float SLATE_HEIGHT = 232; // pixels
    private const int DRAWING_SCALE = 2; // the drawing has twice as many pixels across and upwards, for sharp lines on large screens

    // Where the chalks lie on the ledge, in pixels from the middle of the slate.
    private const float FIRST_CHALK_X = -116;
    private const float CHALK_Y = 131;
    private const float CHALK_SPACING = 66;

    // The component counts the width of a line in shares of the slate's height.
    private const float CHALK_RADIUS = 3.5f; // pixels
    private const float SPONGE_RADIUS = 22; // pixels
    private const float CHALK_SIZE = CHALK_RADIUS / SLATE_HEIGHT;
    private const float SPONGE_SIZE = SPONGE_RADIUS / SLATE_HEIGHT;

    private const string SLATE = "Slate"; // the name by which the slate is found at each visit

    private static readonly Color _slateColor = Color.Hex(0x41806f);

    // The drawing is added at each visit, because the canvas that it needs is never saved. The game finds this field by its type.
    private static readonly Fitting _drawing = new(SLATE, AddDrawing);

    public static void AddBlackboard(this Stage room, float x, float y)
    {
        Piece frame = room.AddGroup("Blackboard", x, y).Layers(Pictures.Studio.Blackboard);
        Blackboard board = frame.AddSlate();
        Piece ledge = frame.AddOrnament(BlackboardLedge, 0, 144);
        ledge.Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Does(board.CallYGoBack); // puts the chalk back onto the ledge
        frame.AddChalksAndSponge(board);
    }

    private static Blackboard AddSlate(this Piece frame)
    {
        Piece slate = frame.AddGroup(SLATE).FindableAs(SLATE);
        Blackboard board = slate.Add<Blackboard>();
        slate.GameObject.AddTrigger(Board.Box(0, 0, SLATE_WIDTH, SLATE_HEIGHT));
        board.drawMaterial = Material.Default;
        board.boardColor = _slateColor;
        board.textureWidth = (int)(DRAWING_SCALE * SLATE_WIDTH);
        board.textureHeight = (int)(DRAWING_SCALE * SLATE_HEIGHT);
        board.writeSound = frame.AddGroup("Scratch").AddSoundPlayer(Sounds.Studio.Chalk);
        board.eraseSound = frame.AddGroup("Wipe").AddSoundPlayer(Sounds.Studio.Wipe);
        return board;
    }

    private static void AddChalksAndSponge(this Piece frame, Blackboard board)
    {
        // All chalks and the sponge share one sorting group, so that the one that is drawing can be moved in front of the others.
        Piece chalks = frame.AddGroup("Chalks");
        (Picture Look, int Color)[] sticks =
        [
            (ChalkWhite, 0xffffff), (ChalkYellow, 0xffe07a), (ChalkPink, 0xff9fb8), (ChalkBlue, 0x86c6f4), (ChalkGreen, 0x97dba0),
        ];
        Rect stickTouchArea = Board.Box(-18, -29, width: 70, height: 66); // the pivot of a stick is its tip
        foreach ((int i, (Picture look, int color)) in sticks.Index())
        {
            BlackboardChalk stick = chalks.AddTool(
                board, look, FIRST_CHALK_X + i * CHALK_SPACING, CHALK_Y, lyingAngle: 90, stickTouchArea);
            stick.chalk.color = Color.Hex(color);
            stick.chalk.scale = CHALK_SIZE;
            if (i == 0) board.currentChalk = stick.chalk; // a finger draws with this one, until the child takes another
        }

        Rect spongeTouchArea = Board.Box(0, 10, width: 84, height: 68);
        BlackboardChalk sponge = chalks.AddTool(board, Sponge, 192, 118, lyingAngle: 0, spongeTouchArea);
        sponge.chalk.color = _slateColor;
        sponge.chalk.scale = SPONGE_SIZE;
        sponge.chalk.isSponge = true;
    }

    /// <summary>Adds a stick of chalk or the sponge.</summary>
    /// <param name="lyingAngle">Degrees, counter-clockwise, by which the tool is turned while it lies on the ledge.</param>
    /// <param name="touchArea">In units from the pivot of the tool.</param>
    private static BlackboardChalk AddTool(
        this Piece chalks, Blackboard board, Picture look, float x, float y, float lyingAngle, Rect touchArea)
    {
        Piece piece = chalks.AddPivot(look.Value.Name, x, y);
        piece.Put(look);
        Clickable touch = piece.Add<Clickable>();
        touch.clickableCollider = piece.GameObject.AddTrigger(touchArea);
        touch.sortingGroup = chalks.GetOrAdd<SortingGroup>();
        touch.clickSound = Sounds.Tap.Wood;

        BlackboardChalk tool = piece.Turned(-lyingAngle).Add<BlackboardChalk>(); // Turned counts clockwise
        tool.board = board;
        tool.rotation = new Vector3(0, 0, lyingAngle);
        tool.chalk.obj = tool;
        return tool;
    }

    /// <summary>Adds the picture on which the board draws, and begins a drawing there.</summary>
    private static void AddDrawing(FindableObjects props)
    {
        Blackboard board = props.Find<Blackboard>(SLATE);
        Piece sheet = Piece.Wrap(board.GameObject).AddPivot("Drawing");
        sheet.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        sheet.Add<Canvas>().Mode = CanvasMode.World;
        RawImage drawing = sheet.Add<RawImage>();
        drawing.RectTransform.SizeDelta = new Vector2(Board.Units(SLATE_WIDTH), Board.Units(SLATE_HEIGHT));
        drawing.TakesHits = false;
        sheet.Add<FlatLightReceiverUI>();
        board.raw = drawing;

        ChalkSketch sketch = sheet.Add<ChalkSketch>();
        sketch.board = board;
        sketch.scale = CHALK_SIZE;
        sketch.lines = [.. ChalkSketches.Lines.Select(line => (Color.Hex(line.Color), Array.ConvertAll(line.Points, ToBoardUnits)))];
    }

    /// <summary>Turns pixels from the upper left corner of the slate into units from its lower left corner.</summary>
    private static Vector2 ToBoardUnits(Vector2 point) => new(Board.Units(point.X), Board.Units(SLATE_HEIGHT - point.Y));
}
