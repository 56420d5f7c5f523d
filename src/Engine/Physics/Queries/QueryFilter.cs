namespace Engine;

/// <summary>
/// Tells a query of <see cref="Physics2D"/> which colliders to find. The default filter finds those on all layers except
/// "Ignore Raycast", triggers included.
/// </summary>
public readonly struct QueryFilter(LayerMask layers, bool triggers = true)
{
    // A default struct runs no constructor and has null and false here, so both must then mean the default filter.
    private readonly LayerMask? _layers = layers;
    private readonly bool _skipsTriggers = !triggers;

    public LayerMask Layers => _layers ?? LayerMask.Default;

    public bool IncludesTriggers => !_skipsTriggers;

    public static implicit operator QueryFilter(LayerMask layers) => new(layers);

    /// <summary>Returns a filter for the layers with which a collider collides.</summary>
    public static QueryFilter CollidingWith(Collider2D collider, bool triggers = true) =>
        new(LayerTable.CollisionMaskOf(collider.GameObject.Layer), triggers);
}
