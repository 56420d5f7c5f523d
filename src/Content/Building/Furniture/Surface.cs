namespace Content;

/// <summary>A table top, a shelf or a sill, on which things land. The x of toys on it is relative to the furniture's pivot.</summary>
public sealed class Surface : ToyHolder
{
    private const float THICKNESS = 14; // pixels: a thing that is let go so little below the surface is lifted onto it

    internal Surface(Piece board, float left, float right) : base(board.GameObject)
    {
        GameObject.Layer = LayerTable.NON_FLOOR;
        Rect box = Board.Box((left + right) / 2, THICKNESS / 2, right - left, THICKNESS);
        Solid = Add<BoxCollider2D>();
        Solid.Offset = box.Center;
        Solid.Size = box.Size;
        Add<PlacementCollider>();
    }

    /// <summary>The box on which things land.</summary>
    public BoxCollider2D Solid { get; }

    /// <summary>A thing lands on this surface. This is only known if <see cref="MadeOf"/> was called before.</summary>
    public Moment Landed => new(GameObject.GetRequiredComponent<ColliderMaterialEntity>().Dropped, this, this);

    /// <summary>Sets the material of this surface, which decides how things sound that land on it.</summary>
    public Surface MadeOf(Asset<ColliderMaterial> material)
    {
        Add<ColliderMaterialEntity>().socketMaterial = material;
        return this;
    }

    /// <summary>Makes this surface throw off whatever lands on it, as a trampoline does.</summary>
    /// <param name="upwards">The speed upwards, in units per second.</param>
    /// <param name="sideways">The speed to the right, in units per second.</param>
    /// <returns>The event that is raised at each throw.</returns>
    public FrameworkEvent Throws(float upwards, float sideways = 0)
    {
        Phisics2DOnCollisionEnter thrower = Add<Phisics2DOnCollisionEnter>(); // misspelt, as saves contain the name
        thrower.physicActionType = Phisics2DOnCollisionEnter.PhysicActionType.AddVelocity;
        thrower.forceValue = new Vector2(sideways, upwards);
        return thrower.OnExecuteForce;
    }

    internal override void Settle(Toy toy)
    {
        toy.Transform.LocalY = -toy.Outline.Min.Y; // the toy's foot is on the surface
        toy.Draggable.sortingGroup.SortingOrder = toy.Transform.SiblingIndex; // toys that were added later are in front
    }
}
