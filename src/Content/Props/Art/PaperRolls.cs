using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A large sheet of paper to spray on, and its spray cans. Each can brings out a picture of its own. As soon as half of the picture is
/// there, the rest appears by itself.
/// </summary>
public static class PaperRolls
{
    private const string PAPER = "paper"; // a part of the names of the cans for this sheet, by which they and the sheet know each other
    private const float SHEET_WIDTH = 330; // pixels
    private const float SHEET_HEIGHT = 146; // pixels
    private const int WIPES = -1; // the picture index of a can that wipes

    /// <summary>The cans that spray. The sheet and its cans know each graffiti by its index in this list.</summary>
    private static readonly (string Label, Picture Look, int Mist, Picture Graffiti)[] _cans =
    [
        ("unicorn", SprayCanUnicorn, 0x56b0e2, GraffitiUnicorn),
        ("dragon", SprayCanDragon, 0xf2705f, GraffitiDragon),
        ("parrot", SprayCanParrot, 0xffc74a, GraffitiParrot),
    ];

    /// <summary>Adds the sheet, with a button that wipes it clean. The position is the middle of the sheet.</summary>
    public static void AddPaperRoll(this Stage room, float x, float y)
    {
        Piece roll = room.AddGroup("Paper roll", x, y).Layers(PaperRoll).WobblesWhenTapped(Sounds.Tap.Rustle);
        roll.AddLure(PAPER, 0, 0, SHEET_WIDTH, SHEET_HEIGHT);

        Piece sheet = roll.AddGroup("Sheet").LitByLamps();
        Holder.AddZone<Zone>(sheet, Board.Box(0, 0, SHEET_WIDTH, SHEET_HEIGHT));
        sheet.Add<SpriteRenderer>(); // shows what PaintableArea draws
        PaintableArea area = sheet.Add<PaintableArea>();
        area.paintedTextures = SprayCans.Textures([.. _cans.Select(can => can.Graffiti)]);
        area.draggableName = SprayCans.NameFor(PAPER);

        // Each time that a can leaves the sheet, the picture is finished if at most half of it is missing.
        area.defaultDivergencePercentage = 50;
        area.compareOnExit = true;
        area.finishOnExit = true;
        roll.When(area.PaintingFinished).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -40);
        roll.When(area.PaintErased).Sounds(Sounds.Tap.Rustle);

        roll.AddButton(PaperRollButton, PaperRollButtonPressed, 150, 106).Does(area.ErasePainting);
    }

    /// <summary>Adds a can for each of the three pictures, and one that wipes.</summary>
    /// <param name="left">The x of the first can.</param>
    /// <param name="spacing">Pixels from one can to the next.</param>
    public static void AddPaperCans(this Surface shelf, float left, float spacing)
    {
        for (int i = 0; i < _cans.Length; i++)
        {
            (string label, Picture look, int mist, _) = _cans[i];
            shelf.AddToy(NewCan(label, look, mist, pictureIndex: i), left + i * spacing);
        }
        shelf.AddToy(NewCan("eraser", SprayCanEraser, mist: 0xffffff, WIPES), left + _cans.Length * spacing);
    }

    private static Toy NewCan(string label, Picture look, int mist, int pictureIndex) =>
        SprayCans.New(PAPER, label, look, Color.Hex(mist), pictureIndex, nozzle: Vector2.Zero);
}
