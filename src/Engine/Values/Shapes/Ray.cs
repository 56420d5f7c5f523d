namespace Engine;

/// <summary>A half-line that begins at a point, such as the one from the camera through a finger into the scene.</summary>
/// <param name="Direction">Has the length 1.</param>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 PointAt(float distance) => Origin + Direction * distance;
}
