namespace Framework.Extensions;

/// <summary>The particles below it come from all over a polygon.</summary>
[Saved]
public class ParticleSystemPolygonShape : Behaviour
{
    public PolygonCollider2D? polygonCollider;
    public bool destroyCollider = true;

    private Mesh? _mesh;

    protected override void Start()
    {
        if (polygonCollider == null || GetComponentBelow<ParticleSystem>() is not { } system) return;
        system.Shape.Type = ParticleShapeType.Mesh;
        system.Shape.Mesh = _mesh = EmitterMeshes.Of(polygonCollider);
        if (destroyCollider) polygonCollider.IsEnabled = false; // the outline is needed again after a load
    }

    protected override void WhenDestroyed() => Destroy(_mesh);
}
