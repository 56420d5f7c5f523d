using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The space and the layers that a camera sees. Each frame, it decides which renderers are drawn.</summary>
internal readonly struct Frustum
{
    private readonly int _layers; // one bit for each
    private readonly Vector3 _min; // the corners of the box around all that is in view
    private readonly Vector3 _max;
    private readonly bool _isBox; // whether the camera sees all of that box
    private readonly Matrix4x4 _clipAxes; // each row gives one coordinate of a point in clip space

    public Frustum(Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[8];
        for (int i = 0; i < corners.Length; i++)
        {
            // The three bits of i say whether the corner is at the right, at the top, and far away.
            int x = i & 1;
            int y = i >> 1 & 1;
            bool isFar = (i >> 2 & 1) == 1;
            corners[i] = camera.ViewportToWorld(new Vector3(x, y, isFar ? camera.Far : camera.Near));
        }

        var box = Bounds.Around(corners);
        _layers = camera.CullingMask;
        _min = box.Min;
        _max = box.Max;
        _isBox = camera.IsOrthographic && camera.Transform.Rotation.IsIdentity;
        _clipAxes = Matrix4x4.Transpose(camera.WorldToClip);
    }

    public bool Shows(Renderer renderer) => SeesLayerOf(renderer) && renderer.IsInside(this);

    public bool SeesLayerOf(Component component) => _layers == ~0 || (_layers >> component.GameObject.Layer & 1) != 0;

    /// <summary>Whether any part of a box may be in view.</summary>
    public bool Overlaps(Bounds box) => Overlaps(box.Min, box.Max);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool Overlaps(in Vector3 min, in Vector3 max) =>
        max.X >= _min.X && min.X <= _max.X && max.Y >= _min.Y && min.Y <= _max.Y && max.Z >= _min.Z && min.Z <= _max.Z
        && (_isBox || OverlapsSidePlanes(min, max));

    // In clip space, a point is in view if x and y lie between −w and w. So the left side of the view is the plane w + x = 0, and so on.
    private bool OverlapsSidePlanes(Vector3 min, Vector3 max)
    {
        var center = new Vector4((min + max) / 2, 1);
        var extents = new Vector4((max - min) / 2, 0);
        Vector4 x = _clipAxes.X;
        Vector4 y = _clipAxes.Y;
        Vector4 w = _clipAxes.W;
        Vector4 left = w + x;
        Vector4 right = w - x;
        Vector4 bottom = w + y;
        Vector4 top = w - y;
        return IsPartlyInside(left) && IsPartlyInside(right) && IsPartlyInside(bottom) && IsPartlyInside(top);

        bool IsPartlyInside(Vector4 plane) => Vector4.Dot(plane, center) + Vector4.Dot(Vector4.Abs(plane), extents) >= 0;
    }
}
