namespace Content;

/// <summary>
/// Something being laid out: a place, a thing in it, or one picture. What is put on it later is drawn in front. Positions
/// are <see cref="Board"/> pixels: in a place from its upper left corner, in a thing from its pivot.
/// </summary>
public class Piece
{
    private readonly Vector2 _zero;
    private readonly Picture? _picture;
    private readonly List<Piece> _parts = [];

    protected Piece(GameObject gameObject, Vector2 zero = default, Picture? picture = null)
    {
        GameObject = gameObject;
        _zero = zero;
        _picture = picture;
    }

    public GameObject GameObject { get; }

    public Transform Transform => GameObject.Transform;

    /// <summary>What draws it, if it is a picture; anything else is given one.</summary>
    public SpriteRenderer Renderer => Own<SpriteRenderer>();

    /// <summary>The box around its pictures so far, in units from its pivot; shadows, glows and toys don't count.</summary>
    public Rect Outline
    {
        get
        {
            using var corners = new Scratch<Vector2>();
            AddCorners(corners.List);
            return Board.Around(corners.List);
        }
    }

    /// <summary>The sorting order of the next thing put on it.</summary>
    protected virtual int NextOrder => Transform.ChildCount;

    internal IReadOnlyList<Piece> Parts => _parts;

    /// <summary>Itself and whatever is below it, as far as those are pictures, back to front.</summary>
    internal IEnumerable<Piece> AllPictures =>
        (_picture is null ? [] : new Piece[] { this }).Concat(_parts.SelectMany(part => part.AllPictures));

    /// <summary>What it was put there as, even if it shows another by now.</summary>
    internal Picture Picture =>
        _picture ?? throw new InvalidOperationException($"{Transform.Path} is no picture. Ask its parts; size it with Scaled.");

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
        renderer.Sprite = sprite;
        renderer.SortingOrder = NextOrder;
        _parts.Add(put);
        return put;
    }

    /// <summary>Adds the same picture at each of these x.</summary>
    public Piece Put(Picture picture, ReadOnlySpan<float> xs, float y)
    {
        foreach (float x in xs) Put(picture, x, y);
        return this;
    }

    /// <summary>Adds pictures that share this piece's pivot, back to front.</summary>
    public Piece Layers(params ReadOnlySpan<Picture> pictures)
    {
        foreach (Picture picture in pictures) Put(picture);
        return this;
    }

    /// <summary>The same, but it gives the pictures.</summary>
    public Piece[] PutEach(params Picture[] pictures) => Array.ConvertAll(pictures, picture => Put(picture));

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

    public T Add<T>() where T : Component, new() => GameObject.AddComponent<T>();

    /// <summary>Its component of that type, added if it has none.</summary>
    public T Own<T>() where T : Component, new() => GameObject.GetComponent<T>() ?? Add<T>();

    /// <summary>A position of this piece in units from its pivot.</summary>
    public Vector2 Local(float x, float y) => _zero + Board.Offset(x, y);

    private void AddCorners(List<Vector2> corners)
    {
        if (_picture is not null) corners.AddRange(Board.CornersOf(_picture.DrawnArea));
        foreach (Piece part in _parts)
        {
            if (part.GameObject is not { IsActiveSelf: true, Layer: not LayerTable.IGNORE_BOUNDS }) continue;
            int first = corners.Count;
            part.AddCorners(corners);
            for (int i = first; i < corners.Count; i++) corners[i] = Transform.ToLocal(part.Transform.ToWorld(corners[i]));
        }
    }

    private GameObject NewChild(string name, float x, float y)
    {
        var child = new GameObject(name, Transform);
        child.Transform.LocalXY = Local(x, y);
        return child;
    }
}
