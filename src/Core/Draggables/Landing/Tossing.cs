namespace Framework.Core;

/// <summary>
/// Throws clothes aside that fall off somebody. If they fell straight down, they would land before their wearer and hide what is worn now,
/// land behind the wearer and be hidden, or hang before the face of a neighbour on a sofa.
/// </summary>
internal static class Tossing
{
    private const float SPEED_ASIDE = 3.2f; // units a second
    private const float SPEED_UP = 2.5f; // units a second

    // Each thing gets a random share of SPEED_ASIDE between these. Otherwise, a pair of trousers would land right before the shirt.
    private const float LEAST_SHARE = 0.8f;
    private const float GREATEST_SHARE = 1.3f;

    private const float START_HEIGHT = 0.1f; // units above the ground; a shoe that starts on it would have landed already
    private const float HIGHEST_RISE = 0.2f; // units above the start; with SPEED_UP and the usual gravity, a thing rises a little less

    /// <summary>
    /// If the thing has begun to fall, throws it towards the middle of the view, and lets it fall past what its wearer sits on.
    /// </summary>
    public static void TossAside(this Component thing, Component wornOn)
    {
        if (thing.GetComponent<Rigidbody2D>() is not { BodyType: BodyType2D.Dynamic } body) return;
        if (thing.GetComponent<Draggable>() is { } worn && wornOn.GetComponentAbove<Draggable>() is { } wearer)
            FallToGroundOf(wearer, worn);

        bool goesLeft = Camera.Main is { } camera && camera.Transform.X < thing.Transform.X;
        float speedAside = SPEED_ASIDE * Chance.Range(LEAST_SHARE, GREATEST_SHARE);
        body.Velocity = new Vector2(goesLeft ? -speedAside : speedAside, SPEED_UP);
    }

    private static void FallToGroundOf(Draggable wearer, Draggable worn)
    {
        float ground = FindGroundOf(wearer);
        float lift = MathF.Max(0, ground + START_HEIGHT - worn.FootY);

        // This fall replaces the one that has begun. It starts at the highest point of the flight, so that the thing also passes what it
        // would touch on its way up.
        worn.Transform.Y += lift + HIGHEST_RISE;
        worn.BeginFall([.. worn.FindSurfacesAbove(ground, LayerMaskNames.L_NON_FLOOR)]);
        worn.Transform.Y -= HIGHEST_RISE;
    }

    /// <summary>Finds the height of the ground before somebody. People who sit on a pier have their legs below that.</summary>
    private static float FindGroundOf(Draggable wearer)
    {
        if (wearer.Transform.Parent is not { } seat || WholeFurniture.Of(seat) is not { } furniture) return wearer.FootY;
        return MathF.Max(wearer.FootY, furniture.Transform.Y);
    }
}
