namespace Engine;

/// <param name="Direction">Of length 1.</param>
/// <summary>A straight way into the world, such as the one under a finger.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 PointAt(float distance) => Origin + Direction * distance;
}
