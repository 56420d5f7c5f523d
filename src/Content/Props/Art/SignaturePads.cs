using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A pad on the wall, to be signed. At a tap, it fills the screen, and a finger can write on it. Afterwards the pad on the wall shows the
/// signature.
/// </summary>
public static class SignaturePads
{
    private const float ENLARGED_SCALE = 10.3f; // how much larger the pad is when it fills the screen
    private const float PEN_RADIUS = 0.008f; // half the width of a line, as a share of the screen's height
    private const float OPENING_DELAY = 0.1f; // seconds: without it, the tap that opens the sheet would draw on it

    // The sheet on the screen, and the field on the wall that shows the signature. They have the same proportions.
    private const int PAPER_WIDTH = 1366; // pixels
    private const int PAPER_HEIGHT = 768; // pixels
    private const float FIELD_WIDTH = 100; // pixels
    private const float FIELD_HEIGHT = 56; // pixels

    // Only gives a new signature its size. What a finger draws goes into a texture that each sheet makes for itself.
    private static readonly Asset<Texture2D> _paper =
        new("Studio/Signature paper", () => new Texture2D(PAPER_WIDTH, PAPER_HEIGHT));

    /// <summary>Adds the pad to the wall. The sheet on which a finger writes is hidden until a tap on the pad shows it.</summary>
    public static void AddSignaturePad(this Backdrop scenery, float x, float y)
    {
        Piece pad = scenery.AddGroup("Signature pad", x, y).Layers(SignaturePad);
        RawImage signed = AddField(pad);
        pad.Put(SignaturePen, 74, 44).Turned(-20);

        (Piece sheet, CheckSignature signature) =
            scenery.AddSheetToSign("Sheet to sign", tableColor: 0xd58f5a, view => view.Put(SignaturePad).Scaled(ENLARGED_SCALE));
        signature.drawSound = pad.AddGroup("Scratch").AddSoundPlayer(Sounds.Studio.Pen);

        // Some seconds after the last stroke, the component finishes the signature. The pad then shows it, and the sheet is hidden again.
        sheet.Hidden();
        FrameworkEvent accepted = new();
        signature.OnFinished += () =>
        {
            signed.Texture = signature.raw.Texture;
            accepted.Invoke();
        };
        pad.When(accepted).Hides(sheet).Wobbles().Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -40);

        Moment opened = pad.Tapped().Wobbles().Sounds(Sounds.Tap.Rustle).After(OPENING_DELAY).Shows(sheet);
        opened.Event.WireCall(() => signature.CleanBoard(countdown: true));
    }

    /// <summary>Adds a sheet that covers the whole screen while it is shown. A finger can write anywhere on it.</summary>
    /// <param name="tableColor">The colour around the paper.</param>
    /// <param name="addPaper">Adds the paper to the middle of the screen.</param>
    /// <returns>The sheet, to be hidden and shown, and the component that takes the signature.</returns>
    public static (Piece Sheet, CheckSignature Signature) AddSheetToSign(
        this Piece owner, string name, int tableColor, Action<Widget> addPaper)
    {
        Piece sheet = owner.AddPivot(name);
        Canvas canvas = sheet.Add<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.SortingLayerId = SortingLayers.OVERLAY;
        canvas.SortingOrder = CanvasOrder.GAME - 2; // below the menus and the toy phone
        sheet.Add<CanvasScaler>();
        var view = new Widget(canvas.RectTransform);
        view.AddCover("Table", Color.Hex(tableColor));
        addPaper(view);
        Widget ink = view.AddPart("Ink").Stretched();

        CheckSignature signature = ink.Add<CheckSignature>();
        signature.raw = ink.Add<RawImage>();
        signature.raw.Texture = _paper.Value;
        signature.raw.TakesHits = false;
        signature.drawMaterial = Material.Default;
        signature.penColor = Palette.Plum;
        signature.penWidth = PEN_RADIUS;
        signature.hideAtStart = false;
        return (sheet, signature);
    }

    /// <summary>Adds the field on the wall that shows the finished signature.</summary>
    private static RawImage AddField(Piece pad)
    {
        Piece field = pad.AddPivot("Signature", 0, 6);
        Canvas canvas = field.Add<Canvas>();
        canvas.Mode = CanvasMode.World;
        canvas.SortingOrder = 1;
        RawImage signed = field.Add<RawImage>();
        signed.RectTransform.SizeDelta = new Vector2(Board.Units(FIELD_WIDTH), Board.Units(FIELD_HEIGHT));
        signed.Texture = _paper.Value;
        signed.TakesHits = false;
        return signed;
    }
}
