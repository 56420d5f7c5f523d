namespace Framework.Actions;

/// <summary>
/// Something to which a prop's events can be wired while the prop is being built. It does nothing, and logs a warning if it is still there
/// when the game runs.
/// </summary>
[Saved]
public class ActionDebug : Behaviour
{
    public void PrintMessage(string message) { }

    public void PrintGameObject(GameObject gameObjectToPrint) { }

    protected override void Start() =>
        Debug.LogWarning("<color=red><b>Please remove all instances of the Print script!</b></color>", this);
}
