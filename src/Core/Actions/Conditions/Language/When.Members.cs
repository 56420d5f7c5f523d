using System.Linq.Expressions;

namespace Framework.Actions;

// Questions about any public field or property of a component, for which there is no property of its own.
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

        string extra = $"{component.Type.FullName}+{read.Member.Name}";
        if (question.Member!.FindFault(extra) is { } fault) throw new ArgumentException(fault);
        return question with { Extra = extra };
    }

    /// <summary>Makes the property that reads members of one type of value.</summary>
    /// <param name="name">Its word in a line.</param>
    /// <param name="fits">Whether members of a type can be compared.</param>
    private static TQuestion AnyMember<TQuestion>(string name, Func<Type, bool> fits, Func<object?, ConditionLine, bool> compare)
        where TQuestion : Question, new()
    {
        var reader = new MemberReader(fits, compare);
        return new TQuestion { Name = name, Member = reader, Test = reader.Test };
    }

    private static bool IsWholeNumber(Type type) => type == typeof(int) || type.IsEnum;

    private static bool CompareWholeNumber(object? value, ConditionLine line) => line.Compare(Convert.ToInt32(value));
}
