namespace Desktop;

/// <summary>
/// A game that can make room for another game of the family, and come back later. <see cref="GameFamily"/> calls these methods, always
/// between two frames.
/// </summary>
public interface ISwitchableGame
{
    /// <summary>
    /// Pauses and saves the game, so that the other game can use the world. The window keeps showing its last picture until
    /// <see cref="Hide"/>.
    /// </summary>
    /// <returns>Where the window is.</returns>
    WindowBounds PauseForOtherGame();

    void Hide();

    /// <summary>Continues the game and brings its window in front of all others.</summary>
    /// <param name="bounds">Where the window goes; null to leave it where it was.</param>
    void Show(WindowBounds? bounds);
}
