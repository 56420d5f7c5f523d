namespace Framework.Extensions;

/// <summary>
/// A wall to spray on. Each spray can has a picture of its own. Where the can is moved, that part of the picture appears, and mixes softly
/// with the paint that is there. A finger rubs the paint off. The paint is not saved: the wall is clean at each visit.
/// </summary>
/// <remarks>On a <see cref="PaintableArea"/>, the painting is saved, and a picture can be finished.</remarks>
[Saved]
public class GraffitiWall : Prop
{
    private const float STAMP_SPACING = 0.05f; // units: a quick can or finger leaves stamps that are no further apart

    private static readonly Color _noPaint = Color.White with { A = 0 }; // clear black would darken the edges of the paint

    public int textureWidth = 330; // pixels
    public int textureHeight = 146; // pixels
    public Texture2D[] graffityTextures = []; // the pictures; each can has the index of its own in a DataHolderInt
    public Texture2D? brushTexture; // how strongly a can paints around a point: only the alpha counts
    public Texture2D? eraserTexture; // how strongly a finger wipes around a point: only the alpha counts
    public string draggableName = "graffitispray"; // what the names of the wall's cans contain, in lower case

    /// <summary>
    /// After how many movements of cans and fingers their new paint appears, to save time. 0 shows it at once. The movements in between
    /// paint too, unlike in a <see cref="PaintableArea"/>.
    /// </summary>
    public int updateEveryXDrag;

    private readonly BrushPath _path = new(); // of each painter: a can, the number of a finger, or this wall in Spray
    private int _movesSincePaintAppeared;
    private Texture2D _texture = null!; // shows the paint
    private PaintLayer _paint = null!; // the pixels of the texture
    private PaintLayer?[] _pictures = []; // each is read when it is first sprayed
    private PaintBrush? _brush;
    private PaintBrush? _eraser;
    private BoxCollider2D? _box;

    protected override void Start()
    {
        _box = GetComponent<BoxCollider2D>();
        Clickable? clickable = GetComponent<Clickable>();
        Zone? zone = GetComponent<Zone>();
        _pictures = new PaintLayer?[graffityTextures.Length];
        _brush = brushTexture.OrNone() is { } brush ? PaintBrush.FromAlpha(brush) : null;
        _eraser = eraserTexture.OrNone() is { } eraser ? PaintBrush.FromAlpha(eraser) : null;
        _texture = AddTexture();
        _paint = new PaintLayer(_texture);
        _paint.Fill(_noPaint);
        _paint.Show();

        WhenRubbed(clickable, Rub, finger => _path.EndStroke(finger));
        WhenEntered(zone, StartSpraying);
        WhileCarriedOver(zone, SprayWith);
        WhenLeft(zone, StopSpraying);
    }

    /// <summary>Returns the texture that shows the paint on the wall.</summary>
    public Texture2D GetTexture2D() => _texture;

    /// <summary>Sprays a part of a picture at once, as if its can was moved from point to point.</summary>
    /// <param name="picture">The index of the picture.</param>
    /// <param name="canPath">The points, in units from the wall's lower left corner.</param>
    internal void Spray(int picture, Vector2[] canPath)
    {
        foreach (Vector2 point in canPath) SprayTo(Transform.PositionXY + point, picture, painter: this);
        _path.EndStroke(this);
        _paint.Show();
    }

    /// <summary>Adds an empty texture that is as large as the wall, and is drawn in its place.</summary>
    private Texture2D AddTexture()
    {
        SpriteRenderer renderer = GetComponent<SpriteRenderer>() ?? GameObject.AddComponent<SpriteRenderer>();
        GetComponent<FlatLightReceiver>()?.Light(renderer);
        if (GetComponent<SortingGroup>() is { } group)
        {
            renderer.SortingOrder = group.SortingOrder;
            renderer.SortingLayerId = group.SortingLayerId;
        }

        var texture = new Texture2D(textureWidth, textureHeight) { Name = "graffiti", HideFlags = NEVER_SAVE };
        renderer.Sprite = Sprite.Create(texture, new Rect(0, 0, textureWidth, textureHeight), pivot: Vector2.Zero);
        renderer.Sprite.HideFlags = NEVER_SAVE;
        WhenGone(() => Destroy(texture));
        return texture;
    }

    private bool IsSprayCan(Draggable thing) => thing.Name.ToLowerInvariant().Contains(draggableName);

    private void StartSpraying(Draggable thing)
    {
        if (IsSprayCan(thing)) _movesSincePaintAppeared = 0;
    }

    /// <summary>Sprays up to where a can is now. Does nothing for other things.</summary>
    private void SprayWith(Draggable thing)
    {
        if (!IsSprayCan(thing)) return;
        if (thing.GetComponent<DataHolderInt>() is not { } pictureIndex)
        {
            Debug.LogError("Detected graffity but without data holder!", thing);
            return;
        }
        SprayTo(thing.Transform.PositionXY, pictureIndex.GetValue(), painter: thing);
        ShowPaintNowAndThen();
    }

    private void StopSpraying(Draggable thing)
    {
        if (!IsSprayCan(thing)) return;
        SprayWith(thing);
        _path.EndStroke(thing);
        _paint.Show(); // also the paint that was not to appear yet
    }

    /// <summary>Wipes the paint off, up to where a finger is now.</summary>
    private void Rub(Vector2 position, int finger)
    {
        if (_box is not { } box || _eraser is null) return;
        foreach (Vector2 point in _path.ContinueTo(position, STAMP_SPACING, finger))
        {
            (int left, int bottom) = FindStampCorner(point, box.Size);
            _paint.Cover(_eraser, left, bottom, _noPaint);
        }
        ShowPaintNowAndThen();
    }

    /// <summary>Brings out a picture, from the painter's last position to this one.</summary>
    private void SprayTo(Vector2 position, int pictureIndex, object painter)
    {
        if (_box is not { } box || _brush is null) return;
        if (pictureIndex < 0 || pictureIndex >= _pictures.Length) return;
        PaintLayer picture = _pictures[pictureIndex] ??= new PaintLayer(graffityTextures[pictureIndex]);
        foreach (Vector2 point in _path.ContinueTo(position, STAMP_SPACING, painter))
        {
            (int left, int bottom) = FindStampCorner(point, box.Size);
            _paint.BringOut(_brush, left, bottom, picture);
        }
    }

    /// <summary>
    /// Returns the pixel for the lower left corner of a stamp. This is the pixel at the point itself, so the paint appears to the upper
    /// right of the point: content draws the cans with their nozzle there. If the point is beside the wall, the nearest pixel is taken.
    /// </summary>
    /// <param name="point">In the world.</param>
    private (int Left, int Bottom) FindStampCorner(Vector2 point, Vector2 wallSize)
    {
        Vector2 share = Vector2.Clamp((point - Transform.PositionXY) / wallSize, Vector2.Zero, Vector2.One);
        return ((int)(share.X * textureWidth), (int)(share.Y * textureHeight));
    }

    /// <summary>Counts a movement, and shows the new paint if it is due.</summary>
    private void ShowPaintNowAndThen()
    {
        _movesSincePaintAppeared++;
        if (_movesSincePaintAppeared < updateEveryXDrag) return;
        _paint.Show();
        _movesSincePaintAppeared = 0;
    }
}
