using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A pad that a tap enlarges to the whole screen, to be signed. Afterwards it hangs there with that signature.</summary>
public static class SignaturePads
{
    private const float FILLS_THE_VIEW = 10.3f;
    private const float PEN = 0.008f;
    private const int PAPER_WIDTH = 1366;
    private const int PAPER_HEIGHT = 768;
    private const float FIELD_WIDTH = 100; // pixels
    private const float FIELD_HEIGHT = 56; // pixels
    private const float OPENS_AFTER = 0.1f; // seconds, or the tap would sign

    private static readonly Asset<Texture2D> _paper =
        new("Studio/Signature paper", () => new Texture2D(PAPER_WIDTH, PAPER_HEIGHT));

    public static void AddSignaturePad(this Backdrop scenery, float x, float y)
    {
        Piece pad = scenery.Thing("Signature pad", x, y).Layers(SignaturePad);
        RawImage signed = AddField(pad);
        pad.Put(SignaturePen, 74, 44).Turned(-20);

        (Piece sheet, CheckSignature signature) =
            scenery.AddSheetToSign("Sheet to sign", 0xd58f5a, view => view.Put(SignaturePad).Scaled(FILLS_THE_VIEW));
        signature.drawSound = pad.Thing("Scratch").Player(Sounds.Studio.Pen);

        FrameworkEvent accepted = new();
        signature.OnFinished += () =>
        {
            signed.Texture = signature.raw.Texture;
            accepted.Invoke();
        };
        pad.When(accepted).Hides(sheet).Wobbles().Sounds(Sounds.Magic.Success).Puffs(Puff.Sparkles, 0, -40);
        Moment opened = pad.Tapped().Wobbles().Sounds(Sounds.Tap.Rustle).After(OPENS_AFTER).Shows(sheet.Hidden());
        opened.Event.WireCall(() => signature.CleanBoard(countdown: true));
    }

    /// <summary>Adds a sheet that covers the whole screen while it is shown, and takes ink wherever a finger goes.</summary>
    public static (Piece Sheet, CheckSignature Signature) AddSheetToSign(
        this Piece owner, string name, int table, Action<Widget> paper)
    {
        Piece sheet = owner.Joint(name);
        Canvas canvas = sheet.Add<Canvas>();
        canvas.Mode = CanvasMode.Camera;
        canvas.SortingLayerId = SortingLayers.OVERLAY;
        canvas.SortingOrder = CanvasOrder.GAME - 2;
        sheet.Add<CanvasScaler>();
        var view = new Widget(canvas.RectTransform);
        view.Cover("Table", Color.Hex(table));
        paper(view);
        Widget ink = view.Part("Ink").Stretched();

        CheckSignature signature = ink.Add<CheckSignature>();
        signature.raw = ink.Add<RawImage>();
        signature.raw.Texture = _paper.Value;
        signature.raw.TakesHits = false;
        signature.drawMaterial = Material.Default;
        signature.penColor = Palette.Plum;
        signature.penWidth = PEN;
        signature.hideAtStart = false;
        return (sheet, signature);
    }

    // Where the signature is seen, small.
    private static RawImage AddField(Piece pad)
    {
        Piece field = pad.Joint("Signature", 0, 6);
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
