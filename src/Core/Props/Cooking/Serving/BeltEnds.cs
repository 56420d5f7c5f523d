namespace Framework.Custom;

/// <summary>Scatters the dishes that fall off the right end of a belt or a tray.</summary>
internal static class BeltEnds
{
    private const float SECONDS_TO_CLEAR_BELT = 0.15f; // after these a falling dish is below the belt

    // Units a second. A dish gets less speed to the right, since the buttons of the next machine are there.
    private const float MAX_SPEED_LEFT = 5;
    private const float MAX_SPEED_RIGHT = 1.5f;

    /// <summary>Pushes a dish aside that has just dropped off. Otherwise all would land behind one another.</summary>
    /// <param name="belt">The machine with the belt, which runs the routine for this.</param>
    public static void TumbleAside(this Prop belt, SocketHandlerBase dish) => belt.StartRoutine(IE_Tumble(dish));

    private static IEnumerator IE_Tumble(SocketHandlerBase dish)
    {
        yield return Wait.Seconds(SECONDS_TO_CLEAR_BELT);
        if (dish.OrNone()?.GetComponent<Draggable>() is not { IsFalling: true } falling) yield break; // a finger has caught the dish
        falling.draggableRigidbody2D.Velocity += new Vector2(Chance.Range(-MAX_SPEED_LEFT, MAX_SPEED_RIGHT), 0);
    }
}
