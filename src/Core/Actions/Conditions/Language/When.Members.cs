using System.Linq.Expressions;

namespace Framework.Actions;

// Questions about any public field or property of a component. The fields that they start from, such as _bool, are at the end of When.cs.
public static partial class When
{
    /// <summary>Asks about a field or property of a component, as in <c>When.Member((SpriteRenderer it) => it.FlipX).Yes</c>.</summary>
    public static FlagQuestion Member<T>(Expression<Func<T, bool>> member) where T : Component => About(_bool, member);

    public static TextQuestion Member<T>(Expression<Func<T, string?>> member) where T : Component => About(_string, member);

    public static NumberQuestion<int> Member<T>(Expression<Func<T, int>> member) where T : Component => About(_int, member);

    public static NumberQuestion<float> Member<T>(Expression<Func<T, float>> member) where T : Component => About(_float, member);

    /// <summary>Asks about an enumeration. It is compared by the number of its value.</summary>
    public static NumberQuestion<int> Member<T>(Expression<Func<T, Enum>> member) where T : Component => About(_enum, member);

    /// <summary>Asks how many elements an array has.</summary>
    public static NumberQuestion<int> LengthOf<T>(Expression<Func<T, Array?>> member) where T : Component =>
        About(_arrayLength, member);

    /// <summary>Adds the names of the component's type and of the member to a question. The lambda is only read, never called.</summary>
    private static TQuestion About<TQuestion>(TQuestion question, LambdaExpression lambda) where TQuestion : Question
    {
        // The compiler adds a cast to a lambda that returns an enumeration or an array.
        Expression body = lambda.Body is UnaryExpression { NodeType: ExpressionType.Convert } cast ? cast.Operand : lambda.Body;
        if (body is not MemberExpression { Expression: ParameterExpression component } read)
            throw new ArgumentException($"{lambda} must read one field or property of its parameter.");

        string extra = $"{component.Type.FullName}+{read.Member.Name}"; // MemberReader splits this again
        string? fault = question.Member!.FindFault(extra);
        return fault is null ? question with { Extra = extra } : throw new ArgumentException(fault);
    }

    /// <summary>Makes a property that reads any member with a certain type of value.</summary>
    /// <param name="name">The word for the property in saved conditions, such as <c>_bool</c>.</param>
    /// <param name="canCompare">Whether members of a type can be compared.</param>
    /// <param name="compare">Compares the value of a member as a condition says.</param>
    private static TQuestion AnyMember<TQuestion>(string name, Func<Type, bool> canCompare, Func<object?, ConditionLine, bool> compare)
        where TQuestion : Question, new()
    {
        var reader = new MemberReader(canCompare, compare);
        return new TQuestion { Name = name, Member = reader, Test = reader.Test };
    }

    private static bool IsWholeNumber(Type type) => type == typeof(int) || type.IsEnum;

    private static bool CompareWholeNumber(object? value, ConditionLine line) => line.Compare(Convert.ToInt32(value));
}
