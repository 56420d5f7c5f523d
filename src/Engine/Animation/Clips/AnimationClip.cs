using static Engine.AnimatedProperties;

namespace Engine;

/// <summary>
/// A piece of animation, such as one step of a walk, which an <see cref="Animator"/> can play on its object. It consists of tracks: each
/// changes one property of that object or of one below it. Positions, angles and scales are relative to the parent.
/// </summary>
/// <remarks>
/// Each method adds a track or a call, and returns the clip. <c>path</c> names the changed object, such as "Body/Tail", or is
/// <see cref="ITSELF"/>. <c>keys</c> are pairs of a time in seconds and a value. The clip is as long as its last key or call.
/// </remarks>
/// <example><code>
/// new AnimationClip("Walk") { Loops = true }
///     .Angle("Leg", (0f, -20f), (0.25f, 20f), (0.5f, -20f))
///     .Call(0.25f, nameof(Pet.PlayStep));
/// </code></example>
public sealed class AnimationClip(string name)
{
    /// <summary>The path of the object that plays the clip, in place of one of its parts.</summary>
    public const string ITSELF = "";

    private readonly List<Track> _tracks = [];
    private float _length; // seconds

    public string Name => name;

    public bool Loops { get; init; }

    /// <summary>The length in seconds. Set it to hold the last pose for a while after the last key.</summary>
    public float Length { get => _length; init => _length = value; }

    /// <summary>
    /// The calls in order of time. If they are changed while the clip plays, the old ones count until it is played again.
    /// </summary>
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

    /// <summary>Moves an object in x and y. Its z stays as it is.</summary>
    public AnimationClip Position(string path, params Key<Vector2>[] keys) => AddBlendedTrack(path, LocalPositionXY, keys, ToVector4);

    public AnimationClip X(string path, params Key<float>[] keys) => AddBlendedTrack(path, LocalX, keys, ToVector4);

    public AnimationClip Y(string path, params Key<float>[] keys) => AddBlendedTrack(path, LocalY, keys, ToVector4);

    /// <summary>Turns an object counter-clockwise, in degrees. From 0 to 720 is two turns.</summary>
    public AnimationClip Angle(string path, params Key<float>[] keys)
    {
        // From one clip to the next, the object takes the shortest way. Between keys, it turns as far as they say.
        var track = new Track<Transform, float>(path, LocalAngle, keys, betweenKeys: float.Lerp, betweenClips: Maths.LerpAngle);
        return AddTrack(track, keys.Length);
    }

    /// <summary>Scales an object in x and y. Its z stays as it is.</summary>
    public AnimationClip Scale(string path, params Key<Vector2>[] keys) => AddBlendedTrack(path, ScaleXY, keys, ToVector4);

    /// <summary>Scales an object in x and y by the same factor. Its z stays as it is.</summary>
    public AnimationClip Scale(string path, params Key<float>[] keys) =>
        AddBlendedTrack(path, ScaleXY, keys, scale => ToVector4(new Vector2(scale)));

    /// <summary>Switches an object on and off.</summary>
    public AnimationClip Active(string path, params Key<bool>[] keys) => AddSteppedTrack(path, IsActive, keys);

    /// <summary>Changes the picture of a sprite renderer.</summary>
    public AnimationClip Sprite(string path, params Key<Sprite?>[] keys) => AddSteppedTrack(path, ShownSprite, keys);

    /// <summary>Shows several pictures one after another, each for the same time.</summary>
    public AnimationClip Frames(string path, float secondsEach, params Sprite[] sprites)
    {
        _length = MathF.Max(_length, secondsEach * sprites.Length);
        return Sprite(path, [.. sprites.Select((sprite, i) => new Key<Sprite?>(i * secondsEach, sprite))]);
    }

    /// <summary>Changes the colour of a sprite renderer or an interface graphic.</summary>
    public AnimationClip Color(string path, params Key<Color>[] keys) => AddBlendedTrack(path, Tint, keys, ToVector4);

    /// <summary>Changes only the alpha of a sprite renderer or an interface graphic.</summary>
    public AnimationClip Alpha(string path, params Key<float>[] keys) => AddBlendedTrack(path, TintAlpha, keys, ToVector4);

    /// <summary>Changes the sorting order of an object's group or, if it has none, of its renderer.</summary>
    public AnimationClip SortingOrder(string path, params Key<int>[] keys) => AddSteppedTrack(path, Order, keys);

    /// <summary>Calls a public method of the components on the animator's object, each time the clip reaches a certain time.</summary>
    /// <param name="time">Seconds since the clip or its loop began.</param>
    /// <param name="argument">An int, a string or an object. Null for a method without a parameter.</param>
    public AnimationClip Call(float time, string method, object? argument = null)
    {
        Calls = [.. Calls, new ClipCall(time, method, argument)];
        return this;
    }

    /// <summary>Adds a track whose value changes gradually from key to key.</summary>
    /// <param name="toVector">Converts a value into the vector that the property takes.</param>
    private AnimationClip AddBlendedTrack<TTarget, TValue>(
        string path, AnimatedProperty<TTarget, Vector4> property, Key<TValue>[] keys, Func<TValue, Vector4> toVector)
        where TTarget : class
    {
        var packed = keys.Select(key => new Key<Vector4>(key.Time, toVector(key.Value), key.Ease));
        var track = new Track<TTarget, Vector4>(path, property, packed, betweenKeys: Blend, betweenClips: Blend);
        return AddTrack(track, keys.Length);
    }

    /// <summary>Adds a track whose value jumps at each key.</summary>
    private AnimationClip AddSteppedTrack<TTarget, TValue>(string path, AnimatedProperty<TTarget, TValue> property, Key<TValue>[] keys)
        where TTarget : class => AddTrack(new Track<TTarget, TValue>(path, property, keys), keys.Length);

    private AnimationClip AddTrack(Track track, int keyCount)
    {
        if (keyCount == 0) throw new ArgumentException($"Clip '{name}': the track for '{track.Path}' has no keys.");
        _tracks.Add(track);
        _length = MathF.Max(_length, track.Length);
        return this;
    }
}
