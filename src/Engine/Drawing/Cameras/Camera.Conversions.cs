namespace Engine;

// Converts points between the screen, the camera's viewport and the world.
//
// Screen points are pixels from the lower left of the window, or of the texture that the camera draws into. Viewport points run from
// (0, 0) to (1, 1) over the part of it that the camera fills. In both, z is the distance in front of the camera.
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
        Vector2 fromMiddle = (point.XY() * 2 - Vector2.One) * HalfSizeAt(point.Z);
        return Transform.Position + Vector3.Transform(new Vector3(fromMiddle, point.Z), Transform.Rotation);
    }

    public Vector3 WorldToViewport(Vector3 point)
    {
        var fromCamera = Vector3.Transform(point - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        Vector2 halfSize = HalfSizeAt(fromCamera.Z);
        bool isAtLens = halfSize.Y == 0; // where a perspective camera sees a single point
        Vector2 seen = isAtLens ? new Vector2(0.5f) : (fromCamera.XY() / halfSize + Vector2.One) / 2;
        return new Vector3(seen, fromCamera.Z);
    }

    /// <summary>Returns the point of the world that shows at a point of the screen, at the distance z from the camera.</summary>
    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    /// <summary>Returns the point of the plane z = 0 that shows at a point of the screen.</summary>
    public Vector2 ScreenToWorld(Vector2 point)
    {
        Ray ray = RayThrough(point);
        bool isParallelToPlane = ray.Direction.Z == 0;
        return (isParallelToPlane ? ray.Origin : ray.PointAt(-ray.Origin.Z / ray.Direction.Z)).XY();
    }

    public Vector3 WorldToScreen(Vector3 point) => ViewportToScreen(WorldToViewport(point));

    /// <summary>Returns the ray of all that shows at a point of the screen. It starts at the near plane.</summary>
    public Ray RayThrough(Vector2 screenPoint)
    {
        Vector3 origin = ScreenToWorld(new Vector3(screenPoint, _near));
        const float ANY_DISTANCE = 1; // all points of the ray lie in the same direction
        Vector3 direction = _isOrthographic
            ? Vector3.Transform(Vector3.UnitZ, Transform.Rotation)
            : ScreenToWorld(new Vector3(screenPoint, ANY_DISTANCE)) - Transform.Position;
        return new Ray(origin, Vector3.Normalize(direction));
    }

    /// <summary>Returns half the width and height of what the camera sees at a distance, in units.</summary>
    public Vector2 HalfSizeAt(float distance)
    {
        float halfHeight = _isOrthographic
            ? _orthographicSize
            : MathF.Tan(float.DegreesToRadians(_fieldOfView) / 2) * distance;
        return new Vector2(Aspect, 1) * halfHeight;
    }

    /// <summary>How many pixels of the screen a unit covers in the plane z = 0, if the camera looks straight at that plane.</summary>
    internal float PixelsPerUnit
    {
        get
        {
            const float LEAST_HEIGHT = 0.001f; // a perspective camera sees a height of 0 if it lies in the plane itself
            float distance = MathF.Abs(Transform.Position.Z);
            float seenHeight = 2 * HalfSizeAt(distance).Y;
            return PixelHeight / MathF.Max(LEAST_HEIGHT, seenHeight);
        }
    }

    /// <summary>
    /// Turns world points into the graphics card's clip space, in which the view runs from −1 to 1 on each axis, and on the z axis
    /// from the near plane to the far one. The card cuts off all that is beyond.
    /// </summary>
    internal Matrix4x4 WorldToClip
    {
        get
        {
            Matrix4x4 view = Matrix4x4.CreateTranslation(-Transform.Position)
                * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation));
            Vector2 halfSize = HalfSizeAt(1);
            float range = _far - _near;

            // Both lenses turn the distance into a z from −1 (near) to 1 (far). The perspective one also puts the distance into w, by which
            // the card divides x, y and z.
            Matrix4x4 lens = _isOrthographic
                ? new Matrix4x4 { M33 = 2 / range, M43 = -(_far + _near) / range, M44 = 1 }
                : new Matrix4x4 { M33 = (_far + _near) / range, M43 = -2 * _far * _near / range, M34 = 1 };
            lens.M11 = 1 / halfSize.X;
            lens.M22 = 1 / halfSize.Y;
            return view * lens;
        }
    }
}
