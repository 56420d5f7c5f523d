using System.Reflection;

namespace Engine;

/// <summary>
/// Chooses the method that fits given arguments best, among several with the same name. The compiler does the same for code; this is for
/// calls that come from data, such as wired events.
/// </summary>
internal static class Overloads
{
    /// <summary>Returns the method with the most specific parameters that takes these arguments, or null if none takes them.</summary>
    /// <param name="candidates">Methods with the same name. Of two that fit equally well, the first is chosen.</param>
    /// <param name="arguments">The types of the arguments. Null stands for an argument that is null.</param>
    public static MethodInfo? FindBest(MethodInfo[] candidates, ReadOnlySpan<Type?> arguments)
    {
        MethodInfo? best = null;
        foreach (MethodInfo candidate in candidates)
        {
            if (!Accepts(candidate, arguments)) continue;
            if (best is null || IsMoreSpecific(candidate, best)) best = candidate;
        }
        return best;
    }

    /// <summary>Whether the second method takes all that the first one takes, but not the other way round.</summary>
    private static bool IsMoreSpecific(MethodInfo a, MethodInfo b) =>
        Accepts(b, ParameterTypesOf(a)) && !Accepts(a, ParameterTypesOf(b));

    private static Type?[] ParameterTypesOf(MethodInfo method) => [.. method.GetParameters().Select(parameter => parameter.ParameterType)];

    private static bool Accepts(MethodInfo method, ReadOnlySpan<Type?> arguments)
    {
        ParameterInfo[] parameters = method.GetParameters();
        if (parameters.Length != arguments.Length) return false;
        for (int i = 0; i < parameters.Length; i++)
        {
            if (!Accepts(parameters[i].ParameterType, arguments[i])) return false;
        }
        return true;
    }

    private static bool Accepts(Type parameter, Type? argument)
    {
        if (argument is null) return !parameter.IsValueType;
        return parameter.IsAssignableFrom(argument) || IsWideningConversion(argument, parameter);
    }

    /// <summary>Whether a number of the first type can always be converted to the second one, as an int to a float.</summary>
    private static bool IsWideningConversion(Type from, Type to)
    {
        if (!from.IsPrimitive || !to.IsPrimitive) return false;
        // The codes of numbers are sorted by their size: sbyte, byte, short, ushort and so on up to ulong, then float and double.
        TypeCode fromCode = Type.GetTypeCode(from);
        TypeCode toCode = Type.GetTypeCode(to);
        bool losesSign = IsSignedInteger(fromCode) && toCode < TypeCode.Single && !IsSignedInteger(toCode);
        return fromCode >= TypeCode.SByte && toCode > fromCode && !losesSign;
    }

    private static bool IsSignedInteger(TypeCode code) =>
        code is TypeCode.SByte or TypeCode.Int16 or TypeCode.Int32 or TypeCode.Int64;
}
