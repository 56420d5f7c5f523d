using System.Buffers.Binary;
using System.Reflection.Emit;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Content.Tests;

public partial class ShownPictureTests
{
    private const BindingFlags ALL =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private const byte FIRST_OF_TWO = 0xFE;

    private static readonly Dictionary<short, OpCode> _operations =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(operation => operation.Value);

    /// <summary>Names that the code puts together from parts.</summary>
    [GeneratedRegex("""
        ^(characters|clothes|faces|hair|tails)/
        |^farm/(bird|cat|dog|rabbit|snake)-
        |^cafe/(pizza|slice)-
        |^club/xylophone-bar-
        |^menu/(baby|boy|girl|granny)
        |^promo/(gate-key-|.*-icon$)
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex PutTogether { get; }

    /// <summary>What is left of a food after some bites. The code names only the whole one.</summary>
    [GeneratedRegex("-[234]$")]
    private static partial Regex Bitten { get; }

    /// <summary>What a window shows at night and in other weathers. The code names only the fair day.</summary>
    [GeneratedRegex("(-rain|-snow)?(-night)?$")]
    private static partial Regex Weather { get; }

    [Fact]
    public void The_code_names_each_picture()
    {
        Dictionary<int, string> names = PropertiesOf(typeof(Pictures)).ToDictionary(
            property => property.GetMethod!.MetadataToken,
            property => ((Picture)property.GetValue(null)!).Path[(nameof(Pictures).Length + 1)..]);
        HashSet<string> named = [.. typeof(Pictures).Assembly.GetTypes()
            .Where(type => !IsIn(type, typeof(Pictures)) && !IsIn(type, typeof(Sounds))) // some sounds are called like pictures
            .SelectMany(type => (MethodBase[])[.. type.GetMethods(ALL), .. type.GetConstructors(ALL)])
            .SelectMany(method => WordsIn(method, names))];

        Assert.Contains("kitchen/fridge", named);
        FaultList.AssertNone(names.Values
            .Where(name => !named.Contains(name) && !named.Contains(Bitten.Replace(name, "-1")) && !PutTogether.IsMatch(name))
            .Where(name => !IsSeenThroughWindow(name))
            .Select(name => $"{name}.svg is shown by nothing. Delete it."));

        bool IsSeenThroughWindow(string name) =>
            Weather.Replace(name, "") is var fair && named.Contains(fair) && names.ContainsValue($"{fair}-snow-night");
    }

    private static bool IsIn(Type type, Type outermost) =>
        type == outermost || (type.DeclaringType is { } outer && IsIn(outer, outermost));

    private static IEnumerable<PropertyInfo> PropertiesOf(Type folder) => folder.GetProperties()
        .Where(property => property.PropertyType == typeof(Picture))
        .Concat(folder.GetNestedTypes().SelectMany(PropertiesOf));

    /// <summary>The pictures that a method asks for, and its texts, since some are asked for by those.</summary>
    private static IEnumerable<string> WordsIn(MethodBase method, Dictionary<int, string> names)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int i = 0; i < code.Length;)
        {
            OpCode operation = _operations[code[i] == FIRST_OF_TWO ? BinaryPrimitives.ReadInt16BigEndian(code.AsSpan(i)) : code[i]];
            i += operation.Size;
            int operand = code.Length - i < sizeof(int) ? 0 : BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(i));
            if (operation == OpCodes.Ldstr) yield return method.Module.ResolveString(operand);
            if (operation == OpCodes.Call && names.TryGetValue(operand, out string? name)) yield return name;
            i += operation.OperandType switch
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
