namespace Framework.Core;

/// <summary>
/// Tells whether a finger that holds something has come to rest. At the edge of the view, only a resting finger makes the view move on.
/// If it moved any earlier, a finger that sets out from the edge would find its target elsewhere, and a tap there would become a drag.
/// </summary>
internal struct HandAtRest()
{
    private const float SECONDS_TO_REST = 0.5f;
    private const float EXTRA_SECONDS_AT_FIRST = 0.5f; // a child who has just taken a thing may not know yet where to put it

    // Units on the screen. A finger that moves further is not at rest any more.
    private const float TREMBLING_DISTANCE = 0.2f;
    private const float SWAYING_DISTANCE = 0.5f; // while the room moves on under a resting finger, that sways more

    private Vector2? _spot; // where the finger has come to rest, or may do so
    private float _since = Time.Now + EXTRA_SECONDS_AT_FIRST; // when it came there

    private readonly bool IsAtRest => Time.Now - _since >= SECONDS_TO_REST;

    /// <summary>Whether the finger is at rest. Has to be called in each frame.</summary>
    /// <param name="spot">Where the finger is on the screen, in units.</param>
    public bool RestsAt(Vector2 spot)
    {
        _spot ??= spot;
        float distance = Vector2.Distance(spot, _spot.Value);
        if (distance > (IsAtRest ? SWAYING_DISTANCE : TREMBLING_DISTANCE))
        {
            _spot = spot;
            _since = Time.Now;
        }
        return IsAtRest;
    }
}
