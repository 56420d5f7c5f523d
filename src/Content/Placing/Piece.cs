namespace Content;

/// <summary>
/// An object of the scene while content builds it: a whole place, a group of pictures, or a single picture. Methods whose name begins with
/// "Add" add a part and return it, and so does <see cref="Put"/>. Most others change this piece and return it, so that they can be called
/// in a row.
/// </summary>
/// <remarks>
/// A part that is added later is drawn in front. Positions are <see cref="Board"/> pixels, to the right and down: from the upper left
/// corner of a place, or from the pivot of anything smaller.
/// </remarks>
public class Piece
{
    private readonly Vector2 _origin; // where position (0, 0) lies, in units from the pivot
    private readonly Picture? _picture;
    private readonly List<Piece> _parts = [];

    protected Piece(GameObject gameObject, Vector2 origin = default, Picture? picture = null)
    {
        GameObject = gameObject;
        _origin = origin;
        _picture = picture;
    }

    public GameObject GameObject { get; }

    public Transform Transform => GameObject.Transform;

    /// <summary>The component that draws this picture.</summary>
    public SpriteRenderer Renderer => GetOrAdd<SpriteRenderer>();

    /// <summary>
    /// The box around the pictures that were added so far, in units from the pivot. It leaves out toys, hidden parts, and parts that are
    /// <see cref="IgnoredByFingers"/>, such as shadows.
    /// </summary>
    public Rect Outline
    {
        get
        {
            using var corners = new PooledList<Vector2>();
            AddCorners(corners.List);
            return Board.Around(corners.List);
        }
    }

    /// <summary>The sorting order that draws the newest child in front of all others. Ask for it once that child is there.</summary>
    protected virtual int FrontOrder => Transform.ChildCount;

    internal IReadOnlyList<Piece> Parts => _parts;

    /// <summary>All pictures among this piece and the parts below it, back to front.</summary>
    internal IEnumerable<Piece> AllPictures
    {
        get
        {
            if (_picture is not null) yield return this;
            foreach (Piece picture in _parts.SelectMany(part => part.AllPictures)) yield return picture;
        }
    }

    /// <summary>The picture that this piece was made from, even if it shows another one by now.</summary>
    internal Picture Picture =>
        _picture ?? throw new InvalidOperationException($"{Transform.Path} is no picture. Ask its parts; size it with Scaled.");

    /// <summary>Makes a new place, with its lower left corner at the world's origin.</summary>
    public static Piece Place(string name) => new(new GameObject(name), Board.Point(0, 0));

    /// <summary>Wraps an object that exists already, so that parts can be added to it.</summary>
    public static Piece Wrap(GameObject gameObject) => new(gameObject);

    /// <summary>
    /// Adds an empty group, for pictures and further parts. They are drawn as one: nothing outside the group comes between them.
    /// </summary>
    public virtual Piece AddGroup(string name, float x = 0, float y = 0)
    {
        var group = new Piece(NewChild(name, x, y));
        group.Add<SortingGroup>().SortingOrder = FrontOrder;
        _parts.Add(group);
        return group;
    }

    /// <summary>
    /// Adds an empty part, whose pictures move and turn together about its pivot. Unlike those of a group, they are sorted one by one
    /// among the other pictures of this piece.
    /// </summary>
    public Piece AddPivot(string name, float x = 0, float y = 0)
    {
        var pivot = new Piece(NewChild(name, x, y));
        _parts.Add(pivot);
        return pivot;
    }

    /// <summary>Adds a picture with its pivot at this position.</summary>
    /// <returns>The new picture.</returns>
    public Piece Put(Picture picture, float x = 0, float y = 0)
    {
        Sprite sprite = picture;
        var put = new Piece(NewChild(sprite.Name, x, y), picture: picture);
        SpriteRenderer renderer = put.Add<SpriteRenderer>();
        renderer.Sprite = sprite;
        renderer.SortingOrder = FrontOrder;
        _parts.Add(put);
        return put;
    }

    /// <summary>Adds the same picture at several positions along one height.</summary>
    /// <returns>This piece.</returns>
    public Piece PutAlong(Picture picture, ReadOnlySpan<float> xs, float y)
    {
        foreach (float x in xs) Put(picture, x, y);
        return this;
    }

    /// <summary>Adds pictures that share this piece's pivot, back to front.</summary>
    /// <returns>This piece.</returns>
    public Piece Layers(params ReadOnlySpan<Picture> pictures)
    {
        foreach (Picture picture in pictures) Put(picture);
        return this;
    }

    /// <summary>Adds pictures that share this piece's pivot, back to front.</summary>
    /// <returns>The new pictures.</returns>
    public Piece[] PutEach(params Picture[] pictures) => Array.ConvertAll(pictures, picture => Put(picture));

    /// <summary>Sets the name by which tests and the log call this piece.</summary>
    public Piece Named(string name)
    {
        GameObject.Name = name;
        return this;
    }

    /// <summary>
    /// Gives this piece a name that is saved with it. At every visit, a <see cref="Fitting"/> finds the piece by that name, and adds the
    /// components that are never saved.
    /// </summary>
    public Piece FindableAs(string name)
    {
        FindableObjects.MakeFindable(GameObject, name);
        return this;
    }

    /// <summary>Lets a fitting find this piece at every visit, and add its components.</summary>
    public Piece CompletedBy(Fitting fitting) => FindableAs(fitting.Name);

    /// <summary>Hides this piece until something shows it.</summary>
    public Piece Hidden()
    {
        GameObject.IsActiveSelf = false;
        return this;
    }

    /// <summary>
    /// Leaves this part out of the touch area and the <see cref="Outline"/> of the piece that it belongs to, as suits a beam, a glow or a
    /// thread.
    /// </summary>
    public Piece IgnoredByFingers()
    {
        GameObject.Layer = LayerTable.IGNORE_BOUNDS;
        return this;
    }

    public T Add<T>() where T : Component, new() => GameObject.AddComponent<T>();

    /// <summary>Finds the component of this type, and adds it if there is none yet.</summary>
    public T GetOrAdd<T>() where T : Component, new() => GameObject.GetComponent<T>() ?? Add<T>();

    /// <summary>Turns a position on this piece into units from its pivot.</summary>
    public Vector2 ToLocalUnits(float x, float y) => _origin + Board.Offset(x, y);

    private void AddCorners(List<Vector2> corners)
    {
        if (_picture is not null) corners.AddRange(Board.CornersOf(_picture.DrawnArea));
        foreach (Piece part in _parts)
        {
            if (part.GameObject is not { IsActiveSelf: true, Layer: not LayerTable.IGNORE_BOUNDS }) continue;
            int firstOfPart = corners.Count;
            part.AddCorners(corners); // in units from the part's pivot
            for (int i = firstOfPart; i < corners.Count; i++) corners[i] = Transform.ToLocal(part.Transform.ToWorld(corners[i]));
        }
    }

    private GameObject NewChild(string name, float x, float y)
    {
        var child = new GameObject(name, Transform);
        child.Transform.LocalXY = ToLocalUnits(x, y);
        return child;
    }
}
