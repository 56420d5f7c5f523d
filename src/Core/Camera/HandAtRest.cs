namespace Framework.Core;

/// <summary>
/// Tells whether a finger that holds something has come to rest. Only then does the view follow it at its edge: one that sets out from
/// there, or lets go there at once, would find that its target has moved on, and a tap would become a drag.
/// </summary>
internal struct HandAtRest()
{
    private const float LONG_ENOUGH = 0.5f; // seconds
    private const float THINKS_FOR = 0.5f; // longer where it has taken the thing: it may not yet know where to
    private const float TREMBLE = 0.2f; // units in the view; more is a move
    private const float SETS_OUT = 0.5f; // from its rest: by then the room slides under it, and it sways more

    private Vector2? _spot;
    private float _since = Time.Now + THINKS_FOR;

    private readonly bool Rests => Time.Now - _since >= LONG_ENOUGH;

    /// <param name="spot">Where in the view it is in this frame.</param>
    public bool RestsAt(Vector2 spot)
    {
        _spot ??= spot;
        if (Vector2.Distance(spot, _spot.Value) > (Rests ? SETS_OUT : TREMBLE))
        {
            _spot = spot;
            _since = Time.Now;
        }
        return Rests;
    }
}
