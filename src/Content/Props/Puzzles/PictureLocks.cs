using static Content.Pictures.ShipCabin;

namespace Content.Puzzles;

/// <summary>
/// A board on the wall with two rows of four pictures. The upper row is the code. Taps change the pictures in the lower row. Once both rows
/// show the same, a treasure cabinet opens, and a <see cref="HiddenTreasures">hidden chest</see> can be opened. A key opens the cabinet as
/// well.
/// </summary>
/// <remarks>
/// The lock itself, a <see cref="CorvelleFirstCodedCabinet"/>, is an empty part of the hidden chest, because the chest looks for its lock
/// among its own parts. The board only shows the lock's pictures, and the cabinet has its door.
/// </remarks>
public static class PictureLocks
{
    // The names of parts in the scenery, for FindInScenery.
    private const string CODE_ROW = "Picture lock/Shown";
    private const string BUTTON_ROW = "Picture lock/Tapped";
    private const string BOARD = "Picture lock/Board";

    // The names of parts among the things, for a Fitting.
    private const string LOCK = "Picture lock";
    private const string DOOR = "Treasure cabinet/Door";
    private const string SHUT_DOOR = "Treasure cabinet/Shut";
    private const string INSIDE = "Treasure cabinet/Inside";

    private const float ROW_DISTANCE = 44; // pixels from the middle of the board up to one row, and down to the other
    private const float PICTURE_SPACING = 68; // pixels
    private const float SECONDS_PER_DOOR_FRAME = 0.08f;

    private static readonly Picture[] _codePictures = [CodeFish, CodeShell, CodeStar, CodeHeart, CodeAnchor, CodeCrown];
    private static readonly Picture[] _buttonPictures = [ButtonFish, ButtonShell, ButtonStar, ButtonHeart, ButtonAnchor, ButtonCrown];

    // Which pictures the rows show at the beginning of each visit, as indices of the lists above. Both rows have the crown at the third
    // place, so that a child sees what to do. The other buttons need only a tap or two.
    private static readonly int[] _code = [2, 0, 5, 3];
    private static readonly int[] _firstButtons = [1, 5, 5, 1];

    private static readonly float[] _shelfYs = [-42, -146, -248]; // pixels

    private static readonly Fitting _lock = Fitting.AtEachVisit<CorvelleFirstCodedCabinet>(LOCK, (cabinetLock, props) =>
    {
        cabinetLock.doorAnimator = props.Find<ActionGameObjectAnimator>(DOOR);
        props.Find<Transform>(INSIDE).GameObject.IsActiveSelf = false; // each visit begins with a shut door
        cabinetLock.parentsToAnimate = [FindInScenery<Transform>(CODE_ROW), FindInScenery<Transform>(BUTTON_ROW)];
        cabinetLock.nrOfChilds = _code.Length;
        cabinetLock.animationInterval = 0.7f; // seconds from one picture to the next, as they light up while nobody taps
        props.Find<Clickable>(SHUT_DOOR).onPointerDown += _ => PointToLock();
    });

    /// <summary>Adds the board with its middle at this position.</summary>
    public static void AddPictureLock(this Backdrop scenery, float x, float y)
    {
        Piece board = scenery.AddGroup("Picture lock", x, y);
        board.Put(CodePanel).FindableAs(BOARD).Pressed().Wobbles().Sounds(Sounds.Tap.Wood).Puffs(Puff.Sparkles, 0, -100);
        Piece codeRow = board.AddGroup("Shown", 0, -ROW_DISTANCE).FindableAs(CODE_ROW);
        Piece buttonRow = board.AddGroup("Tapped", 0, ROW_DISTANCE).FindableAs(BUTTON_ROW);
        for (int i = 0; i < _code.Length; i++)
        {
            float pictureX = PICTURE_SPACING * (i - (_code.Length - 1) / 2f);
            codeRow.AddPicture(pictureX, _codePictures, _code[i]);
            SoundAsset note = Sounds.Puzzle.Keys[2 * i]; // leaves out every second note, so that one hears the difference
            buttonRow.AddPicture(pictureX, _buttonPictures, _firstButtons[i]).AnswersTaps(note);
        }
    }

    /// <summary>Adds the cabinet by the middle of its foot.</summary>
    /// <param name="fill">Puts things onto the three shelves, which it gets from the lowest to the highest.</param>
    public static void AddTreasureCabinet(this Stage room, float x, float y, Action<Surface[]> fill)
    {
        Piece cabinet = room.AddFurniture("Treasure cabinet", x, y, shadowRadius: 150);
        cabinet.Put(CabinetBack).WobblesWhenPressed(Sounds.Tap.Wood);
        cabinet.AddShelf(left: -130, right: 130, y: -392);
        Piece inside = cabinet.AddGroup("Inside").FindableAs(INSIDE);
        fill([.. _shelfYs.Select(shelfY => inside.AddShelf(left: -96, right: 96, shelfY))]);

        Piece door = cabinet.AddGroup("Door").FindableAs(DOOR);
        Piece[] positions = door.PutEach(CabinetDoor1, CabinetDoor2, CabinetDoor3, CabinetDoor4);
        ActionGameObjectAnimator swing = door.AddPartAnimation(SECONDS_PER_DOOR_FRAME, positions);
        Piece shutDoor = positions[0];
        shutDoor.FindableAs(SHUT_DOOR).Pressed().Wobbles().Sounds(Sounds.Door.Locked);
        shutDoor.Unlocked().Does(swing.Execute);
        Piece openDoor = positions[^1];
        openDoor.WobblesWhenPressed(Sounds.Tap.Wood);

        // CorvelleFirstCodedCabinet opens the door when the code is right, and shuts it when the lock gets a new code. So the door has no
        // switch, which LockedDoors.SwingsOpen would need.
        door.When(swing.animationExecute).Shows(inside).Sounds(Sounds.Puzzle.Solved).Puffs(Puff.Confetti, 0, -220);
        door.When(swing.animationRevert).Sounds(Sounds.Door.CupboardClose);
        door.When(swing.animationRevertEnd).Hides(inside);
    }

    /// <summary>Adds the lock to the hidden chest. A child can open the chest once the code is right.</summary>
    internal static void HasPictureLock(this Piece chest) => chest.AddPivot(LOCK).FindableAs(LOCK);

    /// <summary>
    /// Makes the board wobble, sound and sparkle as at a touch. This shows a child who touches something locked where to look.
    /// </summary>
    internal static void PointToLock() => FindInScenery<Clickable>(BOARD).pointerDown.Invoke();

    private static T FindInScenery<T>(string mark) where T : Component =>
        FindableObjects.ReferenceTo(mark).GameObject?.GetComponent<T>()
        ?? throw new KeyNotFoundException($"the scenery has no '{mark}'.");

    /// <summary>Adds a picture to a row of the board.</summary>
    /// <param name="pictures">All that can be shown there.</param>
    /// <param name="first">The index of the one that is shown at the beginning of a visit.</param>
    private static CorvelleFirstOnClickChangeSprite AddPicture(this Piece row, float x, Picture[] pictures, int first)
    {
        Piece shown = row.Put(pictures[first], x).Glowing();
        CorvelleFirstOnClickChangeSprite changing = shown.Add<CorvelleFirstOnClickChangeSprite>();
        changing.sprites = [.. pictures.Select(picture => picture.Value)];
        changing.spriteState = first;
        return changing;
    }

    /// <summary>Makes a picture of the lower row a button, which changes into the next picture at each tap.</summary>
    private static void AnswersTaps(this CorvelleFirstOnClickChangeSprite changing, SoundAsset note)
    {
        Piece button = Piece.Wrap(changing.GameObject);
        button.TouchDisc(PICTURE_SPACING).Pressed().Wobbles().Sounds(note).CountsAsTap();
        changing.clickable = button.Clickable;
    }
}
