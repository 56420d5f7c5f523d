using System.Reflection;

namespace Framework.Actions;

/// <summary>
/// Compares the member that a line's fifth word names, as in <c>Engine.SpriteRenderer+FlipX</c>.
/// The names come out of files, so both are only ever looked up in the <see cref="Registry"/>.
/// </summary>
/// <param name="fits">Whether a member of that type can be compared.</param>
internal sealed class MemberReader(Func<Type, bool> fits, Func<object?, ConditionLine, bool> compare)
{
    public bool Test(GameObject subject, ConditionLine line, ref Transform result)
    {
        if (line.Extra == "") return false;
        (string typeName, string memberName) = Split(line.Extra);
        if (FindType(typeName, out string fault) is not { } type) return line.Complain(fault);
        if (subject.GetComponent(type) is not { } component) return line.Complain($"Instance of {type.Name} not found!");
        if (FindMember(type, typeName, memberName, out fault) is not { } member) return line.Complain(fault);

        Debug.LogFramework($"{member as FieldInfo} : {member as PropertyInfo}");
        try
        {
            return Registry.TryRead(component, memberName, out object? value) && compare(value, line);
        }
        catch (Exception failure) // any getter may be named, at any moment
        {
            return line.Reject($"reading {memberName} went wrong ({failure.Message})");
        }
    }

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

    private static Type? FindType(string name, out string fault)
    {
        Type? type = Registry.FindType(name);
        fault = type is null ? $"'{name}' is no type of the game!"
            : !type.IsAssignableTo(typeof(Component)) ? $"{type.Name} is not a subclass of Component!"
            : "";
        return fault == "" ? type : null;
    }

    private MemberInfo? FindMember(Type type, string typeName, string name, out string fault)
    {
        MemberInfo? member = Registry.FindReadable(type, name);
        Type? declared = (member as FieldInfo)?.FieldType ?? (member as PropertyInfo)?.PropertyType;
        fault = declared is null ? $"{name} is not a Field nor a Property on {typeName}"
            : !fits(declared) ? $"{name} on {typeName} is a {declared.Name}, which this property does not compare"
            : "";
        return fault == "" ? member : null;
    }
}
