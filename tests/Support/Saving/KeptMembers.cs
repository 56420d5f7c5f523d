using System.Reflection;
using Quorrel;

namespace Support;

/// <summary>A field or property whose value must come back from a save.</summary>
public sealed record KeptMember(string Name, Type Type, Func<object, object?> Get, Action<object, object?> Set);

/// <summary>
/// Lists what the save format keeps of each type. This doesn't ask the code that saves the type, so that tests can check that code.
/// </summary>
public static class KeptMembers
{
    private const BindingFlags DECLARED =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly string[] Lighting =
        ["_lightProbeUsage", "_reflectionProbeUsage", "_shadowMode", "_motionVectorMode", "_receivesShadows"];

    private static readonly string[] Probes = ["_probeAnchor", "_probeVolumeOverride"];
    private static readonly string[] Sorting = ["_sortingLayerId", "_sortingOrder"];

    /// <summary>
    /// The fields of the engine's components that are not in save files. A clone of a component has them, and a loaded one has their
    /// defaults.
    /// </summary>
    private static readonly Dictionary<Type, string[]> NotInSaves = new()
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

    private static readonly Dictionary<Type, KeptMember[]> Known = []; // the types that were asked for already

    /// <summary>Returns what a save keeps of a type, in the order of the save format.</summary>
    public static KeptMember[] Of(Type type)
    {
        if (!Known.TryGetValue(type, out KeptMember[]? members))
            members = Known[type] = [.. SharedPropertiesOf(type), .. OwnFieldsOf(type)];
        return members;
    }

    /// <summary>Whether a type is saved by methods that were written by hand, and not by the generator.</summary>
    public static bool IsHandWritten(Type type) => type.IsDefined(typeof(SavedByAttribute));

    /// <summary>Lists the properties that a type has in common with many others, such as the position of a transform.</summary>
    private static IEnumerable<KeptMember> SharedPropertiesOf(Type type)
    {
        // A platform effector doesn't save whether it is switched on.
        string[] names = [];
        if (type == typeof(GameObject)) names = ["Name", "Tag", "IsActiveSelf", "HideFlags", "Layer", "IsStatic"];
        else if (type.IsAssignableTo(typeof(Transform))) names = ["LocalPosition", "LocalRotation", "LocalScale"];
        else if (type.IsAssignableTo(typeof(ISwitchable)) && type != typeof(PlatformEffector2D)) names = ["IsEnabled"];
        return names.Select(name => ToMember(type.GetProperty(name)!));
    }

    /// <summary>Lists a type's own fields: those of the table of the save format, or all if the table doesn't list them.</summary>
    private static IEnumerable<KeptMember> OwnFieldsOf(Type type)
    {
        List<SavedRow> rows = [.. SavedTable.Rows[type.FullName!]];
        bool areFieldsListed = rows is [{ IsHandWritten: false, IsOfLibrary: false }, ..];
        if (!areFieldsListed)
        {
            string[] lost = NotInSaves.GetValueOrDefault(type, []);
            return SavedFields.Of(type).Where(field => !lost.Contains(field.Name)).Select(ToMember);
        }

        // The table may be ahead of the code: a row without a member, or a member whose type isn't saved yet, is left out.
        return rows.SelectMany(row => MembersNamed(row.Field, type).Take(1))
            .Select(ToMember).Where(member => CanBeSaved(member.Type));
    }

    /// <summary>Finds the members with a name in a type and its bases, the type's own first.</summary>
    /// <param name="name">Empty in the row of a type without saved fields.</param>
    private static IEnumerable<MemberInfo> MembersNamed(string name, Type? type) =>
        type is null || name == ""
            ? []
            : [.. type.GetMember(name, MemberTypes.Field | MemberTypes.Property, DECLARED), .. MembersNamed(name, type.BaseType)];

    /// <summary>Whether fields of a type can be saved. A record of the table can't be until it is marked for that in the code.</summary>
    private static bool CanBeSaved(Type fieldType)
    {
        Type type = SavedFields.ElementTypeOf(fieldType) ?? fieldType;
        bool isOfEngine = type.Assembly == typeof(Object).Assembly;
        bool isReference = type.IsAssignableTo(typeof(Object));
        bool isRecord = SavedTable.Rows.Contains(type.FullName!);
        if (isOfEngine || isReference || !isRecord) return true;
        return type.IsDefined(typeof(SavedAttribute)) || IsHandWritten(type);
    }

    private static KeptMember ToMember(MemberInfo member) => member is PropertyInfo property
        ? new(property.Name, property.PropertyType, property.GetValue, property.SetValue)
        : new(member.Name, ((FieldInfo)member).FieldType, ((FieldInfo)member).GetValue, ((FieldInfo)member).SetValue);
}
