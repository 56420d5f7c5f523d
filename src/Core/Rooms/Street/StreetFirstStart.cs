namespace Framework.Custom;

/// <summary>
/// Raises an event when a game of the family opens the street for the first time. All games share the street, and each has its own event.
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
        foreach (CheckElement element in elements)
        {
            if (!element.IsFirstUse || _appManager?.IsActiveGame(element.GameID) != true) continue;
            element.IsFirstUse = false;
            element.OnStart?.Invoke();
        }
    }
}

/// <summary>One game of the family, and what happens when that game opens the street for the first time.</summary>
[Saved]
public class CheckElement
{
    public int GameID;
    public bool IsFirstUse = true;
    public FrameworkEvent? OnStart;
}
