namespace Framework.Custom;

/// <summary>
/// Lies on what turns of a bow: it draws the pouch back as far as its handle is pulled, and both halves of the string to it.
/// </summary>
[Saved]
public class Bowstring : Behaviour
{
    public Transform handle = null!;
    public Transform pouch = null!;
    // The halves, each one unit long from the bow's tip on.
    public Transform left = null!;
    public Transform right = null!;
    // How far behind the grip the pouch lies.
    public float rest;
    public float furthest;

    private float _drawn = float.NaN;

    protected override void LateUpdate(float seconds)
    {
        float drawn = Math.Clamp(Vector2.Distance(handle.PositionXY, Transform.PositionXY), rest, furthest);
        if (drawn == _drawn) return;
        _drawn = drawn;
        pouch.LocalXY = new Vector2(0, -drawn);
        Reach(left);
        Reach(right);
    }

    private void Reach(Transform half)
    {
        Vector2 way = pouch.LocalXY - half.LocalXY;
        half.LocalAngle = MathF.Atan2(way.Y, way.X) * Maths.DEGREES_PER_RADIAN;
        half.LocalScale = half.LocalScale with { X = way.Length() };
    }
}
