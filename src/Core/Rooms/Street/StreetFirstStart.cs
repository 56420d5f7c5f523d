namespace Framework.Custom;

/// <summary>Raises an event when a game of the family opens the street for the first time. Each game has its own event.</summary>
[Saved]
public class StreetFirstStart : Behaviour
{
    public CheckElement[] elements = [];

    private AppManager? appManager;

    protected override void Start()
    {
        ManagerRunner.FindManagerRunner()?.FillManager(ref appManager);
        StartCheck();
    }

    public void StartCheck()
    {
        foreach (CheckElement element in elements)
        {
            if (!element.IsFirstUse || appManager?.IsActiveGame(element.GameID) != true) continue;
            element.IsFirstUse = false;
            element.OnStart?.Invoke();
        }
    }
}

[Saved]
public class CheckElement
{
    public int GameID;
    public bool IsFirstUse = true;
    public FrameworkEvent? OnStart;
}
