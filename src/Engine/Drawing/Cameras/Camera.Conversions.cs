namespace Engine;

// Screen points are pixels from the lower left of the window or target; viewport points run from 0 to 1 over the camera's
// own part of it. In both, z is the distance in front of the camera.
public sealed partial class Camera
{
    public Vector3 ScreenToViewport(Vector3 point)
    {
        IntRect area = PixelRect;
        return new Vector3((point.X - area.X) / area.Width, (point.Y - area.Y) / area.Height, point.Z);
    }

    public Vector3 ViewportToScreen(Vector3 point)
    {
        IntRect area = PixelRect;
        return new Vector3(area.X + point.X * area.Width, area.Y + point.Y * area.Height, point.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        Vector2 across = (point.XY() * 2 - Vector2.One) * HalfSizeAt(point.Z);
        return Transform.Position + Vector3.Transform(new Vector3(across, point.Z), Transform.Rotation);
    }

    public Vector3 WorldToViewport(Vector3 point)
    {
        var seen = Vector3.Transform(point - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        Vector2 halfSize = HalfSizeAt(seen.Z);
        return new Vector3(halfSize.Y == 0 ? new Vector2(0.5f) : (seen.XY() / halfSize + Vector2.One) / 2, seen.Z);
    }

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    /// <summary>The point of the plane z = 0 that shows at a place on the screen.</summary>
    public Vector2 ScreenToWorld(Vector2 point)
    {
        Ray ray = RayThrough(point);
        return (ray.Direction.Z == 0 ? ray.Origin : ray.PointAt(-ray.Origin.Z / ray.Direction.Z)).XY();
    }

    public Vector3 WorldToScreen(Vector3 point) => ViewportToScreen(WorldToViewport(point));

    /// <summary>From the near plane into the world.</summary>
    public Ray RayThrough(Vector2 screenPoint)
    {
        Vector3 origin = ScreenToWorld(new Vector3(screenPoint, _near));
        Vector3 direction = _isOrthographic
            ? Vector3.Transform(Vector3.UnitZ, Transform.Rotation)
            : ScreenToWorld(new Vector3(screenPoint, 1)) - Transform.Position;
        return new Ray(origin, Vector3.Normalize(direction));
    }

    /// <summary>Half the width and height of what it sees at a distance.</summary>
    public Vector2 HalfSizeAt(float distance) => new Vector2(Aspect, 1)
        * (_isOrthographic ? _orthographicSize : MathF.Tan(float.DegreesToRadians(_fieldOfView) / 2) * distance);

    /// <summary>Screen pixels for a world unit in the plane z = 0.</summary>
    internal float PixelsPerUnit => PixelHeight / MathF.Max(0.001f, 2 * HalfSizeAt(MathF.Abs(Transform.Position.Z)).Y);

    /// <summary>Depth runs from −1 at the near plane to 1 at the far one, where the card cuts.</summary>
    internal Matrix4x4 WorldToClip
    {
        get
        {
            Matrix4x4 view = Matrix4x4.CreateTranslation(-Transform.Position)
                * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));
            var (halfSize, range) = (HalfSizeAt(1), _far - _near);
            var lens = new Matrix4x4 { M11 = 1 / halfSize.X, M22 = 1 / halfSize.Y };
            (lens.M33, lens.M43, lens.M34, lens.M44) = _isOrthographic
                ? (2 / range, -(_far + _near) / range, 0, 1)
                : ((_far + _near) / range, -2 * _far * _near / range, 1, 0);
            return view * lens;
        }
    }
}
