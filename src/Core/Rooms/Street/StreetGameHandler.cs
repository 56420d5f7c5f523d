namespace Framework.Custom;

/// <summary>Swaps two sets of a street's objects.</summary>
[Saved]
public class StreetGameHandler : Behaviour
{
    public GameObject[] talloway3Activate = [];
    public GameObject[] talloway3Deactivate = [];

    public void Execute()
    {
        Debug.Log("Changed to Game3");
        Swap(isExecuted: true);
    }

    public void Revert()
    {
        Debug.Log("Changed to Game2");
        Swap(isExecuted: false);
    }

    private void Swap(bool isExecuted)
    {
        foreach (GameObject it in talloway3Activate) it.IsActiveSelf = isExecuted;
        foreach (GameObject it in talloway3Deactivate) it.IsActiveSelf = !isExecuted;
    }
}
