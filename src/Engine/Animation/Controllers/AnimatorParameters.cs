namespace Engine;

/// <summary>What a parameter is. A trigger is a bool that is reset as soon as it has led to another state.</summary>
internal enum AnimatorParameterKind { Trigger, Bool, Float }

/// <summary>
/// The values that code has set on one animator, such as whether a dog is walking. Transitions depend on them. All are kept as numbers: a
/// trigger or a bool is true if its number is not 0.
/// </summary>
internal sealed class AnimatorParameters
{
    private readonly Dictionary<int, float> _values = [];

    /// <param name="hash">The result of <see cref="Animator.HashOf"/> for the parameter's name.</param>
    public float this[int hash]
    {
        get => _values.GetValueOrDefault(hash);
        set => _values[hash] = value;
    }

    /// <summary>Resets all parameters to 0.</summary>
    /// <param name="capacity">How many will be set later. Room is made for them now, so that setting them allocates no memory.</param>
    public void Clear(int capacity)
    {
        _values.Clear();
        _values.EnsureCapacity(capacity);
    }
}
