using System.Reflection;
using Quorrel;

namespace Support;

/// <summary>A field or property whose value a save must bring back.</summary>
public sealed record KeptMember(string Name, Type Type, Func<object, object?> Get, Action<object, object?> Set);

/// <summary>Tells what the save format keeps of a type, without asking the code that saves it.</summary>
public static class KeptMembers
{
    private const BindingFlags DECLARED =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly string[] Lighting =
        ["_lightProbeUsage", "_reflectionProbeUsage", "_shadowMode", "_motionVectorMode", "_receivesShadows"];

    private static readonly string[] Probes = ["_probeAnchor", "_probeVolumeOverride"];
    private static readonly string[] Sorting = ["_sortingLayerId", "_sortingOrder"];

    /// <summary>What a clone of an engine component has, and its record has not. A loaded one has its defaults there.</summary>
    private static readonly Dictionary<Type, string[]> Lost = new()
    {
        [typeof(SpriteRenderer)] = [.. Lighting, .. Probes, "_allowsOcclusion", "_furtherMaterials", "_size", "_hasSize"],
        [typeof(SpriteMask)] = [.. Lighting, .. Probes, .. Sorting, "_allowsOcclusion", "_material", "_furtherMaterials"],
        [typeof(MeshRenderer)] = [.. Sorting, "_allowsOcclusion", "_mesh"],
        [typeof(LineRenderer)] = [.. Probes, "_endColor"],
        [typeof(CapsuleCollider2D)] = ["_usedByComposite"],
        [typeof(CircleCollider2D)] = ["_usedByComposite"],
        [typeof(EdgeCollider2D)] = ["_usedByComposite"],
        [typeof(DistanceJoint2D)] = ["_breakTorque"],
        [typeof(TargetJoint2D)] = ["_breakTorque", "_enableCollision", "_connectedBody"],
        [typeof(AreaEffector2D)] = ["_colliderMask"],
    };

    private static readonly Dictionary<Type, KeptMember[]> Known = [];

    public static KeptMember[] Of(Type type) =>
        Known.TryGetValue(type, out KeptMember[]? members) ? members : Known[type] = [.. OfEveryObject(type), .. OfItsOwn(type)];

    /// <summary>Whether a record of the game brings a writer and a reader of its own, with rules of their own.</summary>
    public static bool IsHandWritten(Type type) => type.IsDefined(typeof(SavedByAttribute));

    private static IEnumerable<KeptMember> OfEveryObject(Type type)
    {
        string[] names = [];
        if (type == typeof(GameObject)) names = ["Name", "Tag", "IsActiveSelf", "HideFlags", "Layer", "IsStatic"];
        else if (type.IsAssignableTo(typeof(Transform))) names = ["LocalPosition", "LocalRotation", "LocalScale"];
        else if (type.IsAssignableTo(typeof(ISwitchable)) && type != typeof(PlatformEffector2D)) names = ["IsEnabled"];
        return names.Select(name => ToMember(type.GetProperty(name)!));
    }

    private static IEnumerable<KeptMember> OfItsOwn(Type type)
    {
        List<SavedRow> rows = [.. SavedTable.Rows[type.FullName!]];
        if (rows.Count == 0 || rows[0].Kind.Contains("hand-written") || rows[0].Kind.StartsWith("library"))
            return SavedFields.Of(type).Where(field => !Lost.GetValueOrDefault(type, []).Contains(field.Name)).Select(ToMember);

        // A field may be waiting for its type, or hold a record that is not marked yet.
        return rows.SelectMany(row => MembersNamed(row.Field, type).Take(1))
            .Select(ToMember).Where(member => IsServed(member.Type));
    }

    private static IEnumerable<MemberInfo> MembersNamed(string name, Type? type) =>
        type is null || name == ""
            ? []
            : [.. type.GetMember(name, MemberTypes.Field | MemberTypes.Property, DECLARED), .. MembersNamed(name, type.BaseType)];

    private static bool IsServed(Type declared)
    {
        Type type = SavedFields.ElementTypeOf(declared) ?? declared;
        return type.Assembly == typeof(Object).Assembly || type.IsAssignableTo(typeof(Object))
            || !SavedTable.Rows.Contains(type.FullName!) || type.IsDefined(typeof(SavedAttribute)) || IsHandWritten(type);
    }

    private static KeptMember ToMember(MemberInfo member) => member is PropertyInfo property
        ? new(property.Name, property.PropertyType, property.GetValue, property.SetValue)
        : new(member.Name, ((FieldInfo)member).FieldType, ((FieldInfo)member).GetValue, ((FieldInfo)member).SetValue);
}
