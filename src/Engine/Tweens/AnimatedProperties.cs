namespace Engine;

/// <summary>
/// Everything that tweens and clips change. Whatever blends, be it one number or a colour, is carried in four numbers, so
/// that one kind of tween and one kind of track serve them all.
/// </summary>
internal static class AnimatedProperties
{
    public static readonly AnimatedProperty<Transform, Vector4> Position =
        Triple<Transform>(t => t.Position, (t, value) => t.Position = value);
    public static readonly AnimatedProperty<Transform, Vector4> LocalPosition =
        Triple<Transform>(t => t.LocalPosition, (t, value) => t.LocalPosition = value);
    public static readonly AnimatedProperty<Transform, Vector4> Scale =
        Triple<Transform>(t => t.LocalScale, (t, value) => t.LocalScale = value);
    public static readonly AnimatedProperty<Transform, Vector4> X = Position.Only(0);
    public static readonly AnimatedProperty<Transform, Vector4> Y = Position.Only(1);
    public static readonly AnimatedProperty<Transform, Vector4> LocalX = LocalPosition.Only(0);
    public static readonly AnimatedProperty<Transform, Vector4> LocalY = LocalPosition.Only(1);
    public static readonly AnimatedProperty<Transform, Vector4> ScaleX = Scale.Only(0);
    public static readonly AnimatedProperty<Transform, Vector4> ScaleY = Scale.Only(1);
    public static readonly AnimatedProperty<Transform, Vector4> FlatLocalPosition =
        Pair<Transform>(t => t.LocalXY, (t, value) => t.LocalXY = value);
    public static readonly AnimatedProperty<Transform, Vector4> FlatScale =
        Pair<Transform>(t => t.LocalScale.XY(), (t, value) => t.LocalScale = value.WithZ(t.LocalScale.Z));

    public static readonly AnimatedProperty<Transform, float> LocalAngle =
        new(t => t.LocalAngle, (t, value) => t.LocalAngle = value);

    public static readonly AnimatedProperty<Transform, bool> IsActive =
        new(t => t.GameObject.IsActiveSelf, (t, value) => t.GameObject.IsActiveSelf = value);

    public static readonly AnimatedProperty<ITinted, Vector4> Tint =
        new(tinted => Pack(tinted.Color), (tinted, value) => tinted.Color = Color.FromVector(value));
    public static readonly AnimatedProperty<ITinted, Vector4> TintAlpha = Tint.Only(3);

    public static readonly AnimatedProperty<SpriteRenderer, Sprite?> ShownSprite =
        new(r => r.Sprite, (r, value) => r.Sprite = value);

    public static readonly AnimatedProperty<SpriteRenderer, Vector4> DrawnSize =
        Pair<SpriteRenderer>(r => r.Size, (r, value) => r.Size = value);

    public static readonly AnimatedProperty<Transform, int> Order = new(
        t => t.GetComponent<SortingGroup>()?.SortingOrder ?? t.GetComponent<Renderer>()?.SortingOrder ?? 0,
        (t, value) =>
        {
            if (t.GetComponent<SortingGroup>() is { } group) group.SortingOrder = value;
            else t.GetComponent<Renderer>()?.SortingOrder = value;
        });

    public static readonly AnimatedProperty<RectTransform, Vector4> AnchoredPosition =
        Pair<RectTransform>(t => t.AnchoredPosition, (t, value) => t.AnchoredPosition = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> AnchorMin =
        Pair<RectTransform>(t => t.AnchorMin, (t, value) => t.AnchorMin = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> AnchorMax =
        Pair<RectTransform>(t => t.AnchorMax, (t, value) => t.AnchorMax = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> Pivot =
        Pair<RectTransform>(t => t.Pivot, (t, value) => t.Pivot = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> SizeDelta =
        Pair<RectTransform>(t => t.SizeDelta, (t, value) => t.SizeDelta = value);
    public static readonly AnimatedProperty<RectTransform, Vector4> AnchoredY = AnchoredPosition.Only(1);

    public static readonly AnimatedProperty<AudioSource, Vector4> Volume =
        Number<AudioSource>(source => source.Volume, (source, value) => source.Volume = value);

    public static readonly AnimatedProperty<Camera, Vector4> Viewport =
        new(camera => Pack(camera.Viewport), (camera, value) => camera.Viewport = new Rect(value.X, value.Y, value.Z, value.W));

    public static AnimatedProperty<T, Vector4> Number<T>(Func<T, float> read, Action<T, float> write) =>
        new(target => Pack(read(target)), (target, value) => write(target, value.X));

    public static Vector4 Pack(float value) => new(value, 0f, 0f, 0f);

    public static Vector4 Pack(Vector2 value) => new(value, 0f, 0f);

    public static Vector4 Pack(Vector3 value) => new(value, 0f);

    public static Vector4 Pack(Color value) => value.ToVector();

    public static Vector4 Pack(Rect value) => new(value.X, value.Y, value.Width, value.Height);

    /// <summary>Not clamped, and exactly <paramref name="to"/> at 1.</summary>
    public static Vector4 Blend(Vector4 from, Vector4 to, float progress) => progress == 1f ? to : from + (to - from) * progress;

    public static Tween Tween<T>(
        this AnimatedProperty<T, Vector4> property, T target, Vector4 to, float seconds, float delay, Tween? reuse = null) =>
        ValueTween<T>.Start(target, property, to, seconds, delay, reuse);

    private static AnimatedProperty<T, Vector4> Pair<T>(Func<T, Vector2> read, Action<T, Vector2> write) =>
        new(target => Pack(read(target)), (target, value) => write(target, value.AsVector2()));

    private static AnimatedProperty<T, Vector4> Triple<T>(Func<T, Vector3> read, Action<T, Vector3> write) =>
        new(target => Pack(read(target)), (target, value) => write(target, value.AsVector3()));

    private static AnimatedProperty<T, Vector4> Only<T>(this AnimatedProperty<T, Vector4> whole, int index) => Number<T>(
        target => whole.Read(target)[index],
        (target, value) => whole.Write(target, whole.Read(target).WithElement(index, value)));
}
