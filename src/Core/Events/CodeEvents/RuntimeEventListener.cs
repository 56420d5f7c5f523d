using System.Reflection;

namespace Framework.Utility;

/// <summary>Listens on demand to any object's code event whose first argument is its sender, and passes that on.</summary>
[Saved]
public class RuntimeEventListener : Behaviour
{
    private const int MOST_PARAMETERS = 5;

    public ObjectEvent? WhenEventCalled = new();

    // One handler an event serves all targets, so that unsubscribing finds the one that was added.
    private Dictionary<(Type?, string), CachedData>? _dictionary;

    private Dictionary<(Type?, string), CachedData> Cache => _dictionary ??= new(1);

    public static MethodInfo GetDelegateMethod(int parameterCount) =>
        typeof(RuntimeEventListener).GetMethod($"Delegate{parameterCount}") ?? throw new NotImplementedException();

    public void SubscribeToEvent(Object? target, string eventName)
    {
        if (Find(target, eventName, "Passed target is null") is not { } codeEvent) return;
        if (GetCachedData(codeEvent) is not { } data)
        {
            ParameterInfo[] parameters = CodeEventHandlers.ParametersOf(codeEvent);
            if (WhyNotHeard(parameters) is { } why)
            {
                Log.Error($"{codeEvent} {why}", this);
                return;
            }
            Delegate handler = CodeEventHandlers.Create(codeEvent, this, GetDelegateMethod(parameters.Length));
            AddCachedData(codeEvent, data = new CachedData(codeEvent.AddMethod!, codeEvent.RemoveMethod!, handler));
        }
        Registry.Call(data.AddMethod, target, data.GeneratedDelegate);
    }

    public void UnsubscribeToEvent(Object? target, string eventName)
    {
        if (Find(target, eventName, "Passed target is null!") is { } codeEvent && GetCachedData(codeEvent) is { } data)
            Registry.Call(data.RemoveMethod, target, data.GeneratedDelegate);
    }

    public void Delegate1(object? sender)
    {
        if (sender is Object heard) WhenEventCalled?.Invoke(heard);
    }

    public void Delegate2(object? sender, object? param2) => Delegate1(sender);

    public void Delegate3(object? sender, object? param2, object? param3) => Delegate1(sender);

    public void Delegate4(object? sender, object? param2, object? param3, object? param4) => Delegate1(sender);

    public void Delegate5(object? sender, object? param2, object? param3, object? param4, object? param5) => Delegate1(sender);

    private CachedData? GetCachedData(EventInfo codeEvent) => Cache.GetValueOrDefault((codeEvent.DeclaringType, codeEvent.Name));

    private void AddCachedData(EventInfo codeEvent, CachedData data) => Cache[(codeEvent.DeclaringType, codeEvent.Name)] = data;

    private EventInfo? Find(Object? target, string eventName, string withoutTarget)
    {
        EventInfo? found = target == null ? null : Registry.FindEvent(target.GetType(), eventName, includeStatic: true);
        if (found is null) Log.Error(target == null ? withoutTarget : $"{target.GetType()}have no event called{eventName}", this);
        return found;
    }

    private static string? WhyNotHeard(ParameterInfo[] parameters) => parameters switch
    {
        [] => "has no parameters. It should have at least one: the sender, an engine object.",
        { Length: > MOST_PARAMETERS } => $"has too many parameters. At most {MOST_PARAMETERS} can be heard.",
        [var sender, ..] when !sender.ParameterType.IsAssignableTo(typeof(Object)) =>
            "should have a first parameter of an engine object's type, named sender.",
        _ => null,
    };

    [Saved]
    public class ObjectEvent : FrameworkEvent<Object>;

    private sealed record CachedData(MethodInfo AddMethod, MethodInfo RemoveMethod, Delegate GeneratedDelegate);
}
