namespace Framework.Actions;

/// <summary>A target for events while a prop is being wired, which asks to be removed before a child gets the prop.</summary>
[Saved]
public class ActionDebug : Behaviour
{
    public void PrintMessage(string message) { }

    public void PrintGameObject(GameObject gameObjectToPrint) { }

    protected override void Start() =>
        Debug.LogWarning("<color=red><b>Please remove all instances of the Print script!</b></color>", this);
}
