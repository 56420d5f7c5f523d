namespace Engine;

/// <summary>The keys of one property of one object below an animator.</summary>
internal abstract class Track(string path)
{
    /// <summary>Child names from the animator's object down, with "/" between; empty for that object itself.</summary>
    public string Path => path;

    /// <summary>Tracks of different clips drive the same thing when this and the path agree.</summary>
    public abstract object Property { get; }

    public abstract float Length { get; }

    public abstract IEnumerable<Sprite> Sprites { get; }

    /// <summary>Finds what it drives and notes how that rests; none if it is not there.</summary>
    public abstract Channel? Bind(Transform root);

    /// <summary>Writes the value for a time; below a weight of 1, mixed with what the channel held at the last change.</summary>
    public abstract void Write(Channel channel, float time, float weight);
}

/// <param name="betweenKeys">None for values that jump from key to key.</param>
/// <param name="betweenStates">None for values that jump when the state changes.</param>
internal sealed class Track<TTarget, TValue>(
    string path, AnimatedProperty<TTarget, TValue> property, IEnumerable<Key<TValue>> keys,
    Blend<TValue>? betweenKeys = null, Blend<TValue>? betweenStates = null)
    : Track(path) where TTarget : class
{
    private readonly Key<TValue>[] _keys = [.. keys.OrderBy(key => key.Time)];

    public override object Property => property;

    public override float Length => _keys[^1].Time;

    public override IEnumerable<Sprite> Sprites => _keys.Select(key => key.Value).OfType<Sprite>();

    public override Channel? Bind(Transform root)
    {
        Transform? owner = Path.Length == 0 ? root : root.FindChild(Path);
        TTarget? target = owner?.GetComponent<TTarget>();
        return target is null ? null : new Channel<TTarget, TValue>(target, property, betweenStates);
    }

    public override void Write(Channel channel, float time, float weight) =>
        ((Channel<TTarget, TValue>)channel).Write(ValueAt(time), weight);

    private TValue ValueAt(float time)
    {
        int next = 0;
        while (next < _keys.Length && _keys[next].Time <= time) next++;
        if (next == 0) return _keys[0].Value;

        Key<TValue> from = _keys[next - 1];
        if (next == _keys.Length || betweenKeys is null) return from.Value;
        Key<TValue> to = _keys[next];
        return betweenKeys(from.Value, to.Value, to.Ease.Evaluate(Maths.InverseLerp(from.Time, to.Time, time)));
    }
}
