using System.Reflection;

namespace Framework.Utility;

/// <summary>Raises a wired event whenever a code event of its target fires, and keeps that event's arguments readable.</summary>
[Saved]
public class EventListener : Behaviour
{
    public Object? targetObject;
    public string eventName = "";
    public FrameworkEvent? eventCalled = new();

    private System.Delegate? handler;
    private EventInfo? eventInfo;

    public object? ParamOne { get; set; }

    public object? ParamTwo { get; set; }

    public object? ParamThree { get; set; }

    public object? ParamFour { get; set; }

    private MethodInfo? AddMethod => eventInfo?.AddMethod;

    private MethodInfo? RemoveMethod => eventInfo?.RemoveMethod;

    /// <summary>The handler for a code event with that many arguments; none for more than four.</summary>
    public static MethodInfo? GetDelegateMethod(int parameterCount) =>
        typeof(EventListener).GetMethod(parameterCount == 0 ? nameof(Delegate) : $"{nameof(Delegate)}{parameterCount}");

    protected override void WhenCreated() => GetData();

    /// <summary>Finds the code event and builds the handler; listening begins only when it is asked for.</summary>
    public void GetData()
    {
        if (targetObject == null || string.IsNullOrEmpty(eventName)) return;
        eventInfo = Registry.FindEvent(targetObject.GetType(), eventName);
        if (eventInfo is null) return;

        if (GetDelegateMethod(CodeEventHandlers.ParametersOf(eventInfo).Length) is { } method)
            handler = CodeEventHandlers.Create(eventInfo, this, method);
        else
            Log.Information("Event have too manny params", this);
    }

    public void StartListen() => CallWithHandler(AddMethod);

    public void SubscribeEvent() => StartListen();

    public void EndListen() => CallWithHandler(RemoveMethod);

    public void UnsubscribeEvent() => EndListen();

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

    private void CallWithHandler(MethodInfo? accessor)
    {
        if (targetObject != null && handler is not null && accessor is not null) Registry.Call(accessor, targetObject, handler);
    }
}
