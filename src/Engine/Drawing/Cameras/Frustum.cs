using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The space and the layers that a camera sees.</summary>
internal readonly struct Frustum
{
    private readonly int _layers;
    private readonly Vector3 _min;
    private readonly Vector3 _max;
    private readonly bool _isBox;
    private readonly Matrix4x4 _clipAxes;

    public Frustum(Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[8];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = camera.ViewportToWorld(new Vector3(i & 1, i >> 1 & 1, i < 4 ? camera.Near : camera.Far));

        var box = Bounds.Around(corners);
        _layers = camera.CullingMask;
        _min = box.Min;
        _max = box.Max;
        _isBox = camera.IsOrthographic && camera.Transform.Rotation.IsIdentity;
        _clipAxes = Matrix4x4.Transpose(camera.WorldToClip);
    }

    public bool Shows(Renderer renderer) => SeesLayerOf(renderer) && renderer.IsInside(this);

    public bool SeesLayerOf(Component component) => _layers == ~0 || (_layers >> component.GameObject.Layer & 1) != 0;

    public bool Overlaps(Bounds box) => Overlaps(box.Min, box.Max);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool Overlaps(in Vector3 min, in Vector3 max) =>
        max.X >= _min.X && min.X <= _max.X && max.Y >= _min.Y && min.Y <= _max.Y && max.Z >= _min.Z && min.Z <= _max.Z
        && (_isBox || OverlapsSidePlanes(min, max));

    private bool OverlapsSidePlanes(Vector3 min, Vector3 max)
    {
        var (center, extents) = (new Vector4((min + max) / 2, 1), new Vector4((max - min) / 2, 0));
        var (x, y, w) = (_clipAxes.X, _clipAxes.Y, _clipAxes.W);
        return Reaches(w + x) && Reaches(w - x) && Reaches(w + y) && Reaches(w - y);

        bool Reaches(Vector4 plane) => Vector4.Dot(plane, center) + Vector4.Dot(Vector4.Abs(plane), extents) >= 0;
    }
}
