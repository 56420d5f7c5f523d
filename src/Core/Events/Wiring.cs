using System.Linq.Expressions;
using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// Wires events in one line that the compiler checks. Nothing of a lambda is kept: it is read, and stored as a target,
/// a method's name and constants, which is what survives a save.
/// <code>
/// bell.Tapped.Wire(swing.Execute);
/// door.Opened.WireCall(() => frames.Display(2, 1));
/// door.Opened.WireSet(() => lamp.IsActiveSelf, true);
/// socket.SendReceiveRemoveTarget.WireCall(item => tint.SetTarget(item));
/// bin.Tapped.WireCall(() => content.Supplied&lt;Draggable&gt;().DestroyMe());
/// </code>
/// </summary>
public static class Wiring
{
    /// <summary>Adds a listener behind those that the event has, and returns the event for the next.</summary>
    public static TEvent Wire<TEvent>(this TEvent wired, FrameworkEventListener listener) where TEvent : FrameworkEventBase
    {
        wired.listeners = [.. wired.listeners, listener];
        (wired as ISaveCallbacks)?.AfterLoad();
        return wired;
    }

    /// <summary>Wires methods without parameters, in their order.</summary>
    public static TEvent Wire<TEvent>(this TEvent wired, params Action[] methods) where TEvent : FrameworkEventBase =>
        methods.Aggregate(wired, (to, method) => to.Wire(Method(method)));

    /// <summary>Wires one call with constants.</summary>
    public static TEvent WireCall<TEvent>(this TEvent wired, Expression<Action> call) where TEvent : FrameworkEventBase =>
        wired.Wire(Call(call));

    /// <summary>Wires one call that takes the event's argument, beside any constants.</summary>
    public static FrameworkEvent<T> WireCall<T>(this FrameworkEvent<T> wired, Expression<Action<T>> call) =>
        wired.Wire(WiredCall.Read(call, eventTypes: wired.TypeProvider));

    /// <summary>Wires the setting of a property to a constant.</summary>
    public static TEvent WireSet<TEvent, T>(this TEvent wired, Expression<Func<T>> property, T value)
        where TEvent : FrameworkEventBase => wired.Wire(Set(property, value));

    /// <summary>A listener that calls a method without parameters, given as a method group.</summary>
    public static FrameworkEventListener Method(Action method) => method.Target is Object target
        ? WiredCall.Checked(new FrameworkEventListener { targetObject = target, useDynamicParameter = false }, method.Method)
        : throw new ArgumentException($"'{method.Method.Name}' is no method of an object. For a lambda use WireCall.");

    /// <summary>A listener that makes one call with constants.</summary>
    public static FrameworkEventListener Call(Expression<Action> call) => WiredCall.Read(call);

    /// <summary>A listener for a bare array of them, which is called with one value but does not tell its type.</summary>
    /// <param name="sample">For an object: any of the right type, by which the method is found.</param>
    public static FrameworkEventListener Call<T>(Expression<Action<T>> call, T? sample = default) =>
        WiredCall.Read(call, sample: sample);

    /// <summary>A listener that returns what a method or property gives.</summary>
    public static FrameworkEventListener Get<T>(Expression<Func<T>> getter) => WiredCall.Read(getter);

    /// <summary>A listener that sets a property to a constant.</summary>
    public static FrameworkEventListener Set<T>(Expression<Func<T>> property, T value) =>
        property.Body is MemberExpression { Member: PropertyInfo { SetMethod: { } setter } } member
            ? WiredCall.Read(Expression.Lambda(Expression.Call(member.Expression, setter, Expression.Constant(value, typeof(T)))))
            : throw new ArgumentException($"{property.Body} is no property that can be set.");

    /// <summary>In a wired call: whatever the provider supplies at that moment, as its target or as an argument.</summary>
    public static T Supplied<T>(this DynamicEventParameter provider) => (T)provider.GetObject()!;
}
