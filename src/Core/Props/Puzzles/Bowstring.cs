namespace Framework.Custom;

/// <summary>
/// The string of a large bow. Its middle is a pouch, which follows the handle that a finger pulls. Both halves of the string stretch from
/// the tips of the bow to the pouch.
/// </summary>
/// <remarks>This component lies on the part of the bow that turns, at the bow's grip.</remarks>
[Saved]
public class Bowstring : Behaviour
{
    public Transform handle = null!; // what a finger pulls
    public Transform pouch = null!;
    public Transform left = null!; // half of the string: one unit long, from the left tip of the bow
    public Transform right = null!; // half of the string: one unit long, from the right tip of the bow
    public float rest; // units from the grip to the pouch while nobody pulls
    public float furthest; // units from the grip to the pouch at a full pull

    private float _shownPull = float.NaN; // units

    protected override void LateUpdate(float seconds)
    {
        float pull = Math.Clamp(Vector2.Distance(handle.PositionXY, Transform.PositionXY), rest, furthest);
        if (pull == _shownPull) return;
        _shownPull = pull;
        pouch.LocalXY = new Vector2(0, -pull);
        StretchToPouch(left);
        StretchToPouch(right);
    }

    private void StretchToPouch(Transform half)
    {
        Vector2 toPouch = pouch.LocalXY - half.LocalXY;
        half.LocalAngle = MathF.Atan2(toPouch.Y, toPouch.X) * Maths.DEGREES_PER_RADIAN;
        half.LocalScale = half.LocalScale with { X = toPouch.Length() };
    }
}
