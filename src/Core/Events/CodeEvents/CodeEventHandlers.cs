using System.Linq.Expressions;
using System.Reflection;

namespace Framework.Utility;

/// <summary>Lets one method of untyped arguments hear any code event.</summary>
internal static class CodeEventHandlers
{
    public static ParameterInfo[] ParametersOf(EventInfo codeEvent) =>
        codeEvent.EventHandlerType!.GetMethod(nameof(Action.Invoke))!.GetParameters();

    /// <summary>A handler of the event's own type that boxes its arguments and calls the listener's method with them.</summary>
    public static Delegate Create(EventInfo codeEvent, Component listener, MethodInfo method) =>
        Delegate.CreateDelegate(codeEvent.EventHandlerType!, listener, method, throwOnBindFailure: false) ??
        Compile(codeEvent, listener, method);

    // Slow, and needed only where there is something to box or to return.
    private static Delegate Compile(EventInfo codeEvent, Component listener, MethodInfo method)
    {
        ParameterExpression[] parameters = [.. ParametersOf(codeEvent).Select(it => Expression.Parameter(it.ParameterType))];
        Expression call = Expression.Call(
            Expression.Constant(listener), method, parameters.Select(it => Expression.Convert(it, typeof(object))));
        Type result = codeEvent.EventHandlerType!.GetMethod(nameof(Action.Invoke))!.ReturnType;
        return Expression.Lambda(codeEvent.EventHandlerType, Expression.Block(call, Expression.Default(result)), parameters)
            .Compile();
    }
}
