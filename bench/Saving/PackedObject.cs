using MemoryPack;

namespace Bench;

/// <summary>
/// An object of <see cref="SavedRoom"/> as plain data, which MemoryPack saves. All objects of the room are in one array. They refer to each
/// other by their indexes in that array, with <see cref="NONE"/> for no object.
/// </summary>
/// <param name="Parent">The index of the parent, which comes before this object.</param>
[MemoryPackable]
public sealed partial record PackedObject(
    string Name,
    int Parent,
    Vector3 Position,
    Vector3 Scale,
    Quaternion Rotation,
    PackedPicture Picture,
    PackedBody Body,
    PackedToy Toy)
{
    private const int NONE = -1;

    /// <summary>Copies all objects of the room.</summary>
    /// <param name="sprites">All sprites that the room shows. They are saved by their indexes.</param>
    public static PackedObject[] Pack(Scene room, List<Sprite> sprites)
    {
        List<Toy> toys = room.GetComponents<Toy>(includeInactive: true);
        Dictionary<GameObject, int> indexes = toys.Index().ToDictionary(toy => toy.Item.GameObject, toy => toy.Index);
        Dictionary<Sprite, int> spriteIndexes = sprites.Index().ToDictionary(sprite => sprite.Item, sprite => sprite.Index);
        return [.. toys.Select(PackToy)];

        int IndexOf(Component? component) => component == null ? NONE : indexes[component.GameObject];

        PackedObject PackToy(Toy toy)
        {
            Transform transform = toy.Transform;
            SpriteRenderer picture = toy.picture!;
            SortingGroup group = toy.GetRequiredComponent<SortingGroup>();
            BoxCollider2D box = toy.GetRequiredComponent<BoxCollider2D>();
            Rigidbody2D body = toy.GetRequiredComponent<Rigidbody2D>();
            return new PackedObject(
                toy.Name, IndexOf(transform.Parent), transform.LocalPosition, transform.LocalScale, transform.LocalRotation,
                new PackedPicture(spriteIndexes[picture.Sprite!], picture.Color, picture.SortingOrder, group.SortingOrder),
                new PackedBody(box.Size, box.Offset, box.IsTrigger, body.BodyType, body.Mass, body.GravityScale),
                new PackedToy(toy.kind, toy.fill, toy.uses, toy.isOpen, toy.snapOffset, toy.steps, IndexOf(toy.partner)));
        }
    }

    /// <summary>
    /// Builds the objects in the active scene. As when the game loads a room, they are switched on only when all are complete.
    /// </summary>
    public static void Unpack(PackedObject[] room, List<Sprite> sprites)
    {
        var toys = new List<Toy>(room.Length);
        foreach (PackedObject packed in room)
        {
            Transform? parent = packed.Parent == NONE ? null : toys[packed.Parent].Transform;
            toys.Add(packed.Build(parent, sprites));
        }

        for (int i = 0; i < room.Length; i++)
        {
            int partner = room[i].Toy.Partner;
            toys[i].partner = partner == NONE ? null : toys[partner];
        }
        foreach (Toy toy in toys) toy.GameObject.IsActiveSelf = true;
    }

    private Toy Build(Transform? parent, List<Sprite> sprites)
    {
        bool isRoot = parent == null;
        var thing = new GameObject(Name, parent) { IsActiveSelf = !isRoot }; // this switches off all that is below the root, too
        thing.Transform.LocalPosition = Position;
        thing.Transform.LocalScale = Scale;
        thing.Transform.LocalRotation = Rotation;

        SpriteRenderer picture = thing.AddComponent<SpriteRenderer>();
        picture.Sprite = sprites[Picture.Sprite];
        picture.Color = Picture.Color;
        picture.SortingOrder = Picture.Order;
        thing.AddComponent<SortingGroup>().SortingOrder = Picture.GroupOrder;

        BoxCollider2D box = thing.AddComponent<BoxCollider2D>();
        box.Size = Body.Size;
        box.Offset = Body.Offset;
        box.IsTrigger = Body.IsTrigger;
        Rigidbody2D body = thing.AddComponent<Rigidbody2D>();
        body.BodyType = Body.Type;
        body.Mass = Body.Mass;
        body.GravityScale = Body.GravityScale;

        Toy toy = thing.AddComponent<Toy>();
        toy.kind = Toy.Kind;
        toy.fill = Toy.Fill;
        toy.uses = Toy.Uses;
        toy.isOpen = Toy.IsOpen;
        toy.snapOffset = Toy.SnapOffset;
        toy.steps = Toy.Steps;
        toy.picture = picture;
        return toy;
    }
}

/// <summary>The sprite renderer and the sorting group of an object.</summary>
/// <param name="Sprite">The index of the sprite.</param>
public readonly record struct PackedPicture(int Sprite, Color Color, int Order, int GroupOrder);

/// <summary>The collider and the rigid body of an object.</summary>
public readonly record struct PackedBody(
    Vector2 Size, Vector2 Offset, bool IsTrigger, BodyType2D Type, float Mass, float GravityScale);

/// <summary>The <see cref="Bench.Toy"/> of an object.</summary>
/// <param name="Partner">The index of the partner.</param>
[MemoryPackable]
public sealed partial record PackedToy(
    string Kind, float Fill, int Uses, bool IsOpen, Vector2 SnapOffset, List<float> Steps, int Partner);
