namespace Framework.Custom;

internal static class BeltEnds
{
    private const float CLEAR_AFTER = 0.15f; // seconds: it is below the belt
    // Units a second: on there is the next machine, with its buttons.
    private const float FASTEST_BACK = -5;
    private const float FASTEST_ON = 1.5f;

    /// <summary>A dish that has just dropped off tumbles aside, so that it doesn't land behind the one before.</summary>
    public static void TumbleAside(this Prop belt, SocketHandlerBase dish) => belt.StartRoutine(IE_Tumble(dish));

    private static IEnumerator IE_Tumble(SocketHandlerBase dish)
    {
        yield return Wait.Seconds(CLEAR_AFTER);
        if (dish.OrNone()?.GetComponent<Draggable>() is { IsFalling: true } falling)
            falling.draggableRigidbody2D.Velocity += new Vector2(Chance.Range(FASTEST_BACK, FASTEST_ON), 0);
    }
}
