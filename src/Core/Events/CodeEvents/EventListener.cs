using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// Lets content react to a C# event of any object. Whenever that event is raised, this component raises a wired event, and keeps the
/// arguments of the last time.
/// </summary>
/// <remarks>Wired events may call the methods of this class, and are saved with their names. So none of them can be renamed.</remarks>
[Saved]
public class EventListener : Behaviour
{
    public Object? targetObject; // whose event it is
    public string eventName = ""; // of the C# event
    public FrameworkEvent? eventCalled = new(); // the wired event

    private EventInfo? _codeEvent; // null if the object has no such event
    private System.Delegate? _handler; // what the C# event calls

    // The arguments of the C# event when it was last raised. Null stands for an argument that the event doesn't have.
    public object? ParamOne { get; set; }

    public object? ParamTwo { get; set; }

    public object? ParamThree { get; set; }

    public object? ParamFour { get; set; }

    /// <summary>Returns the method of this class that handles events with a certain number of arguments.</summary>
    /// <returns>Null if there are more than four arguments.</returns>
    public static MethodInfo? GetDelegateMethod(int parameterCount) =>
        typeof(EventListener).GetMethod(parameterCount == 0 ? nameof(Delegate) : $"{nameof(Delegate)}{parameterCount}");

    protected override void WhenCreated() => GetData();

    /// <summary>
    /// Finds the C# event, and makes a handler for it. Whoever sets <see cref="targetObject"/> or <see cref="eventName"/> later must call
    /// this again. To listen, call <see cref="StartListen"/> afterwards.
    /// </summary>
    public void GetData()
    {
        if (targetObject == null || string.IsNullOrEmpty(eventName)) return;
        _codeEvent = Registry.FindEvent(targetObject.GetType(), eventName);
        if (_codeEvent is null) return;

        int parameterCount = CodeEventHandlers.ParametersOf(_codeEvent).Length;
        if (GetDelegateMethod(parameterCount) is { } method) _handler = CodeEventHandlers.Create(_codeEvent, this, method);
        else Log.Information("Event have too manny params", this);
    }

    /// <summary>Begins to listen to the C# event. Nothing happens if there is no such event.</summary>
    public void StartListen() => CallWithHandler(_codeEvent?.AddMethod);

    /// <summary>Does the same as <see cref="StartListen"/>.</summary>
    public void SubscribeEvent() => StartListen();

    /// <summary>Stops listening to the C# event.</summary>
    public void EndListen() => CallWithHandler(_codeEvent?.RemoveMethod);

    /// <summary>Does the same as <see cref="EndListen"/>.</summary>
    public void UnsubscribeEvent() => EndListen();

    // The handlers, one for each number of arguments. GetDelegateMethod finds them by their names.

    public void Delegate() => Delegate4(null, null, null, null);

    public void Delegate1(object? param1) => Delegate4(param1, null, null, null);

    public void Delegate2(object? param1, object? param2) => Delegate4(param1, param2, null, null);

    public void Delegate3(object? param1, object? param2, object? param3) => Delegate4(param1, param2, param3, null);

    public void Delegate4(object? param1, object? param2, object? param3, object? param4)
    {
        ParamOne = param1;
        ParamTwo = param2;
        ParamThree = param3;
        ParamFour = param4;
        eventCalled?.Invoke();
    }

    /// <param name="accessor">The method by which the event adds a handler, or the one by which it removes one.</param>
    private void CallWithHandler(MethodInfo? accessor)
    {
        if (targetObject != null && _handler is not null && accessor is not null) Registry.Call(accessor, targetObject, _handler);
    }
}
