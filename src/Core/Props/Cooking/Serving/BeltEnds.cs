namespace Framework.Custom;

/// <summary>Scatters the dishes that fall off the end of a belt or a tray.</summary>
internal static class BeltEnds
{
    private const float SECONDS_TO_CLEAR_BELT = 0.15f; // after these a falling dish is below the belt
    private const float MOST_SPEED_BACK = 5; // units a second
    private const float MOST_SPEED_ON = 1.5f; // units a second; less, since the buttons of the next machine are there

    /// <summary>Pushes a dish aside that has just dropped off. Otherwise all would land behind one another.</summary>
    public static void TumbleAside(this Prop belt, SocketHandlerBase dish) => belt.StartRoutine(IE_Tumble(dish));

    private static IEnumerator IE_Tumble(SocketHandlerBase dish)
    {
        yield return Wait.Seconds(SECONDS_TO_CLEAR_BELT);
        if (dish.OrNone()?.GetComponent<Draggable>() is { IsFalling: true } falling)
            falling.draggableRigidbody2D.Velocity += new Vector2(Chance.Range(-MOST_SPEED_BACK, MOST_SPEED_ON), 0);
    }
}
