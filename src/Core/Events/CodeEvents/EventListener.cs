using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// Lets content react to a C# event of any object. Whenever that event is raised, this component raises a wired event, and keeps the
/// arguments of the last time.
/// </summary>
[Saved]
public class EventListener : Behaviour
{
    public Object? targetObject; // whose event it is
    public string eventName = "";
    public FrameworkEvent? eventCalled = new();

    private System.Delegate? _handler;
    private EventInfo? _codeEvent;

    // The arguments of the event when it was last raised; null for those that it doesn't have.
    public object? ParamOne { get; set; }

    public object? ParamTwo { get; set; }

    public object? ParamThree { get; set; }

    public object? ParamFour { get; set; }

    /// <summary>
    /// Returns the method of this class that handles events with a number of arguments, or null if there are more than four.
    /// </summary>
    public static MethodInfo? GetDelegateMethod(int parameterCount) =>
        typeof(EventListener).GetMethod(parameterCount == 0 ? nameof(Delegate) : $"{nameof(Delegate)}{parameterCount}");

    protected override void WhenCreated() => GetData();

    /// <summary>Finds the C# event, and makes its handler. This doesn't start to listen: <see cref="StartListen"/> does.</summary>
    public void GetData()
    {
        if (targetObject == null || string.IsNullOrEmpty(eventName)) return;
        _codeEvent = Registry.FindEvent(targetObject.GetType(), eventName);
        if (_codeEvent is null) return;

        int parameterCount = CodeEventHandlers.ParametersOf(_codeEvent).Length;
        if (GetDelegateMethod(parameterCount) is { } method) _handler = CodeEventHandlers.Create(_codeEvent, this, method);
        else Log.Information("Event have too manny params", this);
    }

    public void StartListen() => CallWithHandler(_codeEvent?.AddMethod);

    /// <summary>Does the same as <see cref="StartListen"/>.</summary>
    public void SubscribeEvent() => StartListen();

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

    /// <param name="accessor">What adds a handler to the event, or removes one.</param>
    private void CallWithHandler(MethodInfo? accessor)
    {
        if (targetObject != null && _handler is not null && accessor is not null) Registry.Call(accessor, targetObject, _handler);
    }
}
