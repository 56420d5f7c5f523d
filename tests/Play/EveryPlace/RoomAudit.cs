using System.Reflection;
using Content;
using Framework.Actions;
using Framework.Extensions;
using static Play.Reach;

namespace Play;

/// <summary>The rules that the framework relies on silently, checked on a room as it was built. Each fault is one line.</summary>
internal sealed class RoomAudit(PlaceDefinition place)
{
    private const float ROUNDING = 0.01f;

    private readonly Room _room = place;
    private readonly NullabilityInfoContext _nullability = new();

    private List<Component> Saved => _room.SaveScene.GetComponents<Component>(includeInactive: true).FindAll(IsKept);

    private List<Component> Scenery =>
        _room.StaticHierarchy.Find().GetComponents<Component>(includeInactive: true).FindAll(IsKept);

    public IEnumerable<string> Faults() =>
    [
        .. Each(Saved.Concat(Scenery), part => FieldFaults(part, part).Concat(TouchFaults(part))),
        .. Each(Saved, SavingFaults),
        .. Each(Saved.OfType<Draggable>(), ToyFaults),
        .. Each(Scenery, SceneryFaults),
        .. Each(Saved.Concat(Scenery).OfType<Collider2D>(), SolidFaults),
        .. Saved.Concat(Scenery).OfType<Transform>().Where(top => top.Parent is null)
            .SelectMany(top => ConditionAudit.FaultsIn(top.GameObject)),
    ];

    /// <summary>Those faults that a room from an old file must not have either, however it was played.</summary>
    public IEnumerable<string> BrokenReferences() => [.. Each(Saved, part => FieldFaults(part, part))];

    private static bool IsKept(Component part) =>
        !part.IsNeverSaved &&
            !part.GetComponentsAbove<Transform>(includeInactive: true).Exists(above => above.GameObject.IsNeverSaved);

    private static IEnumerable<string> Each<T>(IEnumerable<T> parts, Func<T, IEnumerable<string>> faultsOf) where T : Component =>
        parts.SelectMany(part => faultsOf(part).Select(fault => $"{NameOf(part)}, {part.GetType().Name}: {fault}"));

    // A toy becomes a part of whatever it lands on; on a swinging sign, toys drove each other out of the world.
    private static IEnumerable<string> SolidFaults(Collider2D solid)
    {
        bool meetsToys = solid.GameObject.Layer is LayerTable.DEFAULT or LayerTable.FLOOR or LayerTable.NON_FLOOR;
        if (meetsToys && !solid.IsTrigger && solid.GetComponent<PlacementCollider>() is null)
            yield return "toys land on it, but it is no surface. Put it on the layer OBJECT_WITH_SELF.";
    }

    private static IEnumerable<string> SavingFaults(Component part)
    {
        if (SerializationMappings.GetObjectSerializer(part.GetType()) is null)
            yield return "it has no saved record. Move it to the scenery.";
        if (LosesItsSize(part) || part is ParticleSystem or Camera or Canvas or Rigidbody2D { BodyType: BodyType2D.Static })
            yield return "its settings don't come back from a save. Move it to the scenery.";
        if (part is SpriteRenderer picture && picture.GetComponentAbove<FlatLightReceiver>(includeInactive: true) is null)
            yield return "it lies under no light receiver.";
    }

    // Snow is given its size anew at every load.
    private static bool LosesItsSize(Component part) =>
        part is SpriteRenderer { DrawMode: not SpriteDrawMode.Simple } &&
        part.GetComponentAbove<WeatherRoomInAirElement>(includeInactive: true)?.weatherElements
            .Any(snow => snow.spriteRenderer == part) != true;

    private static IEnumerable<string> SceneryFaults(Component part)
    {
        bool keepsNothing = part.GetComponentAbove<RoomItemSender>(includeInactive: true) is not null;
        if (part is Draggable or PlacementCollider or Socket && !keepsNothing)
            yield return "what it holds would never be saved. Furnish it instead of painting it.";
    }

    private IEnumerable<string> FieldFaults(Component owner, object holder)
    {
        if (holder is FrameworkEventListener listener && listener.targetObject == null)
            yield return $"'{listener.methodName}' is wired to nothing.";
        else if (holder is FrameworkEventListener { targetObject: not DynamicEventParameter } wire && wire.GetMethod() is null)
            yield return $"'{wire.methodName}' is no method of {wire.targetObject}.";

        foreach (FieldInfo field in SavedFields.Of(holder.GetType()))
        {
            object? value = field.GetValue(holder);
            if (value is null && MustBeWired(field)) yield return $"'{field.Name}' is unwired.";

            foreach (object? each in value as IList ?? new[] { value })
            {
                if (each is Object target && WouldBeLost(owner, target))
                    yield return $"'{field.Name}' refers to {target}, which is neither in the save scene nor a stored asset.";
                if (each is null or Object or string or ValueType) continue;
                foreach (string fault in FieldFaults(owner, each)) yield return fault;
            }
        }
    }

    private bool MustBeWired(FieldInfo field) =>
        field.FieldType.IsAssignableTo(typeof(Object)) && field.DeclaringType!.Assembly == typeof(Room).Assembly &&
        _nullability.Create(field).ReadState == NullabilityState.NotNull;

    private bool WouldBeLost(Component owner, Object target) =>
        owner.GameObject.Scene == _room.SaveScene && target != null && !target.IsNeverSaved && Resources.PathOf(target) is null &&
        GameObject.Of(target)?.Scene != _room.SaveScene;

    private IEnumerable<string> TouchFaults(Component part)
    {
        if (part is not IBlocker blocker || blocker.GetCollider() is not { IsActiveAndEnabled: true } collider) yield break;

        Bounds box = collider.Bounds;
        if (!_room.Shows(box.Center.XY())) yield return "it is outside the room.";
        bool hasFullSize = MathF.Abs(part.Transform.WorldScale.X) > 1 - ROUNDING;
        if (part is IInput && hasFullSize && MathF.Min(box.Size.X, box.Size.Y) < Board.Units(Board.FINGER_SIZE) - ROUNDING)
            yield return "it is smaller than a finger.";
    }

    private IEnumerable<string> ToyFaults(Draggable toy)
    {
        bool floats = toy.GetComponentBelow<CharacterFishTail>() is not null;
        if (toy.Transform.Children is not [var picture, ..] || (picture.LocalXY.Length() > ROUNDING && !floats))
            yield return "its first child must be its picture, at zero.";
        if (!toy.IsActiveAndEnabled || toy.ignoreGravity) yield break;
        if (toy.Transform.Parent?.GetComponent<SimpleSpawner>() is not null) yield break;

        if (toy.Transform.Parent?.GetComponent<Socket>() is { } socket)
        {
            if (!socket.IsHoldingMe(toy.GameObject)) yield return "its socket did not take it: it is full, or wants another tag.";
        }
        else if (toy.Transform.Parent?.GetComponent<PlacementCollider>() is not { } surface)
        {
            yield return "it is on no surface and in no socket.";
        }
        else if (!StandsOn(toy, surface))
        {
            yield return $"it floats: {surface.Name} is not under its foot.";
        }
    }

    private bool StandsOn(Draggable toy, PlacementCollider surface)
    {
        if (surface.GameObject.Layer == LayerTable.FLOOR) return toy.GetLowestPoint <= Board.Point(0, place.Place.GroundLineY).Y;

        Bounds top = surface.EventCollider!.Bounds;
        float foot = toy.supportCollider.Bounds.Center.X;
        return foot >= top.Min.X && foot <= top.Max.X;
    }
}
