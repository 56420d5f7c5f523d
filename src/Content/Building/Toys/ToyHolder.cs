namespace Content;

/// <summary>The floor, a surface or a socket: where a toy is at the first visit, and grows back when it was used up.</summary>
public abstract class ToyHolder(GameObject gameObject, Vector2 zero = default) : Piece(gameObject, zero)
{
    /// <summary>The parent of what it holds.</summary>
    public virtual Transform Holding => Transform;

    /// <summary>Adds a toy of one picture. Off the floor it finds its own height, so y is left out.</summary>
    /// <param name="high">In pixels; by default as it is drawn. An icon always needs it.</param>
    public Toy Toy(Picture picture, Stuff stuff, float x = 0, float y = 0, float high = 0) =>
        Take(Content.Toy.Loose(picture, stuff, high), x, y);

    /// <summary>Adds a toy that is laid out from several pictures.</summary>
    public Toy Toy(string name, Stuff stuff, float x, float y, Action<Piece> look) => Take(new Toy(name, stuff, look), x, y);

    /// <summary>Adds toys that lie about: each speaks at a tap, and hops.</summary>
    public void Scatter(params ReadOnlySpan<(Picture Look, Stuff Stuff, float High, SoundAsset Says, float X, float Y)> toys)
    {
        foreach ((Picture look, Stuff stuff, float high, SoundAsset says, float x, float y) in toys)
            Toy(look, stuff, x, y, high).Says(says).Tapped.Hops(height: 22);
    }

    /// <summary>Adds food that lies about.</summary>
    public void Scatter(params ReadOnlySpan<(Picture Food, float High, float X, float Y)> meals)
    {
        foreach ((Picture food, float high, float x, float y) in meals) this.Food(food, x, y, high);
    }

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
