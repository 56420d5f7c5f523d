namespace Content;

/// <summary>
/// A table top, a shelf or a sill, on which falling things land. A toy's x on it counts from the furniture's pivot.
/// </summary>
public sealed class Surface : ToyHolder
{
    private const float THICKNESS = 14; // a thing let go a little too low is lifted onto it

    internal Surface(Piece board, float left, float right) : base(board.GameObject)
    {
        GameObject.Layer = LayerTable.NON_FLOOR;
        Rect box = Board.Box((left + right) / 2, THICKNESS / 2, right - left, THICKNESS);
        Solid = Add<BoxCollider2D>();
        Solid.Offset = box.Center;
        Solid.Size = box.Size;
        Add<PlacementCollider>();
    }

    public BoxCollider2D Solid { get; }

    /// <summary>It answers what lands on it with a sound of its own.</summary>
    public Surface MadeOf(Asset<ColliderMaterial> material)
    {
        Add<ColliderMaterialEntity>().socketMaterial = material;
        return this;
    }

    /// <summary>It throws off whatever lands on it, at so many units a second; gives that throw.</summary>
    public FrameworkEvent Throws(float upwards, float sideways = 0)
    {
        Phisics2DOnCollisionEnter mat = Add<Phisics2DOnCollisionEnter>();
        mat.physicActionType = Phisics2DOnCollisionEnter.PhysicActionType.AddVelocity;
        mat.forceValue = new Vector2(sideways, upwards);
        return mat.OnExecuteForce;
    }

    /// <summary>A thing has fallen onto it; it must be made of something.</summary>
    public Moment Landed => new(GameObject.GetRequiredComponent<ColliderMaterialEntity>().Dropped, this, this);

    internal override void Settle(Toy toy)
    {
        toy.Transform.LocalY = -toy.Outline.Min.Y;
        toy.Draggable.sortingGroup.SortingOrder = toy.Transform.SiblingIndex;
    }
}
