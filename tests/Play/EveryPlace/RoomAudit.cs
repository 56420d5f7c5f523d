using System.Reflection;
using Content;
using Framework.Actions;
using Framework.Extensions;
using static Play.Reach;

namespace Play;

/// <summary>
/// Checks how a room is built: whether all its components are wired, can be saved and reached, and whether its things lie on something. The
/// framework relies on this and doesn't report it. Each fault is a line that names the component.
/// </summary>
/// <param name="place">The place to check, in which the game must be.</param>
internal sealed class RoomAudit(PlaceDefinition place)
{
    private const float TOLERANCE = 0.01f; // units, for rounding

    private readonly Room _room = place.Value;
    private readonly NullabilityInfoContext _nullability = new();

    /// <summary>The components that are saved: those of things, people and furniture.</summary>
    private List<Component> Saved => _room.SaveScene.GetComponents<Component>(includeInactive: true).FindAll(IsKept);

    /// <summary>The components that are built anew at each visit.</summary>
    private List<Component> Scenery =>
        _room.StaticHierarchy.Find().GetComponents<Component>(includeInactive: true).FindAll(IsKept);

    public IEnumerable<string> Faults()
    {
        List<Component> saved = Saved;
        List<Component> scenery = Scenery;
        List<Component> all = [.. saved, .. scenery];
        IEnumerable<Transform> roots = all.OfType<Transform>().Where(top => top.Parent is null);
        return
        [
            .. Each(all, part => FieldFaults(part, part)),
            .. Each(all, TouchFaults),
            .. Each(all.OfType<Collider2D>(), SolidFaults),
            .. Each(saved, SavingFaults),
            .. Each(saved.OfType<Draggable>(), ToyFaults),
            .. Each(scenery, SceneryFaults),
            .. roots.SelectMany(root => ConditionAudit.FaultsIn(root.GameObject)),
        ];
    }

    /// <summary>Returns only the faults in fields. A room that was loaded from an old save must not have these either.</summary>
    public IEnumerable<string> BrokenReferences() => [.. Each(Saved, part => FieldFaults(part, part))];

    /// <summary>Returns whether neither a component nor an object above it is marked as never saved.</summary>
    private static bool IsKept(Component part) =>
        !part.IsNeverSaved &&
            !part.GetComponentsAbove<Transform>(includeInactive: true).Exists(above => above.GameObject.IsNeverSaved);

    /// <summary>Checks each component, and puts its name in front of its faults.</summary>
    private static IEnumerable<string> Each<T>(IEnumerable<T> parts, Func<T, IEnumerable<string>> faultsOf) where T : Component =>
        parts.SelectMany(part => faultsOf(part).Select(fault => $"{NameOf(part)}, {part.GetType().Name}: {fault}"));

    /// <summary>
    /// Finds colliders that stop falling toys but are no surface. Toys that pile up on one, such as a swinging sign, push each other out of
    /// the room.
    /// </summary>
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

    /// <summary>Returns whether a picture is stretched or tiled, which isn't saved. Snow may be: it gets its size at every load.</summary>
    private static bool LosesItsSize(Component part)
    {
        if (part is not SpriteRenderer { DrawMode: not SpriteDrawMode.Simple }) return false;
        WeatherRoomInAirElement? weather = part.GetComponentAbove<WeatherRoomInAirElement>(includeInactive: true);
        bool isSnow = weather is not null && weather.weatherElements.Any(snow => snow.spriteRenderer == part);
        return !isSnow;
    }

    private static IEnumerable<string> SceneryFaults(Component part)
    {
        bool holdsThings = part is Draggable or PlacementCollider or Socket;
        bool sendsThingsAway = part.GetComponentAbove<RoomItemSender>(includeInactive: true) is not null;
        if (holdsThings && !sendsThingsAway)
            yield return "what it holds would never be saved. Make it a piece of furniture, and no part of the scenery.";
    }

    /// <summary>
    /// Finds fields that are unwired, or refer to something that a save would lose. Looks into records and lists in these fields, too.
    /// </summary>
    /// <param name="owner">The component that the faults are reported for.</param>
    /// <param name="holder">The object whose fields are checked: the component, or a value within one of its fields.</param>
    private IEnumerable<string> FieldFaults(Component owner, object holder)
    {
        if (holder is FrameworkEventListener listener && FaultOf(listener) is { } wireFault) yield return wireFault;

        foreach (FieldInfo field in SavedFields.Of(holder.GetType()))
        {
            object? value = field.GetValue(holder);
            if (value is null && MustBeWired(field)) yield return $"'{field.Name}' is unwired.";

            IList entries = value as IList ?? new[] { value };
            foreach (object? entry in entries)
            {
                if (entry is Object target && WouldBeLost(owner, target))
                    yield return $"'{field.Name}' refers to {target}, which is neither in the save scene nor a stored asset.";

                bool isRecord = entry is not (null or Object or string or ValueType);
                if (!isRecord) continue;
                foreach (string fault in FieldFaults(owner, entry!)) yield return fault;
            }
        }
    }

    /// <summary>Returns what is wrong with the wire of an event, or null.</summary>
    private static string? FaultOf(FrameworkEventListener wire)
    {
        if (wire.targetObject == null) return $"'{wire.methodName}' is wired to nothing.";
        if (wire.targetObject is DynamicEventParameter || wire.GetMethod() is not null) return null;
        return $"'{wire.methodName}' is no method of {wire.targetObject}.";
    }

    /// <summary>Returns whether a field refers to an object and is declared without a question mark.</summary>
    private bool MustBeWired(FieldInfo field) =>
        field.FieldType.IsAssignableTo(typeof(Object)) && field.DeclaringType!.Assembly == typeof(Room).Assembly &&
        _nullability.Create(field).ReadState == NullabilityState.NotNull;

    /// <summary>Returns whether a saved component refers to something that isn't there after a load.</summary>
    private bool WouldBeLost(Component owner, Object target)
    {
        bool isOwnerSaved = owner.GameObject.Scene == _room.SaveScene;
        if (!isOwnerSaved || target == null || target.IsNeverSaved) return false;
        bool isStoredAsset = Resources.PathOf(target) is not null;
        return !isStoredAsset && GameObject.Of(target)?.Scene != _room.SaveScene;
    }

    private IEnumerable<string> TouchFaults(Component part)
    {
        if (part is not IBlocker blocker || blocker.GetCollider() is not { IsActiveAndEnabled: true } collider) yield break;

        Bounds box = collider.Bounds;
        if (!_room.Shows(box.Center.XY())) yield return "it is outside the room.";
        bool hasFullSize = MathF.Abs(part.Transform.WorldScale.X) > 1 - TOLERANCE;
        if (part is IInput && hasFullSize && MathF.Min(box.Size.X, box.Size.Y) < Board.Units(Board.FINGER_SIZE) - TOLERANCE)
            yield return "it is smaller than a finger.";
    }

    private IEnumerable<string> ToyFaults(Draggable toy)
    {
        bool isSwimmer = toy.GetComponentBelow<CharacterFishTail>() is not null; // the body of a swimmer floats above the pivot
        if (toy.Transform.Children is not [var picture, ..] || (picture.LocalXY.Length() > TOLERANCE && !isSwimmer))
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
        bool isFloor = surface.GameObject.Layer == LayerTable.FLOOR;
        if (isFloor) return toy.GetLowestPoint <= Board.Point(0, place.Place.GroundLineY).Y;

        Bounds top = surface.EventCollider!.Bounds;
        float footX = toy.supportCollider.Bounds.Center.X;
        return footX >= top.Min.X && footX <= top.Max.X;
    }
}
