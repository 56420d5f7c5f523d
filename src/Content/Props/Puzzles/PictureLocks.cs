using static Content.Pictures.ShipCabin;

namespace Content.Puzzles;

/// <summary>
/// A board on the wall whose upper row shows four pictures. Once the buttons below show the same, a cabinet opens, and so does
/// the chest that has the lock. A key opens the cabinet as well.
/// </summary>
public static class PictureLocks
{
    private const string LOCK = "Picture lock";
    private const string SHOWN = "Picture lock/Shown";
    private const string TAPPED = "Picture lock/Tapped";
    private const string BOARD = "Picture lock/Board";
    private const string DOOR = "Treasure cabinet/Door";
    private const string SHUT = "Treasure cabinet/Shut";
    private const string INSIDE = "Treasure cabinet/Inside";
    // Pixels, from the board's middle; from button to button.
    private const float ROW = 44;
    private const float APART = 68;
    private const float SWING_FRAME = 0.08f; // seconds

    private static readonly Picture[] _signs = [CodeFish, CodeShell, CodeStar, CodeHeart, CodeAnchor, CodeCrown];
    private static readonly Picture[] _buttons = [ButtonFish, ButtonShell, ButtonStar, ButtonHeart, ButtonAnchor, ButtonCrown];

    // The buttons are a tap or two away from the code, and one is right already, so that a child sees what is meant.
    private static readonly int[] _code = [2, 0, 5, 3];
    private static readonly int[] _atFirst = [1, 5, 5, 1];
    private static readonly float[] _shelves = [-42, -146, -248];

    private static readonly Fitting _lock = Fitting.Of<CorvelleFirstCodedCabinet>(LOCK, (code, props) =>
    {
        code.doorAnimator = props.Find<ActionGameObjectAnimator>(DOOR);
        props.Find<Transform>(INSIDE).GameObject.IsActiveSelf = false; // each visit begins with a shut door
        code.parentsToAnimate = [InScenery<Transform>(SHOWN), InScenery<Transform>(TAPPED)];
        code.nrOfChilds = _code.Length;
        code.animationInterval = 0.7f;
        props.Find<Clickable>(SHUT).onPointerDown += _ => PointToLock();
    });

    public static void AddPictureLock(this Backdrop scenery, float x, float y)
    {
        Piece board = scenery.Thing(LOCK, x, y);
        board.Put(CodePanel).Marked(BOARD).Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Puffs(Puff.Sparkles, 0, -100);
        Piece shown = board.Thing("Shown", 0, -ROW).Marked(SHOWN);
        Piece tapped = board.Thing("Tapped", 0, ROW).Marked(TAPPED);
        for (int i = 0; i < _code.Length; i++)
        {
            float column = APART * (i - (_code.Length - 1) / 2f);
            shown.AddSign(column, _signs, _code[i]);
            tapped.AddSign(column, _buttons, _atFirst[i]).AnswersTaps(Sounds.Puzzle.Keys[2 * i]);
        }
    }

    /// <summary>Adds the cabinet that the code opens, with its three shelves from below.</summary>
    public static void AddTreasureCabinet(this Stage room, float x, float y, Action<Surface[]> fill)
    {
        Piece cabinet = room.Stand("Treasure cabinet", x, y, shadow: 150);
        cabinet.Put(CabinetBack).Answers(Sounds.Tap.Wood);
        cabinet.Shelf(-130, 130, -392);
        Piece within = cabinet.Thing("Inside").Marked(INSIDE);
        fill([.. _shelves.Select(shelf => within.Shelf(-96, 96, shelf))]);

        Piece door = cabinet.Thing("Door").Marked(DOOR);
        Piece[] leaves = door.PutEach(CabinetDoor1, CabinetDoor2, CabinetDoor3, CabinetDoor4);
        ActionGameObjectAnimator swing = door.Film(SWING_FRAME, leaves);
        leaves[0].Marked(SHUT).Pressed().Wobbles().Sounds(Sounds.Door.Locked);
        leaves[0].Unlocked().Does(swing.Execute);
        leaves[^1].Answers(Sounds.Tap.Wood);
        door.When(swing.animationExecute).Shows(within).Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Confetti, 0, -220);
        door.When(swing.animationRevert).Sounds(Sounds.Door.CupboardClose);
        door.When(swing.animationRevertEnd).Hides(within);
    }

    /// <summary>The chest opens by the same code.</summary>
    internal static void HasPictureLock(this Piece chest) => chest.Joint(LOCK).Marked(LOCK);

    /// <summary>Shows a child who rattles at something locked where to look.</summary>
    internal static void PointToLock() => InScenery<Clickable>(BOARD).pointerDown.Invoke();

    private static T InScenery<T>(string mark) where T : Component =>
        Fittings.ReferenceTo(mark).GameObject?.GetComponent<T>()
        ?? throw new KeyNotFoundException($"the scenery has no '{mark}'.");

    private static CorvelleFirstOnClickChangeSprite AddSign(this Piece row, float x, Picture[] pictures, int first)
    {
        Piece sign = row.Put(pictures[first], x).Glowing();
        CorvelleFirstOnClickChangeSprite button = sign.Add<CorvelleFirstOnClickChangeSprite>();
        button.sprites = [.. pictures.Select(picture => picture.Value)];
        button.spriteState = first;
        return button;
    }

    private static void AnswersTaps(this CorvelleFirstOnClickChangeSprite button, SoundAsset note)
    {
        Piece sign = Piece.Wrap(button.GameObject);
        sign.TouchDisc(APART).Pressed().Wobbles().Sounds(note).CountsAsTap();
        button.clickable = sign.Clickable;
    }
}
