using System.Linq.Expressions;
using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// Turns a lambda that makes one call into a listener, which can be saved. If the call would not work as a listener, an exception says why.
/// </summary>
internal static class WiredCall
{
    /// <param name="eventTypes">Returns the types of the event's values, if the event tells them.</param>
    /// <param name="sample">Otherwise, an object of the same type as the event's value, or null if the value is no object.</param>
    public static FrameworkEventListener Read(
        LambdaExpression lambda, FrameworkEventListener.DynamicTypesDelegate? eventTypes = null, object? sample = null)
    {
        (Expression callee, MethodInfo method, IReadOnlyList<Expression> arguments) = WithoutCasts(lambda.Body) switch
        {
            MethodCallExpression { Object: { } on } call => (on, call.Method, call.Arguments),
            MemberExpression { Expression: { } on, Member: PropertyInfo { GetMethod: { } getter } } => (on, getter, []),
            _ => throw new ArgumentException($"{lambda.Body} cannot be wired: it must call one method of an object."),
        };

        DynamicEventParameter? supplier = FindSupplier(callee);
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
            if (WithoutCasts(argument) is ParameterExpression eventValue)
            {
                listener.SetRemap(slot, (byte)lambda.Parameters.IndexOf(eventValue));
                holders[slot] = NewHolder(eventValue.Type, sample);
            }
            else if (FindSupplier(argument) is { } provider)
            {
                holders[slot] = NewHolder(WithoutCasts(argument).Type, value: null);
                holders[slot].Provider = provider;
            }
            else
            {
                holders[slot] = NewHolder(argument.Type, Evaluate(argument));
            }
        }
        listener.SaveParametersToArrays(holders);
        return Checked(listener, method);
    }

    /// <summary>Makes a listener call a method, and checks that the listener will find it by its name.</summary>
    /// <returns>The listener.</returns>
    public static FrameworkEventListener Checked(FrameworkEventListener listener, MethodInfo method)
    {
        listener.methodName = method.Name;
        if (listener.GetMethod() is not null) return listener;
        throw new ArgumentException(
            $"{listener.targetObject?.ToString() ?? "No object"}: '{method.Name}' cannot be wired. It must be a public " +
            "method of the game or the engine, on an object that exists, and no object passed to it may be none.");
    }

    /// <summary>Makes a holder for an argument.</summary>
    /// <param name="declared">The type of the holder if there is no value.</param>
    private static ParameterBase NewHolder(Type declared, object? value)
    {
        ParameterBase holder = FrameworkEventListener.GetFromTypes([value?.GetType() ?? declared])?[0] ??
            throw new ArgumentException($"A {declared.Name} cannot be stored in a wired call.");
        if (value is not null) holder.SetValue(value);
        return holder;
    }

    /// <summary>Returns the provider if an expression has the form <c>provider.Supplied&lt;T&gt;()</c>, and null for any other.</summary>
    private static DynamicEventParameter? FindSupplier(Expression expression)
    {
        if (WithoutCasts(expression) is not MethodCallExpression call) return null;
        bool isSupplied = call.Method.Name == nameof(Wiring.Supplied) && call.Method.DeclaringType == typeof(Wiring);
        return isSupplied ? (DynamicEventParameter?)Evaluate(call.Arguments[0]) : null;
    }

    /// <summary>Removes the casts that the compiler puts round an expression.</summary>
    private static Expression WithoutCasts(Expression expression) =>
        expression is UnaryExpression { NodeType: ExpressionType.Convert, Method: null } cast ? WithoutCasts(cast.Operand) : expression;

    /// <summary>Returns the value of an expression. Compiling one is slow, but nearly all are constants, fields and properties.</summary>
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
