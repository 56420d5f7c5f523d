using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// A call that a wired event makes: of which object, which method, and with which arguments. The method is stored by its name, so that the
/// call can be saved with a room and works again after a load. The file <c>Parameters</c> manages the arguments.
/// </summary>
[Saved, SavedBy(typeof(FrameworkEventListener))]
public partial class FrameworkEventListener
{
    // If calls are wired in a circle, an exception at this depth prevents a stack overflow, which would end the program.
    private const int MAX_DEPTH = 100;

    private static readonly Dictionary<Type, List<CacheEntry>> _methodsByType = [];
    private static int _depth; // how many wired calls, and searches for their methods, are under way because of one another

    /// <summary>
    /// Only matters if <see cref="targetObject"/> is a <see cref="DynamicEventParameter"/>, that is, a component which supplies another
    /// object. If this is true, a method of the supplied object is called. If it is false, the method belongs to the component itself.
    /// </summary>
    public bool useDynamicParameter = true;
    public Object? targetObject;
    public string? methodName;

    // The constant arguments. Each type has an array of its own, and each argument knows its place among the method's parameters. A new
    // type also needs a line in the list in the file Storage, and two in the file Record.
    public BoolValueHolder[]? boolParameters;
    public ByteValueHolder[]? byteParameters;
    public FloatValueHolder[]? floatParameters;
    public IntValueHolder[]? intParameters;
    public StringValueHolder[]? stringParameters;
    public ObjectValueHolder[]? objectParameters;
    public Vector2ValueHolder[]? vector2Parameters;
    public Vector3ValueHolder[]? vector3Parameters;
    public Vector4ValueHolder[]? vector4Parameters;
    public ColorValueHolder[]? colorParameters;
    public EnumValueHolder[]? enumParameters;
    public TypeValueHolder[]? typeParameters;

    /// <summary>
    /// Which of the event's values are passed on to the method. This holds pairs: the place of a parameter, and the index of the event's
    /// value that the parameter gets. For example, 1, 0 passes the event's first value on as the method's second argument.
    /// </summary>
    public byte[]? remap;

    /// <summary>Returns the types of the event's values. A typed event sets this.</summary>
    public DynamicTypesDelegate? dynamicTypesProvider;

    private bool _hasWarned; // so that each listener logs only one warning

    // The types and values of the arguments. Each call uses the same two arrays, so that it leaves no garbage. If the method causes another
    // call of this listener, that may overwrite them, because the method has got its arguments already.
    private Type?[] _types = [];
    private object?[] _values = [];

    public FrameworkEventListener() { }

    /// <param name="fullMethodName">Not used.</param>
    /// <param name="values">The constant arguments.</param>
    public FrameworkEventListener(Object? targetObject, string methodName, string fullMethodName, object[]? values)
    {
        this.targetObject = targetObject;
        this.methodName = methodName;
        if (values is { Length: > 0 }) CreateFromValues(values);
    }

    /// <param name="fullMethodName">Not used.</param>
    /// <param name="types">The types of the method's parameters.</param>
    public FrameworkEventListener(Object? targetObject, string methodName, string fullMethodName, Type[]? types)
    {
        this.targetObject = targetObject;
        this.methodName = methodName;
        if (types is { Length: > 0 }) CreateFromTypes(types);
    }

    public delegate Type[] DynamicTypesDelegate();

    /// <summary>The component that supplies the object to call, or null if the target itself is called.</summary>
    private DynamicEventParameter? TargetProvider => useDynamicParameter ? targetObject as DynamicEventParameter : null;

    /// <summary>Finds a method of the game or the engine by its name and the types of its arguments.</summary>
    /// <returns>The method, or null if there is none. The answer is remembered in both cases.</returns>
    public static MethodInfo? GetCachedMember(Type targetType, string methodName, Type?[] types)
    {
        if (!_methodsByType.TryGetValue(targetType, out List<CacheEntry>? entries))
        {
            entries = [];
            _methodsByType.Add(targetType, entries);
        }
        foreach (CacheEntry entry in entries)
        {
            if (entry.MethodName == methodName && entry.HasTypes(types)) return entry.Method;
        }

        MethodInfo? method = Registry.FindMethod(targetType, methodName, types);
        entries.Add(new CacheEntry(methodName, [.. types], method));
        return method;
    }

    /// <summary>Calls the method. If that is impossible, a warning is logged, once for each listener.</summary>
    /// <param name="arguments">The values of the event.</param>
    /// <returns>What the method returns, or null if it was not called.</returns>
    public object? Invoke(params ReadOnlySpan<object?> arguments)
    {
        if (string.IsNullOrEmpty(methodName)) return null;
        if (targetObject == null) return WarnAndSkip("its target is gone");

        using var nested = new Nesting(this);
        if (GetMethod() is not { } method) return WarnAndSkip($"{GetTargetObjectType()?.Name} has no such method");
        object?[] values = GetInvokeValues(arguments);
        object? callee = TargetProvider is { } provider ? provider.GetObject() : targetObject;

        // Somebody could have changed the save. So wired calls reach only what is open to saved data.
        bool isAllowed = Registry.IsValueOpenToData(callee) && Array.TrueForAll(values, Registry.IsValueOpenToData);
        if (!isAllowed) return WarnAndSkip("that is closed to data");
        object? result = Object.IsAlive(callee) ? Registry.Call(method, callee, values) : null;
        Array.Clear(values); // otherwise, the array would keep objects in memory that are gone
        return result;
    }

    /// <summary>Returns the type of the object whose method is called.</summary>
    public Type? GetTargetObjectType()
    {
        if (targetObject == null) return null;
        return TargetProvider is { } provider ? provider.GetObjectType() : targetObject.GetType();
    }

    /// <summary>Finds the method that a call would reach now.</summary>
    public MethodInfo? GetMethod()
    {
        using var nested = new Nesting(this); // a provider may itself ask a wired call for its type, perhaps in a circle
        if (string.IsNullOrEmpty(methodName) || GetTargetObjectType() is not { } type) return null;
        return GetCachedMember(type, methodName, GetInvokeTypes());
    }

    /// <summary>Returns the type of what the method returns, or null if there is no such method.</summary>
    public Type? GetReturnType() => GetMethod()?.ReturnType;

    /// <returns>Always null, which is the result of a call that is skipped.</returns>
    private object? WarnAndSkip(string reason)
    {
        if (!_hasWarned) Log.Warning($"The wired call of '{methodName}' is skipped: {reason}.", targetObject);
        _hasWarned = true;
        return null;
    }

    [WhenGameEnds]
    private static void ForgetMethods() => _methodsByType.Clear();

    /// <summary>The result of a search for a method: null if there is none with that name and these types.</summary>
    private sealed record CacheEntry(string MethodName, Type?[] Types, MethodInfo? Method)
    {
        public bool HasTypes(Type?[] types) => Types.AsSpan().SequenceEqual(types);
    }

    /// <summary>Counts a wired call, or a search for its method, as under way until this is disposed of.</summary>
    private readonly ref struct Nesting
    {
        public Nesting(FrameworkEventListener listener)
        {
            if (_depth == MAX_DEPTH)
                throw new InvalidOperationException($"{listener.targetObject}: '{listener.methodName}' is wired in a circle.");
            _depth++;
        }

        public void Dispose() => _depth--;
    }
}
