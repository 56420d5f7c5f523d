namespace Content;

/// <summary>
/// Something being laid out: a place, a thing in it, or one picture. What is put on it later is drawn in front. Positions
/// are <see cref="Board"/> pixels: in a place from its upper left corner, in a thing from its pivot.
/// </summary>
public class Piece
{
    private const float SHADOW_RADIUS_X = 100, SHADOW_RADIUS_Y = 12; // as its picture is drawn

    private readonly Vector2 _zero;
    private readonly Picture? _picture;
    private readonly List<Piece> _parts = [];

    protected Piece(GameObject gameObject, Vector2 zero = default, Picture? picture = null) =>
        (GameObject, _zero, _picture) = (gameObject, zero, picture);

    public GameObject GameObject { get; }

    public Transform Transform => GameObject.Transform;

    /// <summary>What draws it, if it is a picture; anything else is given one.</summary>
    public SpriteRenderer Renderer => Own<SpriteRenderer>();

    /// <summary>The box around its pictures so far, in units from its pivot; shadows, glows and toys don't count.</summary>
    public Rect Outline => Board.Around(Corners);

    /// <summary>The sorting order of the next thing put on it.</summary>
    protected virtual int NextOrder => Transform.ChildCount;

    private Vector2 DrawnSize =>
        _picture?.DrawnArea.Size ?? throw new InvalidOperationException($"{Transform.Path} is no picture. Size it with Scaled.");

    private IEnumerable<Vector2> Corners => (_picture is null ? [] : Board.CornersOf(_picture.DrawnArea)).Concat(_parts
        .Where(part => part.GameObject is { IsActiveSelf: true, Layer: not LayerTable.IGNORE_BOUNDS })
        .SelectMany(part => part.Corners.Select(corner => Transform.ToLocal(part.Transform.ToWorld(corner)))));

    /// <summary>A new place, with its lower left corner at the world's origin.</summary>
    public static Piece Place(string name) => new(new GameObject(name), Board.Point(0, 0));

    /// <summary>Goes on laying out below an object that exists already, from its pivot.</summary>
    public static Piece Of(GameObject gameObject) => new(gameObject);

    /// <summary>Adds a thing of several pictures, which are drawn as one.</summary>
    public virtual Piece Thing(string name, float x = 0, float y = 0)
    {
        var thing = new Piece(NewChild(name, x, y));
        thing.Add<SortingGroup>().SortingOrder = NextOrder;
        _parts.Add(thing);
        return thing;
    }

    /// <summary>Adds a joint: unlike those of a thing, its pictures take their turns among those around it.</summary>
    public Piece Joint(string name, float x = 0, float y = 0)
    {
        var joint = new Piece(NewChild(name, x, y));
        _parts.Add(joint);
        return joint;
    }

    /// <summary>Adds a picture with its pivot there, and gives that picture.</summary>
    public Piece Put(Picture picture, float x = 0, float y = 0)
    {
        Sprite sprite = picture;
        var put = new Piece(NewChild(sprite.Name, x, y), picture: picture);
        SpriteRenderer renderer = put.Add<SpriteRenderer>();
        (renderer.Sprite, renderer.SortingOrder) = (sprite, NextOrder);
        _parts.Add(put);
        return put;
    }

    /// <summary>Adds a thing of one picture, so many pixels high or else as it is drawn, to be touched and moved.</summary>
    public Piece Ornament(Picture picture, float x, float y, float high = 0)
    {
        Piece ornament = Thing(picture.Value.Name, x, y), put = ornament.Put(picture);
        if (high > 0) put.High(high);
        return ornament;
    }

    /// <summary>Adds pictures that share this piece's pivot, back to front.</summary>
    public Piece Layers(params ReadOnlySpan<Picture> pictures)
    {
        foreach (Picture picture in pictures) Put(picture);
        return this;
    }

    /// <summary>Adds writing with its middle there, so many pixels high.</summary>
    public TextMesh Lettering(string text, float x, float y, int size)
    {
        TextMesh writing = Thing("Lettering", x, y).Add<TextMesh>();
        (writing.Anchor, writing.Alignment) = (TextAnchor.MiddleCenter, TextAlignment.Center);
        (writing.Text, writing.FontSize, writing.Color) = (text, size, Palette.Plum);
        return writing;
    }

    /// <summary>Repeats a tile edge to edge, from the left until the width is covered.</summary>
    /// <remarks>A tile has no empty margin at its sides: painted small, that would smear into a seam.</remarks>
    public Piece Strip(Picture tile, float y, float width)
    {
        if (tile.DrawnArea.X != 0) throw new ArgumentException($"'{tile.Path}' is no tile. Let its viewBox begin at x = 0.");

        for (float x = 0; x < width; x += tile.Value.Rect.Width) Put(tile, x, y);
        return this;
    }

    /// <summary>Adds the flat shadow that whatever stands has under it.</summary>
    public Piece Shadow(float radiusX, float radiusY, float x = 0)
    {
        Put(Pictures.Common.Shadow, x).Scaled(radiusX / SHADOW_RADIUS_X, radiusY / SHADOW_RADIUS_Y).Unmeasured();
        return this;
    }

    /// <summary>Scales this picture so that what it draws is that many pixels high.</summary>
    public Piece High(float pixels) => Scaled(Board.Units(pixels) / DrawnSize.Y);

    /// <summary>Scales this picture so that what it draws is that many pixels wide.</summary>
    public Piece Wide(float pixels) => Scaled(Board.Units(pixels) / DrawnSize.X);

    public Piece Scaled(float factor) => Scaled(factor, factor);

    public Piece Scaled(float x, float y)
    {
        Transform.LocalScale *= new Vector3(x, y, 1);
        return this;
    }

    public Piece Mirrored() => Scaled(-1, 1);

    /// <summary>Turns it about its pivot, clockwise as in a drawing program.</summary>
    public Piece Turned(float degrees)
    {
        Transform.LocalAngle = -degrees;
        return this;
    }

    /// <param name="point">In units from its parent.</param>
    public Piece MovedTo(Vector2 point)
    {
        Transform.LocalXY = point;
        return this;
    }

    /// <summary>Colours its white pictures.</summary>
    public Piece Tinted(Color color)
    {
        var renderers = new List<SpriteRenderer>();
        GameObject.GetComponentsBelow(renderers, includeInactive: true);
        foreach (SpriteRenderer renderer in renderers) renderer.Color = color;
        return this;
    }

    /// <summary>Tests and the log call it by this name.</summary>
    public Piece Named(string name)
    {
        GameObject.Name = name;
        return this;
    }

    /// <summary>Its place finds it by this lasting name at every visit, to fit it with what is never saved.</summary>
    public Piece Marked(string name)
    {
        Fittings.Mark(GameObject, name);
        return this;
    }

    /// <summary>It is not there until something shows it.</summary>
    public Piece Hidden()
    {
        GameObject.IsActiveSelf = false;
        return this;
    }

    /// <summary>A finger does not find its owner by this part: a beam, a glow, a thread.</summary>
    public Piece Unmeasured()
    {
        GameObject.Layer = LayerTable.IGNORE_BOUNDS;
        return this;
    }

    /// <summary>Draws a thing of a place among toys and people as if it stood at that y: lower is nearer.</summary>
    public Piece AtDepth(float y)
    {
        SortingGroup group = GameObject.GetRequiredComponent<SortingGroup>();
        (group.SortingLayerId, group.SortingOrder) = (SortingLayers.INTERACTIVE, Board.OrderAt(y));
        return this;
    }

    public T Add<T>() where T : Component, new() => GameObject.AddComponent<T>();

    /// <summary>Its component of that type, added if it has none.</summary>
    public T Own<T>() where T : Component, new() => GameObject.GetComponent<T>() ?? Add<T>();

    /// <summary>A position of this piece in units from its pivot.</summary>
    public Vector2 Local(float x, float y) => _zero + Board.Offset(x, y);

    private GameObject NewChild(string name, float x, float y)
    {
        var child = new GameObject(name, Transform);
        child.Transform.LocalXY = Local(x, y);
        return child;
    }
}
