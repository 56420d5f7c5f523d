namespace Framework.Custom;

/// <summary>Shows one set of a street's objects and hides another, or the other way round.</summary>
[Saved]
public class StreetGameHandler : Behaviour
{
    public GameObject[] talloway3Activate = [];
    public GameObject[] talloway3Deactivate = [];

    public void Execute()
    {
        Debug.Log("Changed to Game3");
        Show(isExecuted: true);
    }

    public void Revert()
    {
        Debug.Log("Changed to Game2");
        Show(isExecuted: false);
    }

    private void Show(bool isExecuted)
    {
        foreach (GameObject item in talloway3Activate) item.IsActiveSelf = isExecuted;
        foreach (GameObject item in talloway3Deactivate) item.IsActiveSelf = !isExecuted;
    }
}
