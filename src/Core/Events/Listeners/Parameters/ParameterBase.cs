namespace Framework.Utility;

/// <summary>
/// Holds a constant argument with which a wired event calls a method. The arguments are saved with the event: see
/// <see cref="FrameworkEventListener"/>.
/// </summary>
public abstract class ParameterBase
{
    /// <summary>The place of the argument among the method's parameters, from 0.</summary>
    public abstract byte Index { get; set; }

    /// <summary>What supplies another value at the moment of the call, or null if the constant is always used.</summary>
    public abstract DynamicEventParameter? Provider { get; set; }

    /// <summary>Returns the type of the argument, by which the method is found. Null if a provider doesn't know its type.</summary>
    public abstract Type? GetSerializedType();

    /// <summary>Returns the argument for a call that is made now.</summary>
    public abstract object? GetValue();

    /// <summary>Sets the constant.</summary>
    public abstract void SetValue(object? value);

    /// <summary>Sets the exact type of the argument. Does nothing for holders that can hold only one type.</summary>
    public virtual void SetSerializedType(Type type) { }
}

/// <summary>Holds a constant argument of the type <typeparamref name="T"/>.</summary>
public abstract class ParameterGenericBase<T> : ParameterBase
{
    public T? value;
    public DynamicEventParameter? valueProvider; // see Provider
    public byte index; // see Index

    private object? _boxed; // a number or the like as an object, which is kept so that calls leave no garbage

    public override byte Index { get => index; set => index = value; }

    public override DynamicEventParameter? Provider { get => valueProvider; set => valueProvider = value; }

    public override Type? GetSerializedType() => typeof(T);

    public override object? GetValue()
    {
        if (valueProvider == null) return GetConstant();
        bool doesProviderFit = GetSerializedType()?.IsAssignableFrom(valueProvider.GetObjectType()) == true;
        return doesProviderFit ? valueProvider.GetObject() : GetConstant();
    }

    public override void SetValue(object? value) => this.value = (T?)value;

    /// <summary>Returns the constant as an object. A new object is made only if the constant has changed.</summary>
    private object? GetConstant()
    {
        if (!typeof(T).IsValueType) return value;

        bool isCurrent = _boxed is T boxed && EqualityComparer<T>.Default.Equals(boxed, value);
        if (!isCurrent) _boxed = value;
        return _boxed;
    }
}
