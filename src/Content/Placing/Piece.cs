namespace Content;

/// <summary>
/// Something being laid out: a place, a thing in it, or one picture. What is put on it later is drawn in front. Positions
/// are <see cref="Board"/> pixels: in a place from its upper left corner, in a thing from its pivot.
/// </summary>
public sealed class Piece
{
    private const float SHADOW_RADIUS_X = 100, SHADOW_RADIUS_Y = 12; // as its picture is drawn

    private readonly Vector2 _zero;
    private readonly Picture? _picture;

    private Piece(GameObject gameObject, Vector2 zero = default, Picture? picture = null) =>
        (GameObject, _zero, _picture) = (gameObject, zero, picture);

    public GameObject GameObject { get; }

    public Transform Transform => GameObject.Transform;

    private Vector2 DrawnSize =>
        _picture?.DrawnArea.Size ?? throw new InvalidOperationException($"{Transform.Path} is no picture. Size it with Scaled.");

    /// <summary>A new place, with its lower left corner at the world's origin.</summary>
    public static Piece Place(string name) => new(new GameObject(name), Board.Point(0, 0));

    /// <summary>Goes on laying out below an object that exists already, from its pivot.</summary>
    public static Piece Of(GameObject gameObject) => new(gameObject);

    /// <summary>Adds a thing of several pictures, which are drawn as one.</summary>
    public Piece Thing(string name, float x = 0, float y = 0)
    {
        var thing = NewChild(name, x, y);
        thing.AddComponent<SortingGroup>().SortingOrder = Transform.ChildCount;
        return new Piece(thing);
    }

    /// <summary>Adds a picture with its pivot there, and gives that picture.</summary>
    public Piece Put(Picture picture, float x = 0, float y = 0)
    {
        Sprite sprite = picture;
        var renderer = NewChild(sprite.Name, x, y).AddComponent<SpriteRenderer>();
        renderer.Sprite = sprite;
        renderer.SortingOrder = Transform.ChildCount;
        return new Piece(renderer.GameObject, picture: picture);
    }

    /// <summary>Adds pictures that share this piece's pivot, back to front.</summary>
    public Piece Layers(params ReadOnlySpan<Picture> pictures)
    {
        foreach (var picture in pictures) Put(picture);
        return this;
    }

    /// <summary>Repeats a picture from the left edge until the width is covered.</summary>
    public Piece Strip(Picture picture, float y, float width, float every)
    {
        for (float x = 0; x < width; x += every) Put(picture, x, y);
        return this;
    }

    /// <summary>Adds the flat shadow that whatever stands has under it.</summary>
    public Piece Shadow(float radiusX, float radiusY, float x = 0)
    {
        Put(Pictures.Common.Shadow, x).Scaled(radiusX / SHADOW_RADIUS_X, radiusY / SHADOW_RADIUS_Y);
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

    /// <summary>Colours its white pictures.</summary>
    public Piece Tinted(Color color)
    {
        var renderers = new List<SpriteRenderer>();
        GameObject.GetComponentsBelow(renderers, includeInactive: true);
        foreach (var renderer in renderers) renderer.Color = color;
        return this;
    }

    private GameObject NewChild(string name, float x, float y)
    {
        var child = new GameObject(name, Transform);
        child.Transform.LocalXY = _zero + Board.Offset(x, y);
        return child;
    }
}
