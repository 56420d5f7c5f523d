namespace Framework.Core;

/// <summary>
/// A small game inside the game, such as fishing. While one is played, no gifts and messages pop up, and the menus stay away.
/// </summary>
public abstract class MiniGameBase : Behaviour
{
    public string GameName = "";
    public bool IsPlaying;

    private ManagerRunner? _managerRunner;

    public delegate void OnStartDelegate(string gameName);

    public delegate void OnStopDelegate(int score, int highScore);

    /// <summary>The game is about to start.</summary>
    public event OnStartDelegate? OnGameStart;

    /// <summary>The game is about to stop.</summary>
    public event OnStopDelegate? OnGameStop;

    private ManagerRunner Runner => _managerRunner = _managerRunner.OrNone() ?? ManagerRunner.FindManagerRunner()!;

    public virtual void StartGame()
    {
        OnGameStart?.Invoke(GameName);
        IsPlaying = true;
        Runner.RunningMiniGames++;
    }

    /// <summary>Stops the game. This must be called once for each start, or the menus stay away for ever.</summary>
    public virtual void StopGame(int score, int highScore)
    {
        OnGameStop?.Invoke(score, highScore);
        IsPlaying = false;
        if (Runner.RunningMiniGames < 1)
        {
            Debug.LogError("Trying to stop a MiniGame but RunningMiniGames <= 0 already. Something must have gone wrong.");
            Runner.RunningMiniGames = 0;
            return;
        }
        Runner.RunningMiniGames--;
    }
}
