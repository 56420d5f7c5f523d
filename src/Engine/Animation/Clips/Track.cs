namespace Engine;

/// <summary>
/// The part of an animation clip that changes one property of one object, such as the angle of a dog's leg. It consists of keys, and knows
/// the object only by its path. A <see cref="Channel"/> connects it with the real object.
/// </summary>
internal abstract class Track(string path)
{
    /// <summary>
    /// The names of the children that lead from the animator's object to the changed one, such as "Body/Tail". Empty if the animator's own
    /// object is changed.
    /// </summary>
    public string Path => path;

    /// <summary>
    /// The <see cref="AnimatedProperty{TTarget,TValue}"/> that is changed. Different clips often have tracks with the same path and
    /// property. These share a channel.
    /// </summary>
    public abstract object Property { get; }

    /// <summary>The time of the last key, in seconds.</summary>
    public abstract float Length { get; }

    /// <summary>The pictures that this track shows. They are loaded together with the room.</summary>
    public abstract IEnumerable<Sprite> Sprites { get; }

    /// <summary>Finds the object below the animator's. Returns null if it, or the component that has the property, doesn't exist.</summary>
    public abstract Channel? CreateChannel(Transform root);

    /// <summary>Writes the value of a time to a channel that this track or one like it has created.</summary>
    /// <param name="weight">How far the blend from the last clip's pose has come: 1 writes exactly this track's value.</param>
    public abstract void Write(Channel channel, float seconds, float weight);
}

/// <param name="keys">At least one, in any order.</param>
/// <param name="betweenKeys">Mixes the values of two keys. If null, the value jumps from key to key.</param>
/// <param name="betweenClips">Mixes the values of two clips while one is blended into the other. If null, the value jumps.</param>
internal sealed class Track<TTarget, TValue>(
    string path, AnimatedProperty<TTarget, TValue> property, IEnumerable<Key<TValue>> keys,
    Blend<TValue>? betweenKeys = null, Blend<TValue>? betweenClips = null)
    : Track(path) where TTarget : class
{
    private readonly Key<TValue>[] _keys = [.. keys.OrderBy(key => key.Time)];

    public override object Property => property;

    public override float Length => _keys[^1].Time;

    public override IEnumerable<Sprite> Sprites => _keys.Select(key => key.Value).OfType<Sprite>();

    public override Channel? CreateChannel(Transform root)
    {
        Transform? owner = Path.Length == 0 ? root : root.FindChild(Path);
        TTarget? target = owner?.GetComponent<TTarget>();
        return target is null ? null : new Channel<TTarget, TValue>(target, property, betweenClips);
    }

    public override void Write(Channel channel, float seconds, float weight) =>
        ((Channel<TTarget, TValue>)channel).Write(ValueAt(seconds), weight);

    private TValue ValueAt(float seconds)
    {
        int next = 0; // the first key after that time
        while (next < _keys.Length && _keys[next].Time <= seconds) next++;
        if (next == 0) return _keys[0].Value;

        Key<TValue> from = _keys[next - 1];
        bool isAfterLastKey = next == _keys.Length;
        if (isAfterLastKey || betweenKeys is null) return from.Value;

        Key<TValue> to = _keys[next];
        float progress = to.Ease.Evaluate(Maths.InverseLerp(from.Time, to.Time, seconds));
        return betweenKeys(from.Value, to.Value, progress);
    }
}
