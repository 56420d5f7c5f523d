using System.Buffers.Binary;
using System.Reflection.Emit;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Content.Tests;

/// <summary>
/// Finds pictures that are never shown. The test reads the compiled code of the whole content: a picture is shown if some method asks for
/// it by its property, or has its path in a text.
/// </summary>
public partial class ShownPictureTests
{
    private const BindingFlags ALL =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private const byte TWO_BYTE_PREFIX = 0xFE; // begins the number of each instruction that has two bytes

    private static readonly Dictionary<short, OpCode> _operations =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(operation => operation.Value);

    /// <summary>Matches names that the code puts together from parts, so that none of them stands in it as a whole.</summary>
    [GeneratedRegex("""
        ^(characters|clothes|faces|hair|tails)/
        |^farm/(bird|cat|dog|rabbit|snake)-
        |^cafe/(pizza|slice)-
        |^club/xylophone-bar-
        |^menu/(baby|boy|girl|granny)
        |^promo/(gate-key-|.*-icon$)
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex PutTogether { get; }

    /// <summary>Matches the end of the name of a partly eaten food. The code names only the whole one, which ends in -1.</summary>
    [GeneratedRegex("-[234]$")]
    private static partial Regex Bitten { get; }

    /// <summary>
    /// Matches the end of the name of what a window shows at night or in other weathers. The code names only the view of a fair day.
    /// </summary>
    [GeneratedRegex("(-rain|-snow)?(-night)?$")]
    private static partial Regex Weather { get; }

    [Fact]
    public void The_code_names_each_picture()
    {
        // By the number that a call of the property has in compiled code.
        Dictionary<int, string> names = PropertiesOf(typeof(Pictures)).ToDictionary(
            property => property.GetMethod!.MetadataToken,
            property => ((Picture)property.GetValue(null)!).Path[(nameof(Pictures).Length + 1)..]);
        HashSet<string> named = [.. typeof(Pictures).Assembly.GetTypes()
            .Where(type => !IsIn(type, typeof(Pictures)) && !IsIn(type, typeof(Sounds))) // some sounds are called like pictures
            .SelectMany(type => (MethodBase[])[.. type.GetMethods(ALL), .. type.GetConstructors(ALL)])
            .SelectMany(method => WordsIn(method, names))];

        Assert.Contains("kitchen/fridge", named); // or the search itself is broken
        FaultList.AssertNone(names.Values
            .Where(name => !named.Contains(name) && !named.Contains(Bitten.Replace(name, "-1")) && !PutTogether.IsMatch(name))
            .Where(name => !IsSeenThroughWindow(name))
            .Select(name => $"{name}.svg is shown by nothing. Delete it."));

        bool IsSeenThroughWindow(string name)
        {
            string fairDay = Weather.Replace(name, "");
            bool hasAllWeathers = names.ContainsValue($"{fairDay}-snow-night");
            return hasAllWeathers && named.Contains(fairDay);
        }
    }

    private static bool IsIn(Type type, Type outermost) =>
        type == outermost || (type.DeclaringType is { } outer && IsIn(outer, outermost));

    private static IEnumerable<PropertyInfo> PropertiesOf(Type folder) => folder.GetProperties()
        .Where(property => property.PropertyType == typeof(Picture))
        .Concat(folder.GetNestedTypes().SelectMany(PropertiesOf));

    /// <summary>
    /// Finds the names of the pictures whose properties a method calls, and all texts in the method, which may be paths of pictures.
    /// </summary>
    /// <param name="names">The names of the pictures, by the number that a call of their property has.</param>
    private static IEnumerable<string> WordsIn(MethodBase method, Dictionary<int, string> names)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int i = 0; i < code.Length;)
        {
            OpCode operation = _operations[code[i] == TWO_BYTE_PREFIX ? BinaryPrimitives.ReadInt16BigEndian(code.AsSpan(i)) : code[i]];
            i += operation.Size;
            int operand = code.Length - i < sizeof(int) ? 0 : BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(i));
            if (operation == OpCodes.Ldstr) yield return method.Module.ResolveString(operand);
            if (operation == OpCodes.Call && names.TryGetValue(operand, out string? name)) yield return name;
            i += operation.OperandType switch // the length of the operand
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => sizeof(int) * (1 + operand),
                _ => sizeof(int),
            };
        }
    }
}
