namespace Engine;

internal enum AnimatorParameterKind { Trigger, Bool, Float }

/// <summary>One animator's parameters by hash. All are numbers; a flag or trigger is set when it is not 0.</summary>
internal sealed class AnimatorParameters
{
    private readonly Dictionary<int, float> _values = [];

    public float this[int hash]
    {
        get => _values.GetValueOrDefault(hash);
        set => _values[hash] = value;
    }

    /// <summary>Forgets them all, and makes room for so many, so that none that is set later leaves garbage.</summary>
    public void Clear(int count)
    {
        _values.Clear();
        _values.EnsureCapacity(count);
    }
}
