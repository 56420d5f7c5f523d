namespace Content;

/// <summary>The floor, a surface or a socket: where a toy is at the first visit, and grows back when it was used up.</summary>
public abstract class ToyHolder(GameObject gameObject, Vector2 zero = default) : Piece(gameObject, zero)
{
    /// <summary>The parent of what it holds.</summary>
    public virtual Transform Holding => Transform;

    /// <summary>Adds one of a kind that lies in other places, too. Off the floor it finds its own height, so y is left out.</summary>
    /// <param name="high">Of this one, in pixels.</param>
    public Toy Toy(ToyKind kind, float x = 0, float y = 0, float high = 0) => Take(kind.New(high), x, y);

    /// <summary>Adds a toy of one picture. Off the floor it finds its own height, so y is left out.</summary>
    /// <param name="high">In pixels; by default as it is drawn. An icon always needs it.</param>
    public Toy Toy(Picture picture, Stuff stuff, float x = 0, float y = 0, float high = 0) =>
        Take(Content.Toy.Loose(picture, stuff, high), x, y);

    /// <summary>Adds a toy that is laid out from several pictures.</summary>
    public Toy Toy(string name, Stuff stuff, float x, float y, Action<Piece> look) => Take(new Toy(name, stuff, look), x, y);

    /// <summary>Adds a toy that was made elsewhere.</summary>
    public Toy Take(Toy toy, float x = 0, float y = 0)
    {
        toy.Transform.SetParent(Holding, keepWorld: false);
        toy.Transform.PositionXY = Transform.ToWorld(Local(x, y));
        toy.BelongTo(this);
        return toy;
    }

    /// <summary>Gives the toy its exact place and depth; again whenever its shape has changed.</summary>
    internal abstract void Settle(Toy toy);
}
