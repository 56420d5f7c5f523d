namespace Framework.Core;

/// <summary>
/// What falls off somebody would land before them and hide what they wear now, or behind them and be hidden. On a sofa it would
/// hang before a neighbour's face.
/// </summary>
internal static class Tossing
{
    private const float ASIDE = 3.2f, UP = 2.5f;      // units a second
    private const float NEARER = 0.8f, FARTHER = 1.3f; // or trousers would land right before the shirt

    /// <summary>If the thing has begun to fall, it flies towards the middle of the view, and past what its wearer sits on.</summary>
    public static void TossAside(this Component thing, Component wornOn)
    {
        if (thing.GetComponent<Rigidbody2D>() is not { BodyType: BodyType2D.Dynamic } body) return;
        if (thing.GetComponent<Draggable>() is { } worn && wornOn.GetComponentAbove<Draggable>() is { } wearer)
            worn.BeginFall([.. worn.SurfacesAbove(FindGroundOf(wearer), LayerMaskNames.L_NON_FLOOR)]);

        bool goesLeft = Camera.Main is { } camera && camera.Transform.X < thing.Transform.X;
        float aside = ASIDE * Chance.Range(NEARER, FARTHER);
        body.Velocity = new Vector2(goesLeft ? -aside : aside, UP);
    }

    // Whose legs dangle from a pier sits on its edge.
    private static float FindGroundOf(Draggable wearer) => wearer.Transform.Parent is { } seat && OutOfReach.WholeOf(seat) is { } furniture
        ? MathF.Max(wearer.GetLowestPoint, furniture.Transform.Y)
        : wearer.GetLowestPoint;
}
