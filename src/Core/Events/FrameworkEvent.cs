namespace Framework.Utility;

/// <summary>A moment of a component that content can wire to methods of other objects; see <see cref="Wiring"/>.</summary>
[Saved]
public class FrameworkEvent : FrameworkEventBase
{
    public object?[] Invoke() => Raise();
}

/// <summary>A wired event that passes on the subject of the moment.</summary>
public class FrameworkEvent<T> : TypedFrameworkEvent
{
    public object?[] Invoke(T? param1) => listeners is { Length: > 0 } ? Raise([param1]) : [];

    public override Type[] TypeProvider() => [typeof(T)];
}

/// <summary>A wired event that passes on two values.</summary>
public class FrameworkEvent<T, T1> : TypedFrameworkEvent
{
    public object?[] Invoke(T? param1, T1? param2) => Raise(param1, param2);

    public override Type[] TypeProvider() => [typeof(T), typeof(T1)];
}

/// <summary>A wired event that passes on three values.</summary>
public class FrameworkEvent<T, T1, T2> : TypedFrameworkEvent
{
    /// <param name="caller">Not passed on.</param>
    public object?[] Invoke(T? param1, T1? param2, T2? param3, string caller = "") => Raise(param1, param2, param3);

    public override Type[] TypeProvider() => [typeof(T), typeof(T1), typeof(T2)];
}

/// <summary>Passes on the thing that the moment is about.</summary>
[Saved]
public class FrameworkEventTransform : FrameworkEvent<Transform>;

/// <summary>Passes on the place where it happened.</summary>
[Saved]
public class FrameworkEventVector2 : FrameworkEvent<Vector2>;
