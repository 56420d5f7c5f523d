namespace Desktop;

/// <summary>What the <see cref="GameFamily"/> has a game do with its window. All calls come between two frames.</summary>
public interface IShownGame
{
    /// <summary>Saves, and lets others at the world. The window stays until <see cref="Hide"/>, with its last picture.</summary>
    /// <returns>Where the window is.</returns>
    WindowPlace StepBack();

    void Hide();

    /// <summary>Plays on in front of all other windows: at that place, or where it was.</summary>
    void Show(WindowPlace? place);
}
