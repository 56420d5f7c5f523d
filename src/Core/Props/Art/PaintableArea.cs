namespace Framework.Extensions;

/// <summary>
/// A wall or a sheet on which each spray can brings out a picture of its own, where it passes. What is on it stays there.
/// </summary>
[Saved]
public partial class PaintableArea : Prop
{
    private const float PIXELS_PER_UNIT = 100;

    public string draggableName = "graffitispray"; // a part of the name of each can, in lower case
    public Texture2D[] paintedTextures = []; // a can's number says which it paints; below zero, it wipes
    public Color defaultColor = new(1, 1, 1, 0);
    public Texture2D? brushTexture; // its alpha, in place of a round brush
    public int brushRadius = 20; // in pixels
    public Clickable? eraseClickable;
    public bool compareOnExit;
    public bool finishOnExit;
    public int defaultDivergencePercentage = 10; // that may be missing from a picture, or left of it
    public int updateEveryXDrag = 1;
    public FrameworkEvent PaintingFinished = new();
    public FrameworkEvent PaintErased = new();
    [Saved] private int finishedTextureIndex = -1;
    [Saved] private Color[] pixels = [];

    private readonly BrushPath _path = new();
    private bool _isTouched;
    private int updateTimer;
    private TemplateTextureData? lastUsedTemplateTexture;
    private PaintingTool? paintingTool;
    private PaintLayer?[] shrinkedPaintedTextures = []; // each made when it is first sprayed; those that fit are as they were
    private PaintLayer? _painting;
    private PaintBrush _brush = null!;
    private BoxCollider2D? areaBoxcollider;
    private SpriteRenderer? spriteRenderer;

    public event Action<int>? OnPaintingFinished;

    public event Action? OnPaintingErased;

    /// <summary>The picture that was completed last, or −1 once the painting goes on.</summary>
    public int FinishedTextureIndex => finishedTextureIndex;

    protected override void Start()
    {
        Zone? zone = Find<Zone>("a Zone");
        if (zone is null) return;
        areaBoxcollider = Find<BoxCollider2D>("a BoxCollider2D");
        if (areaBoxcollider is null) return;
        if (areaBoxcollider.Offset != Vector2.Zero)
        {
            Debug.LogWarning("The offset of the boxCollider was set to 0 by the PaintableArea script", this);
            areaBoxcollider.Offset = Vector2.Zero;
        }
        spriteRenderer = Find<SpriteRenderer>("a SpriteRenderer");
        if (spriteRenderer is null) return;

        shrinkedPaintedTextures = new PaintLayer?[paintedTextures.Length];
        SetBrushRadius(brushRadius);
        _painting = new PaintLayer(spriteRenderer.Sprite.OrNone()?.Texture ?? CreatePainting());
        WhenLoaded(Restore);
        BeforeSave(() => { if (_isTouched) pixels = _painting.Copy(); }); // a blank sheet takes no room in the file

        WhenEntered(zone, TakeTool);
        WhenCarriedOver(zone, Spray);
        WhenLeft(zone, PutToolAway);
        WhenRubbed(eraseClickable, Rub, StopRubbing);
    }

    public void SetBrushRadius(int radius)
    {
        brushRadius = radius;
        _brush = brushTexture.OrNone() is { } picture ? PaintBrush.Of(picture) : PaintBrush.Round(radius);
    }

    /// <summary>Makes it blank.</summary>
    public void ErasePainting()
    {
        if (_painting is null) return;
        _painting.Fill(defaultColor);
        ShowPainting();
        PaintErased.Invoke();
        OnPaintingErased?.Invoke();
    }

    private T? Find<T>(string what) where T : Component
    {
        T? part = GetComponentBelow<T>();
        if (part is null) Debug.LogError($"PaintableArea must have {what} in order to work", this);
        return part;
    }

    private void TakeTool(Draggable can)
    {
        if (!can.Name.ToLowerInvariant().Contains(draggableName)) return;
        if (can.GetComponent<DataHolderInt>() is not { } holder) return;
        int index = holder.GetValue();
        if (index >= paintedTextures.Length) return;
        if (GetTemplateTexture(index) is { } template) PlaceTemplate(index, template);
        else lastUsedTemplateTexture = new TemplateTextureData(index, 0, 0);
        paintingTool = new PaintingTool(can, index, can.GetComponent<DataHolderVector2>());
    }

    // Of two over it, each is the tool again whenever it moves.
    private bool IsTool(Draggable can)
    {
        if (paintingTool?.draggable != can) TakeTool(can);
        return paintingTool?.draggable == can;
    }

    private void Spray(Draggable can)
    {
        if (!IsTool(can) || paintingTool is not { } tool) return;
        Vector2 nozzle = tool.dataHolderpaintOffset?.GetValue() ?? Vector2.Zero;
        UpdateTexture(can.Transform.PositionXY - Transform.PositionXY + nozzle, tool.paintTextureIndex, can);
    }

    private void PutToolAway(Draggable can)
    {
        _path.Lift(can);
        if (!IsTool(can)) return;
        int index = paintingTool!.paintTextureIndex;
        paintingTool = null;
        if (compareOnExit && !(index < 0 && IsErased())) CompareToLastTemplate(defaultDivergencePercentage);
    }

    private void Rub(Vector2 place, int finger)
    {
        lastUsedTemplateTexture = new TemplateTextureData(-1, 0, 0);
        UpdateTexture(place - Transform.PositionXY, -1, finger);
    }

    private void StopRubbing(int finger)
    {
        _path.Lift(finger);
        if (compareOnExit) IsErased();
    }

    private Texture2D CreatePainting()
    {
        Vector2 size = areaBoxcollider!.Size * PIXELS_PER_UNIT;
        var blank = new Texture2D((int)size.X, (int)size.Y) { Name = "painting", HideFlags = NEVER_SAVE };
        blank.SetPixels([.. Enumerable.Repeat((ByteColor)defaultColor, blank.Width * blank.Height)]);
        blank.Apply();
        spriteRenderer!.Sprite = Sprite.Create(blank, new Rect(0, 0, blank.Width, blank.Height), new Vector2(0.5f));
        spriteRenderer.Sprite.HideFlags = NEVER_SAVE;
        GetComponent<FlatLightReceiver>()?.Light(spriteRenderer);
        WhenGone(() => Destroy(blank));
        return blank;
    }

    private PaintLayer FitIn(Texture2D template)
    {
        Vector2 room = areaBoxcollider!.Size * PIXELS_PER_UNIT / new Vector2(template.Width, template.Height);
        float scale = MathF.Min(room.X, room.Y);
        return new PaintLayer(scale >= 1 ? template : TextureScale.PointScale(
            template, Math.Max(1, (int)(scale * template.Width)), Math.Max(1, (int)(scale * template.Height))));
    }

    private void ShowPainting()
    {
        _isTouched = true;
        _painting!.Show();
    }

    private void Restore()
    {
        if (pixels is not { Length: > 0 }) return;
        _painting!.Restore(pixels);
        ShowPainting();
    }

    /// <param name="templateIndex">Below zero, it wipes.</param>
    private record TemplateTextureData(int templateIndex, int xPixelOffset, int yPixelOffset);

    private record PaintingTool(Draggable draggable, int paintTextureIndex, DataHolderVector2? dataHolderpaintOffset);

    private record struct PixelData(int x, int y, ByteColor color);
}
