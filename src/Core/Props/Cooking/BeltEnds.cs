namespace Framework.Custom;

internal static class BeltEnds
{
    private const float FASTEST_BACK = -5, FASTEST_ON = 1.5f; // units a second: on there is the next machine, with its buttons

    /// <summary>It has just dropped off a belt, and tumbles aside, so that it doesn't land behind the one before.</summary>
    public static void TumbleAside(this SocketHandlerBase dish) =>
        dish.GetComponent<Rigidbody2D>()?.Velocity = new Vector2(Chance.Range(FASTEST_BACK, FASTEST_ON), 0);
}
