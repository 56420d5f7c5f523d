using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A large sheet of paper for spray cans. A picture that is half there is finished by itself, and stays.</summary>
public static class PaperRolls
{
    private const string PAPER = "paper";
    private const float WIDTH = 330;
    private const float HEIGHT = 146;

    public static void AddPaperRoll(this Stage room, float x, float y)
    {
        Piece roll = room.Thing("Paper roll", x, y).Layers(PaperRoll).Knocks(Sounds.Tap.Rustle);
        roll.Lure(PAPER, 0, 0, WIDTH, HEIGHT);

        Piece sheet = roll.Thing("Sheet").Lit();
        Holder.AddZone<Zone>(sheet, Board.Box(0, 0, WIDTH, HEIGHT));
        sheet.Add<SpriteRenderer>();
        PaintableArea area = sheet.Add<PaintableArea>();
        area.paintedTextures = SprayCans.Pictures(GraffitiUnicorn, GraffitiDragon, GraffitiParrot);
        area.draggableName = SprayCans.NameFor(PAPER);
        area.defaultDivergencePercentage = 50;
        area.compareOnExit = area.finishOnExit = true;
        roll.When(area.PaintingFinished).Sounds(Sounds.Magic.Sparkle).Puffs(Puff.Sparkles, 0, -40);
        roll.When(area.PaintErased).Sounds(Sounds.Tap.Rustle);

        roll.Button(PaperRollButton, PaperRollButtonPressed, 150, 106).Does(area.ErasePainting);
    }

    /// <summary>The three cans for it, and the one that wipes.</summary>
    public static void AddPaperCans(this Surface shelf, float left, float spacing)
    {
        (string Label, Picture Look, int Mist, int Picture)[] cans =
        [
            ("unicorn", SprayCanUnicorn, 0x56b0e2, 0), ("dragon", SprayCanDragon, 0xf2705f, 1),
            ("parrot", SprayCanParrot, 0xffc74a, 2), ("eraser", SprayCanEraser, 0xffffff, -1),
        ];
        foreach ((int i, (string label, Picture look, int mist, int picture)) in cans.Index())
            shelf.Take(SprayCans.Make(PAPER, label, look, Color.Hex(mist), picture, Vector2.Zero), left + i * spacing);
    }
}
