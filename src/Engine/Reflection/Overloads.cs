using System.Reflection;

namespace Engine;

/// <summary>Chooses among methods of one name.</summary>
internal static class Overloads
{
    /// <summary>The most specific of those that take the arguments; of equal ones the first, which is the most derived.</summary>
    public static MethodInfo? FindBest(MethodInfo[] candidates, ReadOnlySpan<Type?> arguments)
    {
        MethodInfo? best = null;
        foreach (MethodInfo candidate in candidates)
        {
            if (Takes(candidate, arguments) && (best is null || IsNarrower(candidate, best))) best = candidate;
        }
        return best;
    }

    private static bool IsNarrower(MethodInfo a, MethodInfo b) => Takes(b, ParameterTypes(a)) && !Takes(a, ParameterTypes(b));

    private static Type?[] ParameterTypes(MethodInfo method) => [.. method.GetParameters().Select(it => it.ParameterType)];

    private static bool Takes(MethodInfo method, ReadOnlySpan<Type?> arguments)
    {
        ParameterInfo[] parameters = method.GetParameters();
        if (parameters.Length != arguments.Length) return false;
        for (int i = 0; i < parameters.Length; i++)
        {
            if (!Takes(parameters[i].ParameterType, arguments[i])) return false;
        }
        return true;
    }

    private static bool Takes(Type parameter, Type? argument) =>
        argument is null ? !parameter.IsValueType : parameter.IsAssignableFrom(argument) || Widens(argument, parameter);

    private static bool Widens(Type from, Type to)
    {
        if (!from.IsPrimitive || !to.IsPrimitive) return false;
        TypeCode narrow = Type.GetTypeCode(from);
        TypeCode wide = Type.GetTypeCode(to);
        bool losesSign = IsSigned(narrow) && wide < TypeCode.Single && !IsSigned(wide);
        return narrow >= TypeCode.SByte && wide > narrow && !losesSign;
    }

    private static bool IsSigned(TypeCode code) => code is TypeCode.SByte or TypeCode.Int16 or TypeCode.Int32 or TypeCode.Int64;
}
