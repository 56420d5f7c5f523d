namespace Framework.Core;

/// <summary>
/// Something that the toy phone can start: a vehicle that drives into the street, or a small game on the phone. The files of both lie in a
/// folder that all games of the family share.
/// </summary>
public interface IShareableTask
{
    /// <summary>
    /// Starts the task. If it is a vehicle that is in the street already, this makes the vehicle drive away, or to another game.
    /// </summary>
    /// <param name="gameId">The game to which the task leads; 0 if it leads to none.</param>
    void Execute(int gameId);

    /// <summary>Makes a vehicle drive back to where it came from. A small game is closed.</summary>
    void Revert();

    /// <summary>Makes a vehicle stop where it is. It is still the phone's running task then. A small game is closed.</summary>
    /// <param name="playSound">Whether the vehicle's brakes are heard.</param>
    void Stop(bool playSound);

    /// <summary>Stops the task, and frees the phone for the next one.</summary>
    void End();

    /// <summary>The tag whose name is the task's id.</summary>
    ShareableTag? TaskId { get; }
}
