using static Engine.AnimatedProperties;

namespace Engine;

/// <summary>
/// A piece of animation for an object and those below it, which it names by path ("Body/Tail"; "" is the object itself).
/// Positions, angles and scales are local. It is as long as its last key or call.
/// </summary>
/// <example><code>
/// new AnimationClip("Walk") { Loops = true }
///     .Angle("Leg", (0f, -20f), (0.25f, 20f), (0.5f, -20f))
///     .Call(0.25f, nameof(Pet.PlayStep));
/// </code></example>
public sealed class AnimationClip(string name)
{
    private readonly List<Track> _tracks = [];
    private float _length;

    public string Name => name;

    public bool Loops { get; init; }

    /// <summary>Seconds. Set it to hold the last pose for a while.</summary>
    public float Length { get => _length; init => _length = value; }

    /// <summary>The calls in order of time. New ones count from the clip's next play.</summary>
    public IReadOnlyList<ClipCall> Calls
    {
        get;
        set
        {
            field = [.. value.OrderBy(call => call.Time)];
            if (field.Count > 0) _length = MathF.Max(_length, field[^1].Time);
        }
    } = [];

    internal IReadOnlyList<Track> Tracks => _tracks;

    /// <summary>Moves in x and y; z stays.</summary>
    public AnimationClip Position(string path, params Key<Vector2>[] keys) => Blended(path, LocalPositionXY, keys, ToVector4);

    public AnimationClip X(string path, params Key<float>[] keys) => Blended(path, LocalX, keys, ToVector4);

    public AnimationClip Y(string path, params Key<float>[] keys) => Blended(path, LocalY, keys, ToVector4);

    /// <summary>Degrees about z, counter-clockwise, as written: from 0 to 720 is two turns.</summary>
    public AnimationClip Angle(string path, params Key<float>[] keys) =>
        Add(new Track<Transform, float>(path, LocalAngle, keys, float.Lerp, Maths.LerpAngle), keys.Length);

    /// <summary>Scales x and y, of things and of the interface alike; z stays.</summary>
    public AnimationClip Scale(string path, params Key<Vector2>[] keys) => Blended(path, ScaleXY, keys, ToVector4);

    /// <inheritdoc cref="Scale(string, Key{Vector2}[])"/>
    public AnimationClip Scale(string path, params Key<float>[] keys) =>
        Blended(path, ScaleXY, keys, scale => ToVector4(new Vector2(scale)));

    /// <summary>Switches an object's own active flag.</summary>
    public AnimationClip Active(string path, params Key<bool>[] keys) => Stepped(path, IsActive, keys);

    public AnimationClip Sprite(string path, params Key<Sprite?>[] keys) => Stepped(path, ShownSprite, keys);

    /// <summary>A flip book: shows each sprite for the same time.</summary>
    public AnimationClip Frames(string path, float secondsEach, params Sprite[] sprites)
    {
        _length = MathF.Max(_length, secondsEach * sprites.Length);
        return Sprite(path, [.. sprites.Select((sprite, i) => new Key<Sprite?>(i * secondsEach, sprite))]);
    }

    /// <summary>The colour of a sprite renderer or an interface graphic.</summary>
    public AnimationClip Color(string path, params Key<Color>[] keys) => Blended(path, Tint, keys, ToVector4);

    /// <summary>The alpha alone of a sprite renderer or an interface graphic.</summary>
    public AnimationClip Alpha(string path, params Key<float>[] keys) => Blended(path, TintAlpha, keys, ToVector4);

    /// <summary>The order of the object's sorting group, or else of its renderer.</summary>
    public AnimationClip SortingOrder(string path, params Key<int>[] keys) => Stepped(path, Order, keys);

    /// <inheritdoc cref="ClipCall"/>
    public AnimationClip Call(float time, string method, object? argument = null)
    {
        Calls = [.. Calls, new ClipCall(time, method, argument)];
        return this;
    }

    private AnimationClip Blended<TTarget, TValue>(
        string path, AnimatedProperty<TTarget, Vector4> property, Key<TValue>[] keys, Func<TValue, Vector4> pack)
        where TTarget : class
    {
        var packed = keys.Select(key => new Key<Vector4>(key.Time, pack(key.Value), key.Ease));
        return Add(new Track<TTarget, Vector4>(path, property, packed, Blend, Blend), keys.Length);
    }

    private AnimationClip Stepped<TTarget, TValue>(string path, AnimatedProperty<TTarget, TValue> property, Key<TValue>[] keys)
        where TTarget : class => Add(new Track<TTarget, TValue>(path, property, keys), keys.Length);

    private AnimationClip Add(Track track, int keys)
    {
        if (keys == 0) throw new ArgumentException($"Clip '{name}': the track for '{track.Path}' has no keys.");
        _tracks.Add(track);
        _length = MathF.Max(_length, track.Length);
        return this;
    }
}
