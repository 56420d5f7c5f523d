namespace Engine;

/// <summary>Which colliders a query looks at. By default: all layers but "Ignore Raycast", triggers included.</summary>
public readonly struct QueryFilter(LayerMask layers, bool triggers = true)
{
    private readonly LayerMask? _layers = layers;
    private readonly bool _skipsTriggers = !triggers;

    public LayerMask Layers => _layers ?? LayerMask.Default;

    public bool IncludesTriggers => !_skipsTriggers;

    public static implicit operator QueryFilter(LayerMask layers) => new(layers);

    /// <summary>The layers that this collider's own layer meets.</summary>
    public static QueryFilter CollidingWith(Collider2D collider, bool triggers = true) =>
        new(LayerTable.CollisionMaskOf(collider.GameObject.Layer), triggers);
}
