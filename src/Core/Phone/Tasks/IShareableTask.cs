namespace Framework.Core;

/// <summary>What the phone can start: a vehicle or a game.</summary>
public interface IShareableTask
{
    /// <summary>Starts it, or goes on with it, for that app; 0 means none in particular.</summary>
    void Execute(int gameId);

    void Revert();

    void Stop(bool playSound);

    /// <summary>Ends it, and frees the phone for the next.</summary>
    void End();

    /// <summary>The name of this tag is the task's id.</summary>
    ShareableTag? TaskId { get; }
}
