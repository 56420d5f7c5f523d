namespace Framework.Custom;

/// <summary>
/// Switches a street between two looks, which the log calls Game2 and Game3. Each look shows some objects that the other hides.
/// </summary>
[Saved]
public class StreetGameHandler : Behaviour
{
    public GameObject[] talloway3Activate = []; // shown in the look of Game3 alone
    public GameObject[] talloway3Deactivate = []; // shown in the look of Game2 alone

    /// <summary>Switches to the look of Game3.</summary>
    public void Execute()
    {
        Debug.Log("Changed to Game3");
        Show(isGame3: true);
    }

    /// <summary>Switches to the look of Game2.</summary>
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
