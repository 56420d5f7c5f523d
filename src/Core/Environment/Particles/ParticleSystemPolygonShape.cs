namespace Framework.Extensions;

/// <summary>Lets the particles of the system below it come from all over a polygon.</summary>
[Saved]
public class ParticleSystemPolygonShape : Behaviour
{
    public PolygonCollider2D? polygonCollider;
    public bool destroyCollider = true; // whether the polygon is only this shape, and must not touch anything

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
