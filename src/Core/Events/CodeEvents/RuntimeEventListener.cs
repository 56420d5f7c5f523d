using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// Lets content listen to C# events of objects that it chooses while the game runs. The first argument of such an event must be the object
/// that has raised it. This component passes that object on with a wired event.
/// </summary>
[Saved]
public class RuntimeEventListener : Behaviour
{
    private const int MAX_PARAMETERS = 5; // there is a method Delegate1 to Delegate5 for each number

    public ObjectEvent? WhenEventCalled = new(); // the wired event

    // One handler for each event, which is used for all objects that have the event. It is kept, because an event can only remove the very
    // handler that was added. The key is the type that declares the event, and the event's name.
    private readonly Dictionary<(Type?, string), EventHandler> _handlers = new(1);

    /// <summary>Returns the method of this class that handles events with a certain number of arguments.</summary>
    public static MethodInfo GetDelegateMethod(int parameterCount) =>
        typeof(RuntimeEventListener).GetMethod($"Delegate{parameterCount}") ?? throw new NotImplementedException();

    /// <summary>Starts to listen to an event of an object. If that is impossible, an error is logged.</summary>
    public void SubscribeToEvent(Object? target, string eventName)
    {
        if (FindEvent(target, eventName, messageWithoutTarget: "Passed target is null") is not { } codeEvent) return;
        if (FindOrMakeHandler(codeEvent) is { } handler) Registry.Call(handler.AddMethod, target, handler.Delegate);
    }

    /// <summary>Stops listening to an event of an object.</summary>
    public void UnsubscribeToEvent(Object? target, string eventName)
    {
        if (FindEvent(target, eventName, messageWithoutTarget: "Passed target is null!") is not { } codeEvent) return;
        if (_handlers.TryGetValue(KeyOf(codeEvent), out EventHandler? handler))
            Registry.Call(handler.RemoveMethod, target, handler.Delegate);
    }

    // The handlers. GetDelegateMethod finds them by their names.

    public void Delegate1(object? sender)
    {
        if (sender is Object source) WhenEventCalled?.Invoke(source);
    }

    public void Delegate2(object? sender, object? param2) => Delegate1(sender);

    public void Delegate3(object? sender, object? param2, object? param3) => Delegate1(sender);

    public void Delegate4(object? sender, object? param2, object? param3, object? param4) => Delegate1(sender);

    public void Delegate5(object? sender, object? param2, object? param3, object? param4, object? param5) => Delegate1(sender);

    private static (Type?, string) KeyOf(EventInfo codeEvent) => (codeEvent.DeclaringType, codeEvent.Name);

    /// <returns>Null if this component can't listen to the event, which is logged as an error.</returns>
    private EventHandler? FindOrMakeHandler(EventInfo codeEvent)
    {
        if (_handlers.TryGetValue(KeyOf(codeEvent), out EventHandler? known)) return known;

        ParameterInfo[] parameters = CodeEventHandlers.ParametersOf(codeEvent);
        if (FindProblem(parameters) is { } problem)
        {
            Log.Error($"{codeEvent} {problem}", this);
            return null;
        }
        Delegate called = CodeEventHandlers.Create(codeEvent, this, GetDelegateMethod(parameters.Length));
        var handler = new EventHandler(codeEvent.AddMethod!, codeEvent.RemoveMethod!, called);
        _handlers.Add(KeyOf(codeEvent), handler);
        return handler;
    }

    /// <summary>Finds an event of an object by its name. If there is none, an error is logged.</summary>
    /// <param name="messageWithoutTarget">The error if there is no object.</param>
    private EventInfo? FindEvent(Object? target, string eventName, string messageWithoutTarget)
    {
        if (target == null)
        {
            Log.Error(messageWithoutTarget, this);
            return null;
        }
        EventInfo? codeEvent = Registry.FindEvent(target.GetType(), eventName, includeStatic: true);
        if (codeEvent is null) Log.Error($"{target.GetType()}have no event called{eventName}", this);
        return codeEvent;
    }

    /// <returns>Why this component can't listen to an event with these parameters, or null if it can.</returns>
    private static string? FindProblem(ParameterInfo[] parameters)
    {
        if (parameters.Length == 0) return "has no parameters. It should have at least one: the sender, an engine object.";
        if (parameters.Length > MAX_PARAMETERS) return $"has too many parameters. At most {MAX_PARAMETERS} can be heard.";
        if (!parameters[0].ParameterType.IsAssignableTo(typeof(Object)))
            return "should have a first parameter of an engine object's type, named sender.";
        return null;
    }

    [Saved]
    public class ObjectEvent : FrameworkEvent<Object>;

    /// <summary>What an event calls, and the event's methods that add it and remove it.</summary>
    private sealed record EventHandler(MethodInfo AddMethod, MethodInfo RemoveMethod, Delegate Delegate);
}
