using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A blackboard to draw on, with chalks and a sponge on its ledge.</summary>
public static class Blackboards
{
    private const float WIDTH = 452;
    private const float HEIGHT = 232;
    private const float LEDGE = 131;
    private const float CHALK_EVERY = 66;
    // Half of a line's width.
    private const float CHALK = 3.5f / HEIGHT;
    private const float SPONGE = 22 / HEIGHT;
    private const int SHARPNESS = 2; // pixels of the drawing for one of the board

    private const string SLATE = "Slate";

    private static readonly Color _slate = Color.Hex(0x41806f);
    private static readonly Fitting _drawing = new(SLATE, AddDrawing);

    public static void AddBlackboard(this Stage room, float x, float y)
    {
        Piece frame = room.Thing("Blackboard", x, y).Layers(Pictures.Studio.Blackboard);
        Piece slate = frame.Thing(SLATE).Marked(SLATE);
        Blackboard board = slate.Add<Blackboard>();
        slate.GameObject.AddTrigger(Board.Box(0, 0, WIDTH, HEIGHT));
        board.drawMaterial = Material.Default;
        board.boardColor = _slate;
        board.textureWidth = (int)(SHARPNESS * WIDTH);
        board.textureHeight = (int)(SHARPNESS * HEIGHT);
        board.writeSound = frame.Thing("Scratch").Player(Sounds.Studio.Chalk);
        board.eraseSound = frame.Thing("Wipe").Player(Sounds.Studio.Wipe);

        Piece ledge = frame.Ornament(BlackboardLedge, 0, 144);
        ledge.Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Does(board.CallYGoBack);

        // One group for all, so that the chalk which draws can go in front of the others.
        Piece chalks = frame.Thing("Chalks");
        (Picture Look, int Color)[] sticks =
        [
            (ChalkWhite, 0xffffff), (ChalkYellow, 0xffe07a), (ChalkPink, 0xff9fb8), (ChalkBlue, 0x86c6f4), (ChalkGreen, 0x97dba0),
        ];
        foreach ((int i, (Picture look, int color)) in sticks.Index())
        {
            BlackboardChalk stick = AddStick(chalks, board, look, -116 + i * CHALK_EVERY, LEDGE, lying: 90);
            stick.chalk.color = Color.Hex(color);
            stick.chalk.scale = CHALK;
            if (i == 0) board.currentChalk = stick.chalk;
        }
        BlackboardChalk sponge = AddStick(chalks, board, Sponge, 192, 118, lying: 0);
        sponge.chalk.color = _slate;
        sponge.chalk.scale = SPONGE;
        sponge.chalk.isSponge = true;
    }

    // A canvas has no saved form.
    private static void AddDrawing(Fittings props)
    {
        Blackboard board = props.Find<Blackboard>(SLATE);
        Piece sheet = Piece.Wrap(board.GameObject).Joint("Drawing");
        sheet.GameObject.HideFlags = Engine.Object.NEVER_SAVE;
        sheet.Add<Canvas>().Mode = CanvasMode.World;
        RawImage drawing = sheet.Add<RawImage>();
        drawing.RectTransform.SizeDelta = new Vector2(Board.Units(WIDTH), Board.Units(HEIGHT));
        drawing.TakesHits = false;
        sheet.Add<FlatLightReceiverUI>();
        board.raw = drawing;

        ChalkSketch begun = sheet.Add<ChalkSketch>();
        begun.board = board;
        begun.scale = CHALK;
        begun.lines = [.. ChalkSketches.Begun.Select(stroke =>
            (Color.Hex(stroke.Color),
                Array.ConvertAll(stroke.Line, point => new Vector2(Board.Units(point.X), Board.Units(HEIGHT - point.Y)))))];
    }

    // By its tip; the sponge by its middle.
    private static BlackboardChalk AddStick(Piece chalks, Blackboard board, Picture look, float x, float y, float lying)
    {
        Piece stick = chalks.Joint(look.Value.Name, x, y);
        stick.Put(look);
        Clickable touch = stick.Add<Clickable>();
        Rect reach = lying == 0 ? Board.Box(0, 10, 84, 68) : Board.Box(-18, -29, 70, 66);
        touch.clickableCollider = stick.GameObject.AddTrigger(reach);
        touch.sortingGroup = chalks.GetOrAdd<SortingGroup>();
        touch.clickSound = Sounds.Tap.Wood;

        BlackboardChalk chalk = stick.Turned(-lying).Add<BlackboardChalk>();
        chalk.board = board;
        chalk.rotation = new Vector3(0, 0, lying);
        chalk.chalk.obj = chalk;
        return chalk;
    }
}
