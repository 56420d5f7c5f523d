namespace Framework.Extensions;

/// <summary>
/// Lets the particles of a system come from all over a polygon. The system is on this object or below it. Without a polygon or a system,
/// this does nothing.
/// </summary>
[Saved]
public class ParticleSystemPolygonShape : Behaviour
{
    public PolygonCollider2D? polygonCollider;
    public bool destroyCollider = true; // whether the collider is switched off, because it was only meant to give the shape

    private Mesh? _mesh;

    protected override void Start()
    {
        if (polygonCollider == null || GetComponentBelow<ParticleSystem>() is not { } system) return;
        _mesh = EmitterMeshes.CreateMesh(polygonCollider);
        system.Shape.Type = ParticleShapeType.Mesh;
        system.Shape.Mesh = _mesh;
        if (destroyCollider) polygonCollider.IsEnabled = false; // not destroyed, because its outline is needed again after a load
    }

    protected override void WhenDestroyed() => Destroy(_mesh);
}
