using System.Reflection;

namespace Framework.Actions;

/// <summary>
/// Reads a field or property of a component whose name stands in a condition, such as <c>Engine.SpriteRenderer+FlipX</c>, and compares it.
/// Conditions come from save files, so only types and members that the <see cref="Registry"/> allows are read.
/// </summary>
/// <param name="canCompare">Whether members of a type can be compared.</param>
/// <param name="compare">Compares the value of a member as a line says.</param>
internal sealed class MemberReader(Func<Type, bool> canCompare, Func<object?, ConditionLine, bool> compare)
{
    /// <summary>Reads the member that a line names, and compares it. This is a <see cref="ConditionTest"/>.</summary>
    /// <param name="result">Stays as it is, because the component is on the subject itself.</param>
    public bool Test(GameObject subject, ConditionLine line, ref Transform result)
    {
        if (line.Extra == "") return false;
        (string typeName, string memberName) = Split(line.Extra);
        if (FindType(typeName, out string fault) is not { } type) return line.FailWithMessage(fault);
        if (subject.GetComponent(type) is not { } component) return line.FailWithMessage($"Instance of {type.Name} not found!");
        if (FindMember(type, typeName, memberName, out fault) is not { } member) return line.FailWithMessage(fault);

        // This is for developers. The member is either a field or a property, so one side of the colon stays empty.
        Debug.LogFramework($"{member as FieldInfo} : {member as PropertyInfo}");
        try
        {
            return Registry.TryRead(component, memberName, out object? value) && compare(value, line);
        }
        catch (Exception failure) // a property may throw anything if it is read at the wrong moment
        {
            return line.FailBecause($"reading {memberName} went wrong ({failure.Message})");
        }
    }

    /// <param name="extra">The names of the type and the member, with a plus between them.</param>
    /// <returns>Why this member can't be compared, or null if it can.</returns>
    public string? FindFault(string extra)
    {
        (string typeName, string memberName) = Split(extra);
        if (FindType(typeName, out string fault) is not { } type) return fault;
        return FindMember(type, typeName, memberName, out fault) is null ? fault : null;
    }

    private static (string Type, string Member) Split(string extra)
    {
        string[] parts = extra.Split('+');
        return (parts[0], parts.ElementAtOrDefault(1) ?? "");
    }

    /// <param name="fault">Why null is returned; otherwise, it is empty.</param>
    private static Type? FindType(string name, out string fault)
    {
        fault = "";
        Type? type = Registry.FindType(name);
        if (type is null) fault = $"'{name}' is no type of the game!";
        else if (!type.IsAssignableTo(typeof(Component))) fault = $"{type.Name} is not a subclass of Component!";
        return fault == "" ? type : null;
    }

    /// <param name="fault">Why null is returned; otherwise, it is empty.</param>
    private MemberInfo? FindMember(Type type, string typeName, string name, out string fault)
    {
        fault = "";
        MemberInfo? member = Registry.FindReadable(type, name);
        Type? memberType = (member as FieldInfo)?.FieldType ?? (member as PropertyInfo)?.PropertyType;
        if (memberType is null) fault = $"{name} is not a Field nor a Property on {typeName}";
        else if (!canCompare(memberType)) fault = $"{name} on {typeName} is a {memberType.Name}, which this property does not compare";
        return fault == "" ? member : null;
    }
}
