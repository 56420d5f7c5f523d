using System.Reflection;

namespace Framework.Utility;

/// <summary>
/// One entry of a wired event: call this method of that object with these parameters. It is stored as target and name,
/// so it goes into a room's file and works again when that is read.
/// </summary>
[Saved, SavedBy(typeof(FrameworkEventListener))]
public partial class FrameworkEventListener
{
    // Wiring that calls itself in a circle would otherwise end the process with a stack overflow.
    private const int DEEPEST_NESTING = 100;

    private static readonly Dictionary<Type, List<CacheEntry>> cachedMembers = [];
    private static int _nesting;

    /// <summary>With a <see cref="DynamicEventParameter"/> as target: call what it supplies, not itself.</summary>
    public bool useDynamicParameter = true;
    public Object? targetObject;
    public string? methodName;

    // The parameters, filed by kind; each knows its slot in the method's list.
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

    /// <summary>Pairs of a slot and the index of the event's argument that fills it.</summary>
    public byte[]? remap;

    /// <summary>Installed by a typed event: the types of its arguments.</summary>
    public DynamicTypesDelegate? dynamicTypesProvider;

    private bool _hasComplained;

    // Filled anew for each call.
    private Type?[] _types = [];
    private object?[] _values = [];

    public FrameworkEventListener() { }

    /// <param name="fullMethodName">A form of the method for display; not kept.</param>
    public FrameworkEventListener(Object? targetObject, string methodName, string fullMethodName, object[]? values)
    {
        this.targetObject = targetObject;
        this.methodName = methodName;
        if (values is { Length: > 0 }) CreateFromValues(values);
    }

    /// <param name="fullMethodName">A form of the method for display; not kept.</param>
    public FrameworkEventListener(Object? targetObject, string methodName, string fullMethodName, Type[]? types)
    {
        this.targetObject = targetObject;
        this.methodName = methodName;
        if (types is { Length: > 0 }) CreateFromTypes(types);
    }

    public delegate Type[] DynamicTypesDelegate();

    private DynamicEventParameter? Supplier => useDynamicParameter ? targetObject as DynamicEventParameter : null;

    /// <summary>The method of the game or the engine that takes these types, or none; a miss is remembered too.</summary>
    public static MethodInfo? GetCachedMember(Type targetType, string methodName, Type?[] types)
    {
        if (!cachedMembers.TryGetValue(targetType, out List<CacheEntry>? entries)) cachedMembers[targetType] = entries = [];
        foreach (CacheEntry entry in entries)
        {
            if (entry.methodName == methodName && entry.CompareParams(types)) return entry.methodInfo;
        }
        entries.Add(new CacheEntry(methodName, [.. types], Registry.FindMethod(targetType, methodName, types)));
        return entries[^1].methodInfo;
    }

    /// <summary>Calls the method and returns its result; none if there is nothing to call. Exceptions pass through.</summary>
    public object? Invoke(params ReadOnlySpan<object?> arguments)
    {
        if (string.IsNullOrEmpty(methodName)) return null;
        if (targetObject == null) return Complain("its target is gone");

        using var nested = new Nesting(this);
        if (GetMethod() is not { } method) return Complain($"{GetTargetObjectType()?.Name} has no such method");
        object?[] values = GetInvokeValues(arguments);
        object? callee = Supplier is { } supplier ? supplier.GetObject() : targetObject;
        if (!Registry.Accepts(callee) || !Array.TrueForAll(values, Registry.Accepts)) return Complain("that is closed to data");
        object? result = Object.IsAlive(callee) ? Registry.Call(method, callee, values) : null;
        Array.Clear(values); // or it would keep the event's subject from the collector
        return result;
    }

    /// <summary>The type on which the method is looked up.</summary>
    public Type? GetTargetObjectType() =>
        targetObject == null ? null : Supplier is { } supplier ? supplier.GetObjectType() : targetObject.GetType();

    /// <summary>The method that a call would reach now, or none.</summary>
    public MethodInfo? GetMethod()
    {
        using var nested = new Nesting(this);
        return !string.IsNullOrEmpty(methodName) && GetTargetObjectType() is { } type
            ? GetCachedMember(type, methodName, GetInvokeTypes())
            : null;
    }

    public Type? GetReturnType() => GetMethod()?.ReturnType;

    private object? Complain(string why)
    {
        if (!_hasComplained) Log.Warning($"The wired call of '{methodName}' is skipped: {why}.", targetObject);
        _hasComplained = true;
        return null;
    }

    [WhenGameEnds]
    private static void ForgetMethods() => cachedMembers.Clear();

    private sealed record CacheEntry(string methodName, Type?[] paramTypes, MethodInfo? methodInfo)
    {
        public bool CompareParams(Type?[] types) => paramTypes.AsSpan().SequenceEqual(types);
    }

    private readonly ref struct Nesting
    {
        public Nesting(FrameworkEventListener listener)
        {
            if (_nesting == DEEPEST_NESTING)
                throw new InvalidOperationException($"{listener.targetObject}: '{listener.methodName}' is wired in a circle.");
            _nesting++;
        }

        public void Dispose() => _nesting--;
    }
}
