namespace Engine;

/// <summary>
/// All properties that tweens and animation clips can change. A value that can be blended, such as a number, a position or a colour, is
/// always passed as a <see cref="Vector4"/>. So one kind of tween and one kind of track are enough for all of them.
/// </summary>
internal static class AnimatedProperties
{
    // A property that is an element of another, such as X of Position, must stand below it: fields are initialised in this order.

    public static readonly AnimatedProperty<Transform, Vector4> Position =
        OfVector3<Transform>(t => t.Position, (t, value) => t.Position = value);
    public static readonly AnimatedProperty<Transform, Vector4> LocalPosition =
        OfVector3<Transform>(t => t.LocalPosition, (t, value) => t.LocalPosition = value);
    public static readonly AnimatedProperty<Transform, Vector4> Scale =
        OfVector3<Transform>(t => t.LocalScale, (t, value) => t.LocalScale = value);
    public static readonly AnimatedProperty<Transform, Vector4> X = Position.Element(index: 0);
    public static readonly AnimatedProperty<Transform, Vector4> Y = Position.Element(index: 1);
    public static readonly AnimatedProperty<Transform, Vector4> LocalX = LocalPosition.Element(index: 0);
    public static readonly AnimatedProperty<Transform, Vector4> LocalY = LocalPosition.Element(index: 1);
    public static readonly AnimatedProperty<Transform, Vector4> ScaleX = Scale.Element(index: 0);
    public static readonly AnimatedProperty<Transform, Vector4> ScaleY = Scale.Element(index: 1);
    public static readonly AnimatedProperty<Transform, Vector4> LocalPositionXY =
        OfVector2<Transform>(t => t.LocalXY, (t, value) => t.LocalXY = value);
    public static readonly AnimatedProperty<Transform, Vector4> ScaleXY =
        OfVector2<Transform>(t => t.LocalScale.XY(), (t, value) => t.LocalScale = value.WithZ(t.LocalScale.Z));

    public static readonly AnimatedProperty<Transform, float> LocalAngle = // degrees about z
        new(t => t.LocalAngle, (t, value) => t.LocalAngle = value);

    public static readonly AnimatedProperty<Transform, bool> IsActive =
        new(t => t.GameObject.IsActiveSelf, (t, value) => t.GameObject.IsActiveSelf = value);

    public static readonly AnimatedProperty<ITinted, Vector4> Tint =
        new(tinted => ToVector4(tinted.Color), (tinted, value) => tinted.Color = Color.FromVector(value));
    public static readonly AnimatedProperty<ITinted, Vector4> TintAlpha = Tint.Element(index: 3); // of red, green, blue, alpha

    public static readonly AnimatedProperty<SpriteRenderer, Sprite?> ShownSprite =
        new(r => r.Sprite, (r, value) => r.Sprite = value);

    public static readonly AnimatedProperty<SpriteRenderer, Vector4> DrawnSize =
        OfVector2<SpriteRenderer>(r => r.Size, (r, value) => r.Size = value);

    // The sorting order of the object's group or, if it has none, of its renderer.
    public static readonly AnimatedProperty<Transform, int> Order = new(
        t => t.GetComponent<SortingGroup>()?.SortingOrder ?? t.GetComponent<Renderer>()?.SortingOrder ?? 0,
        (t, value) =>
        {
            if (t.GetComponent<SortingGroup>() is { } group) group.SortingOrder = value;
            else t.GetComponent<Renderer>()?.SortingOrder = value;
        });

    public static readonly AnimatedProperty<RectTransform, Vector4> AnchoredPosition =
        OfVector2<RectTransform>(t => t.AnchoredPosition, (t, value) => t.AnchoredPosition = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> AnchorMin =
        OfVector2<RectTransform>(t => t.AnchorMin, (t, value) => t.AnchorMin = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> AnchorMax =
        OfVector2<RectTransform>(t => t.AnchorMax, (t, value) => t.AnchorMax = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> Pivot =
        OfVector2<RectTransform>(t => t.Pivot, (t, value) => t.Pivot = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> SizeDelta =
        OfVector2<RectTransform>(t => t.SizeDelta, (t, value) => t.SizeDelta = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> AnchoredY = AnchoredPosition.Element(index: 1);

    public static readonly AnimatedProperty<AudioSource, Vector4> Volume =
        OfNumber<AudioSource>(source => source.Volume, (source, value) => source.Volume = value);

    public static readonly AnimatedProperty<Camera, Vector4> Viewport = new(
        camera => ToVector4(camera.Viewport),
        (camera, value) => camera.Viewport = new Rect(value.X, value.Y, value.Z, value.W));

    /// <summary>Makes a property from a number, which becomes the X of the vector.</summary>
    public static AnimatedProperty<T, Vector4> OfNumber<T>(Func<T, float> read, Action<T, float> write) =>
        new(target => ToVector4(read(target)), (target, value) => write(target, value.X));

    public static Vector4 ToVector4(float value) => new(value, 0f, 0f, 0f);

    public static Vector4 ToVector4(Vector2 value) => new(value, 0f, 0f);

    public static Vector4 ToVector4(Vector3 value) => new(value, 0f);

    public static Vector4 ToVector4(Color value) => value.ToVector();

    public static Vector4 ToVector4(Rect value) => new(value.X, value.Y, value.Width, value.Height);

    /// <summary>Returns the value between two others.</summary>
    /// <param name="progress">
    /// 0 gives <paramref name="from"/>, and 1 exactly <paramref name="to"/>. Other numbers may overshoot both.
    /// </param>
    public static Vector4 Blend(Vector4 from, Vector4 to, float progress) => progress == 1f ? to : from + (to - from) * progress;

    /// <summary>Starts a tween that takes this property of an object from its present value to another.</summary>
    /// <param name="reuse">An earlier tween to use again if possible: see <see cref="Tween"/>.</param>
    public static Tween StartTween<T>(
        this AnimatedProperty<T, Vector4> property, T target, Vector4 to, float seconds, float delay, Tween? reuse = null) =>
        ValueTween<T>.Start(target, property, to, seconds, delay, reuse);

    private static AnimatedProperty<T, Vector4> OfVector2<T>(Func<T, Vector2> read, Action<T, Vector2> write) =>
        new(target => ToVector4(read(target)), (target, value) => write(target, value.AsVector2()));

    private static AnimatedProperty<T, Vector4> OfVector3<T>(Func<T, Vector3> read, Action<T, Vector3> write) =>
        new(target => ToVector4(read(target)), (target, value) => write(target, value.AsVector3()));

    /// <summary>Makes a property from one number of a vector. Writing it leaves the vector's other numbers as they are.</summary>
    private static AnimatedProperty<T, Vector4> Element<T>(this AnimatedProperty<T, Vector4> vector, int index) => OfNumber<T>(
        target => vector.Read(target)[index],
        (target, value) => vector.Write(target, vector.Read(target).WithElement(index, value)));
}
