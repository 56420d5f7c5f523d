namespace Framework.Custom;

/// <summary>
/// Switches the street between the look that it has in the second game of the family and the one that it has in the third. Each look shows
/// some objects that the other hides.
/// </summary>
[Saved]
public class StreetGameHandler : Behaviour
{
    public GameObject[] talloway3Activate = []; // shown only in the look of the third game
    public GameObject[] talloway3Deactivate = []; // shown only in the look of the second game

    /// <summary>Shows the look of the third game.</summary>
    public void Execute()
    {
        Debug.Log("Changed to Game3");
        Show(isGame3: true);
    }

    /// <summary>Shows the look of the second game.</summary>
    public void Revert()
    {
        Debug.Log("Changed to Game2");
        Show(isGame3: false);
    }

    private void Show(bool isGame3)
    {
        foreach (GameObject item in talloway3Activate) item.IsActiveSelf = isGame3;
        foreach (GameObject item in talloway3Deactivate) item.IsActiveSelf = !isGame3;
    }
}
