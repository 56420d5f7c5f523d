namespace Framework.Actions;

/// <summary>
/// A tool that does something to people or animals at whom it is held for a moment, such as scissors that cut their hair.
/// </summary>
internal interface IWorksOnPeople
{
    /// <summary>
    /// Called when a finger lets the tool go. If it is held at somebody, it finishes its work at once, since some children don't wait until
    /// it is done.
    /// </summary>
    /// <returns>Whether it has worked on somebody. Then it goes back to where it was taken from.</returns>
    bool FinishWork();
}
