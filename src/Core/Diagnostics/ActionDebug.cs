namespace Framework.Actions;

/// <summary>
/// A stand-in for an action. While a prop is being built, its events can be wired to the two methods, which do nothing. The finished prop
/// must not have this component any more, so it logs a warning in a running game.
/// </summary>
[Saved]
public class ActionDebug : Behaviour
{
    /// <summary>Does nothing.</summary>
    public void PrintMessage(string message) { }

    /// <summary>Does nothing.</summary>
    public void PrintGameObject(GameObject gameObjectToPrint) { }

    // "The Print script" is this component.
    protected override void Start() =>
        Debug.LogWarning("<color=red><b>Please remove all instances of the Print script!</b></color>", this);
}
