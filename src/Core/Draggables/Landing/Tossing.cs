namespace Framework.Core;

/// <summary>
/// What falls off somebody would land before them and hide what they wear now, or behind them and be hidden. On a sofa it would
/// hang before a neighbour's face.
/// </summary>
internal static class Tossing
{
    private const float ASIDE = 3.2f; // units a second
    private const float UP = 2.5f; // units a second
    // Units above the ground; at most, from there.
    private const float STEP = 0.1f;
    private const float RISES = 0.2f;
    // Or trousers would land right before the shirt.
    private const float NEARER = 0.8f;
    private const float FARTHER = 1.3f;

    /// <summary>If the thing has begun to fall, it flies towards the middle of the view, and past what its wearer sits on.</summary>
    public static void TossAside(this Component thing, Component wornOn)
    {
        if (thing.GetComponent<Rigidbody2D>() is not { BodyType: BodyType2D.Dynamic } body) return;
        if (thing.GetComponent<Draggable>() is { } worn && wornOn.GetComponentAbove<Draggable>() is { } wearer)
        {
            float ground = FindGroundOf(wearer);
            worn.Transform.Y += MathF.Max(0, ground + STEP - worn.GetLowestPoint) + RISES; // a shoe would have landed already
            worn.BeginFall([.. worn.SurfacesAbove(ground, LayerMaskNames.L_NON_FLOOR)]);
            worn.Transform.Y -= RISES; // it also passes what it would touch on its way up
        }

        bool goesLeft = Camera.Main is { } camera && camera.Transform.X < thing.Transform.X;
        float aside = ASIDE * Chance.Range(NEARER, FARTHER);
        body.Velocity = new Vector2(goesLeft ? -aside : aside, UP);
    }

    // Whose legs dangle from a pier sits on its edge.
    private static float FindGroundOf(Draggable wearer) => wearer.Transform.Parent is { } seat && OutOfReach.WholeOf(seat) is { } furniture
        ? MathF.Max(wearer.GetLowestPoint, furniture.Transform.Y)
        : wearer.GetLowestPoint;
}
