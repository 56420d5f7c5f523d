namespace Framework.Extensions;

/// <summary>
/// A wall or a sheet of paper to spray on. Each spray can has a picture of its own. Where the can is moved, that part of the picture
/// appears. The painting is saved.
/// </summary>
/// <remarks>
/// This file has the saved fields, and what cans and fingers do. PaintableArea.Painting.cs has the pixels, and decides when a picture is
/// finished.
/// </remarks>
[Saved]
public partial class PaintableArea : Prop
{
    private const int NO_PICTURE = -1; // the picture index of a can or a finger that wipes

    public string draggableName = "graffitispray"; // what the names of the area's cans contain, in lower case
    public Texture2D[] paintedTextures = []; // the pictures; each can has the index of its own in a DataHolderInt, or −1 if it wipes
    public Color defaultColor = new(1, 1, 1, 0); // of the blank area
    public Texture2D? brushTexture; // gives the brush its shape, by its alpha; without it, the brush is round
    public int brushRadius = 20; // pixels
    public Clickable? eraseClickable; // if it is there, a finger on it wipes
    public bool compareOnExit; // whether to check, when a can or a finger leaves, if the picture is finished or wiped off
    public bool finishOnExit; // whether what is missing of a finished picture is added
    public int defaultDivergencePercentage = 10; // how much of a finished picture may be missing, and how much of a wiped one left
    public int updateEveryXDrag = 1; // a can or a finger paints only at every so many movements
    public FrameworkEvent PaintingFinished = new();
    public FrameworkEvent PaintErased = new();
    [Saved] private int finishedTextureIndex = NO_PICTURE;
    [Saved] private Color[] pixels = []; // the painting; empty as long as nobody has painted

    private PaintingTool? _tool; // the can that was moved last over the area
    private BoxCollider2D? _box;
    private SpriteRenderer? _renderer;

    public event Action<int>? OnPaintingFinished;

    public event Action? OnPaintingErased;

    /// <summary>The index of the picture that was finished last, or −1 if the painting has changed since.</summary>
    public int FinishedTextureIndex => finishedTextureIndex;

    protected override void Start()
    {
        Zone? zone = FindPart<Zone>("a Zone");
        if (zone is null) return;
        _box = FindPart<BoxCollider2D>("a BoxCollider2D");
        if (_box is null) return;
        if (_box.Offset != Vector2.Zero)
        {
            Debug.LogWarning("The offset of the boxCollider was set to 0 by the PaintableArea script", this);
            _box.Offset = Vector2.Zero;
        }
        _renderer = FindPart<SpriteRenderer>("a SpriteRenderer");
        if (_renderer is null) return;

        _pictures = new PaintLayer?[paintedTextures.Length];
        SetBrushRadius(brushRadius);
        _painting = new PaintLayer(_renderer.Sprite.OrNone()?.Texture ?? AddBlankTexture());
        WhenLoaded(RestorePainting);
        BeforeSave(KeepPainting);

        WhenEntered(zone, TakeTool);
        WhileCarriedOver(zone, Spray);
        WhenLeft(zone, PutToolAway);
        WhenRubbed(eraseClickable, Rub, StopRubbing);
    }

    private T? FindPart<T>(string description) where T : Component
    {
        T? part = GetComponentBelow<T>();
        if (part is null) Debug.LogError($"PaintableArea must have {description} in order to work", this);
        return part;
    }

    private void TakeTool(Draggable thing)
    {
        if (!thing.Name.ToLowerInvariant().Contains(draggableName)) return;
        if (thing.GetComponent<DataHolderInt>() is not { } holder) return;
        int picture = holder.GetValue();
        if (picture >= paintedTextures.Length) return;
        ChoosePicture(picture);
        _tool = new PaintingTool(thing, picture, thing.GetComponent<DataHolderVector2>());
    }

    /// <summary>Makes a thing the tool, if it is a can. Two cans over the area take turns with each movement.</summary>
    /// <returns>Whether the thing is the tool now.</returns>
    private bool TryToTakeTool(Draggable thing)
    {
        if (_tool?.draggable != thing) TakeTool(thing);
        return _tool?.draggable == thing;
    }

    private void Spray(Draggable thing)
    {
        if (!TryToTakeTool(thing)) return;
        Vector2 nozzle = _tool!.dataHolderpaintOffset?.GetValue() ?? Vector2.Zero;
        PaintTo(thing.Transform.PositionXY - Transform.PositionXY + nozzle, _tool.paintTextureIndex, thing);
    }

    private void PutToolAway(Draggable thing)
    {
        _path.EndStroke(thing);
        if (!TryToTakeTool(thing)) return;
        bool wipes = _tool!.paintTextureIndex <= NO_PICTURE;
        _tool = null;
        if (!compareOnExit) return;
        if (wipes) WipeOffSmallRest();
        else CompareToLastTemplate(defaultDivergencePercentage);
    }

    private void Rub(Vector2 position, int finger) => PaintTo(position - Transform.PositionXY, NO_PICTURE, finger);

    private void StopRubbing(int finger)
    {
        _path.EndStroke(finger);
        if (compareOnExit) WipeOffSmallRest();
    }

    /// <param name="paintTextureIndex">The index of the can's picture, or −1 if the can wipes.</param>
    /// <param name="dataHolderpaintOffset">Where the can paints, in units from its pivot. By default, it paints at its pivot.</param>
    private record PaintingTool(Draggable draggable, int paintTextureIndex, DataHolderVector2? dataHolderpaintOffset);
}
