namespace Content;

/// <summary>
/// Something that toys are put on or into: the floor, a surface or a socket. A toy that was used up or thrown away comes back to where it
/// was added.
/// </summary>
public abstract class ToyHolder(GameObject gameObject, Vector2 origin = default) : Piece(gameObject, origin)
{
    /// <summary>The parent of the toys that it holds.</summary>
    public virtual Transform ToyParent => Transform;

    /// <summary>Adds a toy of a kind that lies in other places, too.</summary>
    /// <param name="y">Only needed on the floor: a surface or a socket moves the toy to the right height.</param>
    /// <param name="height">Height in pixels; 0 keeps that of the kind.</param>
    public Toy AddToy(ToyKind kind, float x = 0, float y = 0, float height = 0) => AddToy(kind.New(height), x, y);

    /// <summary>Adds a toy of one picture.</summary>
    /// <param name="y">Only needed on the floor: a surface or a socket moves the toy to the right height.</param>
    /// <param name="height">Height in pixels, which icons always need; 0 keeps the size in which a picture is drawn.</param>
    public Toy AddToy(Picture picture, Stuff stuff, float x = 0, float y = 0, float height = 0) =>
        AddToy(Toy.FromPicture(picture, stuff, height), x, y);

    /// <summary>Adds a toy of several pictures.</summary>
    /// <param name="look">Adds the pictures.</param>
    public Toy AddToy(string name, Stuff stuff, float x, float y, Action<Piece> look) => AddToy(new Toy(name, stuff, look), x, y);

    /// <summary>Adds a toy that was made before.</summary>
    public Toy AddToy(Toy toy, float x = 0, float y = 0)
    {
        toy.Transform.SetParent(ToyParent, keepWorld: false);
        toy.Transform.PositionXY = Transform.ToWorld(ToLocalUnits(x, y));
        toy.BelongTo(this);
        return toy;
    }

    /// <summary>
    /// Moves a toy to the exact position at which it stands here, and sorts it among the others. This is called again when the toy's shape
    /// has changed.
    /// </summary>
    internal abstract void Settle(Toy toy);
}
