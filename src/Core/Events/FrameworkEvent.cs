namespace Framework.Utility;

/// <summary>
/// An event that content connects to methods of other objects, see <see cref="Wiring"/>. Unlike a C# event, it is saved with its component.
/// </summary>
[Saved]
public class FrameworkEvent : FrameworkEventBase
{
    /// <inheritdoc cref="FrameworkEventBase.Raise"/>
    public object?[] Invoke() => Raise();
}

/// <summary>
/// A wired event that passes one value on to its listeners. A field of a saved component can't have this type, but only that of a subclass
/// which is marked as saved.
/// </summary>
public class FrameworkEvent<T> : TypedFrameworkEvent
{
    /// <inheritdoc cref="FrameworkEventBase.Raise"/>
    public object?[] Invoke(T? param1)
    {
        bool isHeard = listeners is { Length: > 0 };
        if (!isHeard) return []; // a number would be turned into an object for nothing, which leaves garbage
        return Raise([param1]); // in brackets, because a null or an array would be taken for the whole list of values
    }

    public override Type[] TypeProvider() => [typeof(T)];
}

/// <summary>A wired event that passes two values on to its listeners.</summary>
public class FrameworkEvent<T, T1> : TypedFrameworkEvent
{
    /// <inheritdoc cref="FrameworkEventBase.Raise"/>
    public object?[] Invoke(T? param1, T1? param2) => Raise(param1, param2);

    public override Type[] TypeProvider() => [typeof(T), typeof(T1)];
}

/// <summary>A wired event that passes three values on to its listeners.</summary>
public class FrameworkEvent<T, T1, T2> : TypedFrameworkEvent
{
    /// <inheritdoc cref="FrameworkEventBase.Raise"/>
    /// <param name="caller">Not used.</param>
    public object?[] Invoke(T? param1, T1? param2, T2? param3, string caller = "") => Raise(param1, param2, param3);

    public override Type[] TypeProvider() => [typeof(T), typeof(T1), typeof(T2)];
}

/// <summary>A wired event that passes on the object to which something happens.</summary>
[Saved]
public class FrameworkEventTransform : FrameworkEvent<Transform>;

/// <summary>A wired event that passes on the position at which something happens.</summary>
[Saved]
public class FrameworkEventVector2 : FrameworkEvent<Vector2>;
