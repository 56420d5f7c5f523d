namespace Framework.Custom;

/// <summary>Something happens in the street once for each game of the family, when that game first opens on it.</summary>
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
