namespace Framework.Extensions;

/// <summary>
/// A wall or a sheet of paper to spray on. Each spray can has a picture of its own. Where the can is moved, that part of the picture
/// appears. Fingers and some cans wipe. When most of a picture is there, it counts as finished. The painting is saved.
/// </summary>
/// <remarks>
/// This file has all fields, and what cans and fingers do. PaintableArea.Painting.cs changes the pixels, and decides when a picture is
/// finished.
/// </remarks>
[Saved]
public partial class PaintableArea : Prop
{
    private const int NOT_FINISHED = -1; // in place of the index of a finished picture

    public string draggableName = "graffitispray"; // what the names of the area's cans contain, in lower case
    public Texture2D[] paintedTextures = []; // the pictures; each can has the index of its own in a DataHolderInt, or −1 if it wipes
    public Color defaultColor = new(1, 1, 1, 0); // of the blank area
    public Texture2D? brushTexture; // gives the brush its shape, by its alpha; without it, the brush is round
    public int brushRadius = 20; // pixels; half the size of the brush's texture, if it has one
    public Clickable? eraseClickable; // if it is there, a finger on it wipes
    public bool compareOnExit; // whether to check, when a can or a finger leaves, if the picture is finished or wiped off
    public bool finishOnExit; // whether that check also adds what is missing of a finished picture
    public int defaultDivergencePercentage = 10; // how much of a finished picture may be missing, and how much of a wiped one left
    public int updateEveryXDrag = 1; // to save time, cans and fingers paint only at every so many movements
    // Events for content. Each has a C# event for components below, and both are raised together.
    public FrameworkEvent PaintingFinished = new();
    public FrameworkEvent PaintErased = new();
    [Saved] private int finishedTextureIndex = NOT_FINISHED;
    [Saved] private Color[] pixels = []; // the painting; empty as long as nobody has painted

    private BoxCollider2D _box = null!; // the area
    private PaintLayer? _painting; // null if the area can't be painted on, because it lacks a part
    private PaintBrush _brush = null!;
    private AreaPicture?[] _pictures = []; // in the order of paintedTextures; each is made when it is first sprayed
    private PaintingTool? _tool; // the can that is over the area; of several, the one that was moved last
    private AreaPicture? _chosenPicture; // the one that was painted on last; null at first, and after a can or a finger has wiped
    private readonly BrushPath _path = new();
    private int _movesSincePainting;
    private bool _wasPainted; // somebody has painted or wiped here, now or before the last save

    public event Action<int>? OnPaintingFinished;

    public event Action? OnPaintingErased;

    /// <summary>The index of the picture that was finished last, or −1 if the painting has changed since.</summary>
    public int FinishedTextureIndex => finishedTextureIndex;

    protected override void Start()
    {
        if (FindPart<Zone>("a Zone") is not { } zone) return;
        if (FindPart<BoxCollider2D>("a BoxCollider2D") is not { } box) return;
        if (FindPart<SpriteRenderer>("a SpriteRenderer") is not { } renderer) return;

        _box = box;
        if (_box.Offset != Vector2.Zero)
        {
            Debug.LogWarning("The offset of the boxCollider was set to 0 by the PaintableArea script", this);
            _box.Offset = Vector2.Zero;
        }
        _pictures = new AreaPicture?[paintedTextures.Length];
        SetBrushRadius(brushRadius);
        _painting = new PaintLayer(renderer.Sprite.OrNone()?.Texture ?? AddBlankTexture(renderer));
        WhenLoaded(RestorePainting);
        BeforeSave(KeepPainting);

        WhenEntered(zone, TakeIfCan);
        WhileCarriedOver(zone, Spray);
        WhenLeft(zone, PutToolAway);
        WhenRubbed(eraseClickable, Rub, StopRubbing);
    }

    /// <summary>Returns a part of the area, or logs an error and returns null.</summary>
    private T? FindPart<T>(string description) where T : Component
    {
        T? part = GetComponentBelow<T>();
        if (part is null) Debug.LogError($"PaintableArea must have {description} in order to work", this);
        return part;
    }

    /// <summary>If a thing is one of the area's cans, makes it the present tool, and its picture the chosen one.</summary>
    private void TakeIfCan(Draggable thing)
    {
        bool isNamedAsCan = thing.Name.ToLowerInvariant().Contains(draggableName);
        if (!isNamedAsCan) return;
        if (thing.GetComponent<DataHolderInt>() is not { } holder) return;
        int pictureIndex = holder.GetValue();
        if (pictureIndex >= paintedTextures.Length) return;
        _chosenPicture = FindPicture(pictureIndex);
        _tool = new PaintingTool(thing, _chosenPicture, thing.GetComponent<DataHolderVector2>());
    }

    /// <summary>Makes a thing that is over the area the present tool again, if another can was moved last.</summary>
    /// <returns>The present tool, or null if the thing is no can.</returns>
    private PaintingTool? GoOnWith(Draggable thing)
    {
        if (_tool?.Can != thing) TakeIfCan(thing);
        return _tool?.Can == thing ? _tool : null;
    }

    private void Spray(Draggable thing)
    {
        if (GoOnWith(thing) is not { } tool) return;
        Vector2 nozzle = tool.NozzleOffset?.GetValue() ?? Vector2.Zero;
        PaintTo(thing.Transform.PositionXY - Transform.PositionXY + nozzle, tool.Picture, thing);
    }

    private void PutToolAway(Draggable thing)
    {
        _path.EndStroke(thing);
        if (GoOnWith(thing) is not { } tool) return; // also chooses the can's picture, which is compared below
        _tool = null;
        if (!compareOnExit) return;
        bool wipes = tool.Picture is null;
        if (wipes) WipeOffSmallRest();
        else CompareToLastTemplate(defaultDivergencePercentage);
    }

    private void Rub(Vector2 position, int finger) => PaintTo(position - Transform.PositionXY, picture: null, finger);

    private void StopRubbing(int finger)
    {
        _path.EndStroke(finger);
        if (compareOnExit) WipeOffSmallRest();
    }

    /// <summary>A spray can that is over the area.</summary>
    /// <param name="Picture">What the can brings out, or null if it wipes.</param>
    /// <param name="NozzleOffset">Where the can paints, in units from its pivot. By default, it paints at its pivot.</param>
    private record PaintingTool(Draggable Can, AreaPicture? Picture, DataHolderVector2? NozzleOffset);
}
