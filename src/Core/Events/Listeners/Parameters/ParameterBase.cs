namespace Framework.Utility;

/// <summary>One constant parameter of a wired call, and its slot in the method's list.</summary>
public abstract class ParameterBase
{
    public abstract byte Index { get; set; }

    /// <summary>What may replace the constant at the moment of the call.</summary>
    public abstract DynamicEventParameter? Provider { get; set; }

    public abstract Type? GetSerializedType();

    public abstract object? GetValue();

    public abstract void SetValue(object? value);

    /// <summary>Tells it the exact type that it is made for.</summary>
    public virtual void SetSerializedType(Type type) { }
}

/// <summary>Holds a constant of one type.</summary>
public abstract class ParameterGenericBase<T> : ParameterBase
{
    public T? value;
    public DynamicEventParameter? valueProvider;
    public byte index;

    private object? _boxed; // kept, so that a call leaves no garbage

    public override byte Index { get => index; set => index = value; }

    public override DynamicEventParameter? Provider { get => valueProvider; set => valueProvider = value; }

    public override Type? GetSerializedType() => typeof(T);

    /// <summary>What the provider supplies, if there is one and its type fits; else the constant.</summary>
    public override object? GetValue() =>
        valueProvider != null && GetSerializedType()?.IsAssignableFrom(valueProvider.GetObjectType()) == true
            ? valueProvider.GetObject()
            : BoxedValue();

    public override void SetValue(object? value) => this.value = (T?)value;

    private object? BoxedValue()
    {
        if (!typeof(T).IsValueType) return value;

        bool isCurrent = _boxed is T boxed && EqualityComparer<T>.Default.Equals(boxed, value);
        if (!isCurrent) _boxed = value;
        return _boxed;
    }
}
