namespace Framework.Extensions;

/// <summary>A thing that can lie in a pile.</summary>
public class DraggableStackable : Behaviour
{
    public bool canStackOnTopOfThis = true;
    public GameObject? stack; // what lies on it is below this

    public bool IsInStack { get; set; }

    public bool HasItemInStack => stack != null && stack.GetComponentBelow<DraggableStackable>() != null;
}
