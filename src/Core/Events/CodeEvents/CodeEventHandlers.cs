using System.Linq.Expressions;
using System.Reflection;

namespace Framework.Utility;

/// <summary>Makes handlers for C# events whose types are known only when the game runs.</summary>
internal static class CodeEventHandlers
{
    public static ParameterInfo[] ParametersOf(EventInfo codeEvent) =>
        codeEvent.EventHandlerType!.GetMethod(nameof(Action.Invoke))!.GetParameters();

    /// <summary>Makes a handler that passes the arguments of an event on to a method.</summary>
    /// <param name="method">A method of the listener that takes as many objects as the event has arguments.</param>
    public static Delegate Create(EventInfo codeEvent, Component listener, MethodInfo method) =>
        Delegate.CreateDelegate(codeEvent.EventHandlerType!, listener, method, throwOnBindFailure: false) ??
        Compile(codeEvent, listener, method);

    /// <summary>
    /// Compiles a handler that turns each argument into an object. This is slow, and needed only if an argument is a value, such as a
    /// number, or if the handler must return something.
    /// </summary>
    private static Delegate Compile(EventInfo codeEvent, Component listener, MethodInfo method)
    {
        ParameterExpression[] parameters = [.. ParametersOf(codeEvent).Select(parameter => Expression.Parameter(parameter.ParameterType))];
        IEnumerable<Expression> arguments = parameters.Select(parameter => Expression.Convert(parameter, typeof(object)));
        Expression call = Expression.Call(Expression.Constant(listener), method, arguments);
        Type result = codeEvent.EventHandlerType!.GetMethod(nameof(Action.Invoke))!.ReturnType;
        return Expression.Lambda(codeEvent.EventHandlerType, Expression.Block(call, Expression.Default(result)), parameters)
            .Compile();
    }
}
