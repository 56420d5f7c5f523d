using MemoryPack;

namespace Bench;

/// <summary>An object of the measured room as plain data for MemoryPack. References are places in the room's array.</summary>
[MemoryPackable]
public sealed partial record PackedObject(
    string Name,
    int Parent,
    Vector3 Position,
    Vector3 Scale,
    Quaternion Rotation,
    PackedPicture Look,
    PackedBody Body,
    PackedToy Toy)
{
    private const int NONE = -1;

    public static PackedObject[] Pack(Scene room, List<Sprite> sprites)
    {
        List<Toy> toys = room.GetComponents<Toy>(includeInactive: true);
        Dictionary<GameObject, int> places = toys.Index().ToDictionary(toy => toy.Item.GameObject, toy => toy.Index);
        Dictionary<Sprite, int> spritePlaces = sprites.Index().ToDictionary(sprite => sprite.Item, sprite => sprite.Index);
        int PlaceOf(Component? component) => component == null ? NONE : places[component.GameObject];

        return [.. toys.Select(toy =>
        {
            Transform pose = toy.Transform;
            SpriteRenderer picture = toy.picture!;
            SortingGroup group = toy.GetRequiredComponent<SortingGroup>();
            BoxCollider2D box = toy.GetRequiredComponent<BoxCollider2D>();
            Rigidbody2D body = toy.GetRequiredComponent<Rigidbody2D>();
            return new PackedObject(
                toy.Name, PlaceOf(pose.Parent), pose.LocalPosition, pose.LocalScale, pose.LocalRotation,
                new PackedPicture(spritePlaces[picture.Sprite!], picture.Color, picture.SortingOrder, group.SortingOrder),
                new PackedBody(box.Size, box.Offset, box.IsTrigger, body.BodyType, body.Mass, body.GravityScale),
                new PackedToy(toy.kind, toy.fill, toy.uses, toy.isOpen, toy.snapOffset, toy.steps, PlaceOf(toy.partner)));
        })];
    }

    /// <summary>Builds the objects in the active scene, as a load does: switched off until all is in place.</summary>
    public static void Unpack(PackedObject[] room, List<Sprite> sprites)
    {
        var toys = new List<Toy>(room.Length);
        foreach (PackedObject packed in room)
        {
            toys.Add(packed.Build(packed.Parent == NONE ? null : toys[packed.Parent].Transform, sprites));
        }
        for (int i = 0; i < room.Length; i++) toys[i].partner = room[i].Toy.Partner == NONE ? null : toys[room[i].Toy.Partner];
        foreach (Toy toy in toys) toy.GameObject.IsActiveSelf = true;
    }

    private Toy Build(Transform? parent, List<Sprite> sprites)
    {
        var thing = new GameObject(Name, parent) { IsActiveSelf = parent != null };
        thing.Transform.LocalPosition = Position;
        thing.Transform.LocalScale = Scale;
        thing.Transform.LocalRotation = Rotation;

        SpriteRenderer picture = thing.AddComponent<SpriteRenderer>();
        picture.Sprite = sprites[Look.Sprite];
        picture.Color = Look.Color;
        picture.SortingOrder = Look.Order;
        thing.AddComponent<SortingGroup>().SortingOrder = Look.GroupOrder;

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

public readonly record struct PackedPicture(int Sprite, Color Color, int Order, int GroupOrder);

public readonly record struct PackedBody(
    Vector2 Size, Vector2 Offset, bool IsTrigger, BodyType2D Type, float Mass, float GravityScale);

[MemoryPackable]
public sealed partial record PackedToy(
    string Kind, float Fill, int Uses, bool IsOpen, Vector2 SnapOffset, List<float> Steps, int Partner);
