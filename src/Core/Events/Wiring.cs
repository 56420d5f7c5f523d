using System.Linq.Expressions;
using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// Connects wired events to methods, in one line that the compiler checks. A lambda cannot be saved. So it is not called, but read once,
/// and stored as a target, the name of a method and constant arguments.
/// <code>
/// bell.Tapped.Wire(swing.Execute);
/// door.Opened.WireCall(() => frames.Display(2, 1));
/// door.Opened.WireSet(() => lamp.IsActiveSelf, true);
/// socket.SendReceiveRemoveTarget.WireCall(item => tint.SetTarget(item));
/// bin.Tapped.WireCall(() => content.Supplied&lt;Draggable&gt;().DestroyMe());
/// </code>
/// </summary>
/// <remarks>
/// Constant arguments can be numbers, texts, colours and other types that a <see cref="FrameworkEventListener"/> can store, and saved
/// objects. The methods whose names begin with "Wire" connect an event. The others make a bare listener, for an array of listeners without
/// an event.
/// </remarks>
public static class Wiring
{
    /// <summary>Adds a listener, which is called after those that the event already has.</summary>
    /// <returns>The event.</returns>
    public static TEvent Wire<TEvent>(this TEvent wired, FrameworkEventListener listener) where TEvent : FrameworkEventBase
    {
        wired.listeners = [.. wired.listeners, listener];
        (wired as ISaveCallbacks)?.AfterLoad(); // a typed event tells its listeners the types of its values
        return wired;
    }

    /// <summary>Makes an event call methods without parameters, in this order.</summary>
    /// <returns>The event.</returns>
    public static TEvent Wire<TEvent>(this TEvent wired, params Action[] methods) where TEvent : FrameworkEventBase
    {
        foreach (Action method in methods) wired.Wire(Method(method));
        return wired;
    }

    /// <summary>Makes an event call a method with constant arguments.</summary>
    /// <returns>The event.</returns>
    public static TEvent WireCall<TEvent>(this TEvent wired, Expression<Action> call) where TEvent : FrameworkEventBase =>
        wired.Wire(Call(call));

    /// <summary>Makes an event call a method with the event's own value, and perhaps with constant arguments too.</summary>
    /// <returns>The event.</returns>
    public static FrameworkEvent<T> WireCall<T>(this FrameworkEvent<T> wired, Expression<Action<T>> call) =>
        wired.Wire(WiredCall.Read(call, eventTypes: wired.TypeProvider));

    /// <summary>Makes an event set a property to a constant.</summary>
    /// <returns>The event.</returns>
    public static TEvent WireSet<TEvent, T>(this TEvent wired, Expression<Func<T>> property, T value)
        where TEvent : FrameworkEventBase => wired.Wire(Set(property, value));

    /// <summary>Makes a listener that calls a method without parameters.</summary>
    public static FrameworkEventListener Method(Action method)
    {
        if (method.Target is not Object target)
            throw new ArgumentException($"'{method.Method.Name}' is no method of an object. For a lambda use WireCall.");
        var listener = new FrameworkEventListener { targetObject = target, useDynamicParameter = false };
        return WiredCall.SetMethod(listener, method.Method);
    }

    /// <summary>Makes a listener that calls a method with constant arguments.</summary>
    public static FrameworkEventListener Call(Expression<Action> call) => WiredCall.Read(call);

    /// <summary>
    /// Makes a listener that calls a method with one value. Use this for an array of listeners that belongs to no event, and so doesn't
    /// tell them the type of the value.
    /// </summary>
    /// <param name="sample">If the value is an object: any object of its type, by which the method is found.</param>
    public static FrameworkEventListener Call<T>(Expression<Action<T>> call, T? sample = default) =>
        WiredCall.Read(call, sample: sample);

    /// <summary>Makes a listener that returns the result of a method or the value of a property.</summary>
    public static FrameworkEventListener Get<T>(Expression<Func<T>> getter) => WiredCall.Read(getter);

    /// <summary>Makes a listener that sets a property to a constant.</summary>
    public static FrameworkEventListener Set<T>(Expression<Func<T>> property, T value)
    {
        if (property.Body is not MemberExpression { Member: PropertyInfo { SetMethod: { } setter } } member)
            throw new ArgumentException($"{property.Body} is no property that can be set.");
        MethodCallExpression call = Expression.Call(member.Expression, setter, Expression.Constant(value, typeof(T)));
        return WiredCall.Read(Expression.Lambda(call));
    }

    /// <summary>
    /// Stands in a wired call for the object that a provider supplies at the moment of the call. That object can be the one that is called,
    /// or an argument.
    /// </summary>
    public static T Supplied<T>(this DynamicEventParameter provider) => (T)provider.GetObject()!;
}
