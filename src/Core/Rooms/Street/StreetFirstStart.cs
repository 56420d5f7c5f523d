namespace Framework.Custom;

/// <summary>
/// Raises an event when a game of the family opens the street for the first time. All games share the street, and each has its own event
/// for its own first time there.
/// </summary>
[Saved]
public class StreetFirstStart : Behaviour
{
    public CheckElement[] elements = []; // one for each game

    private AppManager? _appManager;

    protected override void Start()
    {
        ManagerRunner.FindManagerRunner()?.FillManager(ref _appManager);
        StartCheck();
    }

    /// <summary>Raises the event of the running game, unless that was raised before.</summary>
    public void StartCheck()
    {
        foreach (CheckElement game in elements)
        {
            bool isRunning = _appManager?.IsActiveGame(game.GameID) == true;
            if (!isRunning || !game.IsFirstUse) continue;
            game.IsFirstUse = false;
            game.OnStart?.Invoke();
        }
    }
}

/// <summary>One game of the family, and what happens when that game opens the street for the first time.</summary>
[Saved]
public class CheckElement
{
    public int GameID;
    public bool IsFirstUse = true; // until that game has opened the street
    public FrameworkEvent? OnStart;
}
