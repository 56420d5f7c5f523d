using System.Linq.Expressions;
using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// Turns a lambda that makes one call into a listener, which can be saved. If the call would not work as a listener, an exception says why.
/// </summary>
internal static class WiredCall
{
    /// <summary>Makes a listener that does the same as a lambda.</summary>
    /// <param name="lambda">Calls one method, or reads one property. Its parameters are the values of the event.</param>
    /// <param name="eventTypes">Returns the types of the event's values. Null if the listener belongs to no event that tells them.</param>
    /// <param name="sample">
    /// Is needed only without <paramref name="eventTypes"/>, and only if the event's value is an object: any object of its type.
    /// </param>
    public static FrameworkEventListener Read(
        LambdaExpression lambda, FrameworkEventListener.DynamicTypesDelegate? eventTypes = null, object? sample = null)
    {
        (Expression callee, MethodInfo method, IReadOnlyList<Expression> arguments) = WithoutCasts(lambda.Body) switch
        {
            // value => lamp.Shine(value)
            MethodCallExpression { Object: { } on } call => (on, call.Method, call.Arguments),

            // () => lamp.IsShining
            MemberExpression { Expression: { } on, Member: PropertyInfo { GetMethod: { } getter } } => (on, getter, []),
            _ => throw new ArgumentException($"{lambda.Body} cannot be wired: it must call one method of an object."),
        };

        DynamicEventParameter? targetProvider = FindProvider(callee);
        var listener = new FrameworkEventListener
        {
            targetObject = targetProvider ?? Evaluate(callee) as Object, // null for any other object, which SetMethod then reports
            useDynamicParameter = targetProvider is not null,
            dynamicTypesProvider = eventTypes,
            remap = [],
        };
        var holders = new ParameterBase[arguments.Count];
        for (byte slot = 0; slot < holders.Length; slot++)
        {
            if (WithoutCasts(arguments[slot]) is not ParameterExpression eventValue)
            {
                holders[slot] = ReadConstant(arguments[slot]);
                continue;
            }

            // The method gets the event's value, and never what the holder contains. But without eventTypes, the holder's type serves to
            // find the method.
            listener.SetRemap(slot, (byte)lambda.Parameters.IndexOf(eventValue));
            holders[slot] = NewHolder(eventValue.Type, sample);
        }
        listener.SaveParametersToArrays(holders);
        return SetMethod(listener, method);
    }

    /// <summary>Makes a listener call a method, and checks that the listener will find the method by its name.</summary>
    /// <returns>The listener.</returns>
    public static FrameworkEventListener SetMethod(FrameworkEventListener listener, MethodInfo method)
    {
        listener.methodName = method.Name;
        if (listener.GetMethod() is not null) return listener;
        throw new ArgumentException(
            $"{listener.targetObject?.ToString() ?? "No object"}: '{method.Name}' cannot be wired. It must be a public " +
            "method of the game or the engine, on an object that exists, and each object passed to it must exist too.");
    }

    /// <summary>Makes a holder for an argument that doesn't come from the event: a constant, or what a provider supplies.</summary>
    private static ParameterBase ReadConstant(Expression argument)
    {
        if (FindProvider(argument) is not { } provider) return NewHolder(argument.Type, Evaluate(argument));
        ParameterBase holder = NewHolder(WithoutCasts(argument).Type, value: null);
        holder.Provider = provider;
        return holder;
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
    private static DynamicEventParameter? FindProvider(Expression expression)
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
