namespace Framework.Extensions;

/// <summary>
/// A wall on which each spray can brings out a picture of its own, softly and mixed with what is there. A finger rubs it off
/// again, and it is clean at each visit.
/// </summary>
[Saved]
public class GraffitiWall : Prop
{
    private const float STEP = 0.05f; // units between two stamps of a quick can

    private static readonly Color _bare = Color.White with { A = 0 }; // clear black would darken the edges of the paint

    public int textureWidth = 330;
    public int textureHeight = 146;
    public Texture2D[] graffityTextures = []; // a can's number says which it paints
    // Their alpha is the stamp.
    public Texture2D? brushTexture;
    public Texture2D? eraserTexture;
    public string draggableName = "graffitispray"; // a part of the name of each can, in lower case
    public int updateEveryXDrag;

    private readonly BrushPath _path = new();
    private int updateTimer;
    private int graffitiIndex;
    private Texture2D? _renderTexture;
    private PaintLayer _paint = null!;
    private PaintBrush? _brush;
    private PaintBrush? _eraser;
    private PaintLayer?[] _graffiti = []; // each read when it is first sprayed
    private BoxCollider2D? _box;
    private SpriteRenderer? mySpriteRenderer;

    protected override void Start()
    {
        _box = GetComponent<BoxCollider2D>();
        Clickable? clickable = GetComponent<Clickable>();
        Zone? zone = GetComponent<Zone>();
        _graffiti = new PaintLayer?[graffityTextures.Length];
        _brush = brushTexture.OrNone() is { } brush ? PaintBrush.Of(brush) : null;
        _eraser = eraserTexture.OrNone() is { } eraser ? PaintBrush.Of(eraser) : null;
        GetTexture2D();

        WhenRubbed(clickable, (place, finger) => UpdateTexture(place, erase: true, finger), finger => _path.Lift(finger));
        WhenEntered(zone, can => { if (IsSprayCan(can)) updateTimer = 0; });
        WhenCarriedOver(zone, SprayWith);
        WhenLeft(zone, PutAway);
    }

    /// <summary>The layer of paint.</summary>
    public Texture2D GetTexture2D()
    {
        if (_renderTexture == null) SetupRenderTexture();
        return _renderTexture!;
    }

    /// <summary>Brings out a part of one picture, as its can would on that way, in units from the lower left corner.</summary>
    internal void BringOut(int picture, Vector2[] way)
    {
        graffitiIndex = picture;
        foreach (Vector2 place in way) Paint(Transform.PositionXY + place, erase: false, this);
        _path.Lift(this);
        _paint.Show(); // once, when all is there
    }

    private void SetupRenderTexture()
    {
        mySpriteRenderer = GetComponent<SpriteRenderer>() ?? GameObject.AddComponent<SpriteRenderer>();
        GetComponent<FlatLightReceiver>()?.Light(mySpriteRenderer);
        if (GetComponent<SortingGroup>() is { } group)
        {
            mySpriteRenderer.SortingOrder = group.SortingOrder;
            mySpriteRenderer.SortingLayerId = group.SortingLayerId;
        }

        var layer = new Texture2D(textureWidth, textureHeight) { Name = "graffiti", HideFlags = NEVER_SAVE };
        mySpriteRenderer.Sprite = Sprite.Create(layer, new Rect(0, 0, textureWidth, textureHeight), Vector2.Zero);
        mySpriteRenderer.Sprite.HideFlags = NEVER_SAVE;
        _renderTexture = layer;
        _paint = new PaintLayer(layer);
        _paint.Fill(_bare);
        _paint.Show();
        WhenGone(() => Destroy(layer));
    }

    private bool IsSprayCan(Draggable thing) => thing.Name.ToLowerInvariant().Contains(draggableName);

    private void SprayWith(Draggable can)
    {
        if (!IsSprayCan(can)) return;
        if (can.GetComponent<DataHolderInt>() is not { } holder)
        {
            Debug.LogError("Detected graffity but without data holder!", can);
            return;
        }
        graffitiIndex = holder.GetValue();
        UpdateTexture(can.Transform.PositionXY, erase: false, can);
    }

    private void PutAway(Draggable can)
    {
        if (!IsSprayCan(can)) return;
        SprayWith(can);
        _path.Lift(can);
        _paint.Show(); // also what was waiting for the next upload
    }

    private void UpdateTexture(Vector2 position, bool erase, object painter)
    {
        if (!Paint(position, erase, painter) || ++updateTimer < updateEveryXDrag) return;
        _paint.Show();
        updateTimer = 0;
    }

    private bool Paint(Vector2 position, bool erase, object painter)
    {
        if (!erase && (graffitiIndex < 0 || graffitiIndex >= _graffiti.Length)) return false;
        if (_box is null || _brush is null || _eraser is null) return false;

        foreach (Vector2 place in _path.To(position, STEP, painter)) Stamp(place, erase);
        return true;
    }

    // The stamp's lower left corner is at the place.
    private void Stamp(Vector2 place, bool erase)
    {
        Vector2 share = Vector2.Clamp((place - Transform.PositionXY) / _box!.Size, Vector2.Zero, Vector2.One);
        int left = (int)(share.X * textureWidth);
        int bottom = (int)(share.Y * textureHeight);
        if (erase) _paint.Cover(_eraser!, left, bottom, _bare);
        else _paint.BringOut(_brush!, left, bottom, _graffiti[graffitiIndex] ??= new PaintLayer(graffityTextures[graffitiIndex]));
    }
}
