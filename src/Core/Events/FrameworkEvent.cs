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

/// <summary>A wired event that passes one value on to its listeners.</summary>
public class FrameworkEvent<T> : TypedFrameworkEvent
{
    /// <inheritdoc cref="FrameworkEventBase.Raise"/>
    public object?[] Invoke(T? param1)
    {
        if (listeners is not { Length: > 0 }) return []; // saves putting the value into an object
        return Raise([param1]);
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
    /// <param name="caller">Is not passed on.</param>
    public object?[] Invoke(T? param1, T1? param2, T2? param3, string caller = "") => Raise(param1, param2, param3);

    public override Type[] TypeProvider() => [typeof(T), typeof(T1), typeof(T2)];
}

/// <summary>A wired event that passes on the object to which something happens.</summary>
[Saved]
public class FrameworkEventTransform : FrameworkEvent<Transform>;

/// <summary>A wired event that passes on the position at which something happens.</summary>
[Saved]
public class FrameworkEventVector2 : FrameworkEvent<Vector2>;
