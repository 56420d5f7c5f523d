namespace Content;

/// <summary>
/// The part of a place that is built at the first visit, and saved from then on: its furniture, toys and people. What is added with
/// <see cref="AddGroup"/> or <see cref="Piece.Put(Picture, float, float)"/> hangs flat on the wall, behind everything else. What is added
/// with <see cref="AddFurniture"/> stands on the floor: toys and people further down are drawn in front of it, and those further up behind
/// it.
/// </summary>
public sealed class Stage : ToyHolder
{
    private const int WALL_ORDER = 5000; // in front of all scenery, and behind all that stands on the floor
    private const float RUG_SHARE = 0.85f; // of a rug's width and height: its round corners don't count

    internal Stage(Place place) : base(new GameObject(place.Name), Board.Point(0, 0))
    {
        Transform.X = place.LeftEnd;
        Add<FlatLightReceiver>().receiveSources = 0; // lamps light each thing by itself, and not the room as a whole
        Ground = new Ground(place, Transform);
    }

    /// <summary>The floor, which is the parent of all toys that lie on it.</summary>
    public override Transform ToyParent => Ground.Floor;

    internal Ground Ground { get; }

    protected override int FrontOrder => WALL_ORDER + base.FrontOrder;

    /// <inheritdoc/>
    public override Piece AddGroup(string name, float x = 0, float y = 0) => base.AddGroup(name, x, y).LitByLamps();

    /// <summary>Adds furniture that stands on the floor, with its foot at this position.</summary>
    /// <param name="shadowRadius">
    /// Half the width of the furniture's shadow. Within that width, no toy lands behind the furniture, where a child would not see it. With
    /// 0, there is no shadow, and toys can land behind the furniture.
    /// </param>
    public Piece AddFurniture(string name, float x, float y, float shadowRadius = 0)
    {
        Piece furniture = AddGroup(name, x, y).DrawnAsIfAtY(y);
        if (shadowRadius <= 0) return furniture;

        Ground.KeepClearBehind(furniture, Board.Units(shadowRadius));
        float radiusY = MathF.Min(3.5f + shadowRadius / 25, 13); // pixels: a wide shadow is only a little higher than a narrow one
        return furniture.CastsShadow(shadowRadius, radiusY);
    }

    /// <summary>
    /// Adds a rug or a mat. Things land on it with the sound of its material, by default a carpet's, and a touch raises dust.
    /// </summary>
    public Piece AddRug(Picture picture, float x, float y, Asset<ColliderMaterial>? material = null)
    {
        Rect drawn = picture.DrawnArea;
        Vector2 size = drawn.Size * RUG_SHARE;
        var box = new Rect(ToLocalUnits(x, y) + drawn.Center - size / 2, size);
        Ground.AddPatch(picture.Value.Name, box, material ?? Grounds.Carpet);
        Piece rug = AddGroup(picture.Value.Name, x, y);
        rug.Put(picture).Pressed().Wobbles().Sounds(Sounds.Tap.Cushion).Puffs(Puff.Dust);
        return rug;
    }

    /// <summary>
    /// Gives a part of the ground another material, as for a sandpit, a puddle or a path. The position is the middle of that part.
    /// </summary>
    public void AddGroundPatch(string name, float x, float y, float width, float height, Asset<ColliderMaterial> material)
    {
        float yFromLowerEdge = y - Board.HEIGHT; // the ground counts from the lower left corner of the place
        Ground.AddPatch(name, Board.Box(x, yFromLowerEdge, width, height), material);
    }

    internal override void Settle(Toy toy)
    {
        float belowLowestLine = Ground.LOWEST_LINE - toy.FootY;
        toy.Transform.Y += MathF.Max(belowLowestLine, 0); // so that the lower edge of the view doesn't cut the toy off
        toy.Draggable.sortingGroup.SortingOrder = ComponentExtensions.GetOrderByY(toy.FootY);
    }
}
