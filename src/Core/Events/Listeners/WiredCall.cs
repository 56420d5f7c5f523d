using System.Linq.Expressions;
using System.Reflection;

namespace Framework.Utility;

/// <summary>Reads a lambda of one call into a listener, and refuses what would not work as one.</summary>
internal static class WiredCall
{
    public static FrameworkEventListener Read(
        LambdaExpression lambda, FrameworkEventListener.DynamicTypesDelegate? eventTypes = null, object? sample = null)
    {
        (Expression callee, MethodInfo method, IReadOnlyList<Expression> arguments) = Bare(lambda.Body) switch
        {
            MethodCallExpression { Object: { } on } call => (on, call.Method, call.Arguments),
            MemberExpression { Expression: { } on, Member: PropertyInfo { GetMethod: { } getter } } => (on, getter, []),
            _ => throw new ArgumentException($"{lambda.Body} cannot be wired: it must call one method of an object."),
        };

        DynamicEventParameter? supplier = SupplierOf(callee);
        var listener = new FrameworkEventListener
        {
            targetObject = supplier ?? Evaluate(callee) as Object,
            useDynamicParameter = supplier is not null,
            dynamicTypesProvider = eventTypes,
            remap = [],
        };
        var holders = new ParameterBase[arguments.Count];
        for (byte slot = 0; slot < holders.Length; slot++)
        {
            Expression argument = arguments[slot];
            if (Bare(argument) is ParameterExpression passed)
            {
                listener.SetRemap(slot, (byte)lambda.Parameters.IndexOf(passed));
                holders[slot] = Holder(passed.Type, sample);
            }
            else if (SupplierOf(argument) is { } provider)
            {
                holders[slot] = Holder(Bare(argument).Type, value: null);
                holders[slot].Provider = provider;
            }
            else
            {
                holders[slot] = Holder(argument.Type, Evaluate(argument));
            }
        }
        listener.SaveParametersToArrays(holders);
        return Checked(listener, method);
    }

    /// <summary>Names the method, and makes sure that the name will find it again.</summary>
    public static FrameworkEventListener Checked(FrameworkEventListener listener, MethodInfo method)
    {
        listener.methodName = method.Name;
        return listener.GetMethod() is not null ? listener : throw new ArgumentException(
            $"{listener.targetObject?.ToString() ?? "No object"}: '{method.Name}' cannot be wired. It must be a public " +
            "method of the game or the engine, on an object that exists, and no object passed to it may be none.");
    }

    private static ParameterBase Holder(Type declared, object? value)
    {
        ParameterBase holder = FrameworkEventListener.GetFromTypes([value?.GetType() ?? declared])?[0] ??
            throw new ArgumentException($"A {declared.Name} cannot be stored in a wired call.");
        if (value is not null) holder.SetValue(value);
        return holder;
    }

    private static DynamicEventParameter? SupplierOf(Expression expression) =>
        Bare(expression) is MethodCallExpression { Method.Name: nameof(Wiring.Supplied) } call &&
        call.Method.DeclaringType == typeof(Wiring)
            ? (DynamicEventParameter?)Evaluate(call.Arguments[0])
            : null;

    private static Expression Bare(Expression expression) =>
        expression is UnaryExpression { NodeType: ExpressionType.Convert, Method: null } cast ? Bare(cast.Operand) : expression;

    // Nearly all are constants and captured variables, which need no compiling.
    private static object? Evaluate(Expression? expression) => expression switch
    {
        null => null,
        ConstantExpression constant => constant.Value,
        MemberExpression { Member: FieldInfo field } member => field.GetValue(Evaluate(member.Expression)),
        MemberExpression { Member: PropertyInfo property } member => property.GetValue(Evaluate(member.Expression)),
        _ => Expression.Lambda<Func<object?>>(Expression.Convert(expression, typeof(object)))
            .Compile(preferInterpretation: true)(),
    };
}
