namespace Content;

/// <summary>
/// The saved part of a place. What is added with <see cref="Thing"/> or <see cref="Piece.Put(Picture, float, float)"/> is flat on the wall;
/// what <see cref="Stand"/>s is the nearer the lower it stands, and toys and people go before and behind it.
/// </summary>
public sealed class Stage : ToyHolder
{
    private const int WALL_ORDER = 5000; // above all scenery, below all that stands
    private const float RUG_CORNERS = 0.85f;

    internal Stage(Place place) : base(new GameObject(place.Name), Board.Point(0, 0))
    {
        Transform.X = place.LeftEnd;
        Add<FlatLightReceiver>().receiveSources = 0;
        Ground = new Ground(place, Transform);
    }

    /// <summary>The parent of all that stands on the floor at the first visit.</summary>
    public override Transform Holding => Ground.Floor;

    internal Ground Ground { get; }

    protected override int NextOrder => WALL_ORDER + base.NextOrder;

    /// <inheritdoc/>
    public override Piece Thing(string name, float x = 0, float y = 0) => base.Thing(name, x, y).Lit();

    /// <summary>Adds furniture with its foot there.</summary>
    /// <param name="shadow">
    /// Half the width of its shadow. That much of the floor is taken: a toy let go there lands on it or before it, never
    /// hidden behind it.
    /// </param>
    public Piece Stand(string name, float x, float y, float shadow = 0)
    {
        Piece furniture = Thing(name, x, y).AtDepth(y);
        if (shadow <= 0) return furniture;

        Ground.KeepClearBehind(furniture, Board.Units(shadow));
        return furniture.Shadow(shadow, MathF.Min(3.5f + shadow / 25, 13));
    }

    /// <summary>Adds a picture that lies on the floor, on which things land with another sound. A pat raises dust.</summary>
    public Piece Rug(Picture picture, float x, float y, Asset<ColliderMaterial>? material = null)
    {
        Rect drawn = picture.DrawnArea;
        Vector2 size = drawn.Size * RUG_CORNERS;
        Ground.AddPatch(picture.Value.Name, new Rect(Local(x, y) + drawn.Center - size / 2, size), material ?? Grounds.Carpet);
        Piece rug = Thing(picture.Value.Name, x, y);
        rug.Put(picture).Pressed().Wobbles().Sounds(Sounds.Tap.Cushion).Puffs(Puff.Dust);
        return rug;
    }

    /// <summary>Makes a box of the ground, given by its middle, of another material: a sandpit, a puddle, a path.</summary>
    public void Patch(string name, float x, float y, float width, float height, Asset<ColliderMaterial> material) =>
        Ground.AddPatch(name, Board.Box(x, y - Board.HEIGHT, width, height), material);

    internal override void Settle(Toy toy)
    {
        toy.Transform.Y += MathF.Max(Ground.LAST_LINE - toy.Foot, 0);
        toy.Draggable.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(toy.Foot);
    }
}
