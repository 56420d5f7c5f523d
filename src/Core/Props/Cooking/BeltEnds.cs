namespace Framework.Custom;

internal static class BeltEnds
{
    private const float FASTEST = 2.4f; // units a second

    /// <summary>It has just dropped off a belt, and flies on a little, so that it doesn't land behind the one before.</summary>
    public static void FlyOn(this SocketHandlerBase dish) =>
        dish.GetComponent<Rigidbody2D>()?.Velocity = new Vector2(Chance.Range(0, FASTEST), 0);
}
