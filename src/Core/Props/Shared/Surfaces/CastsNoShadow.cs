namespace Framework.Extensions;

/// <summary>
/// The surface of a sea. It hides the shadows of things that land on it. Each thing shows its shadow again when it next lands elsewhere.
/// </summary>
public class CastsNoShadow : Behaviour
{
    public string shadow = ""; // the name of the part of a thing that is its shadow

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is { } item) StartRoutine(IE_HideShadow(item));
    }

    private IEnumerator IE_HideShadow(Draggable item)
    {
        yield return Wait.EndOfFrame; // the thing itself lands later in this frame, and shows its shadow
        if (item == null || item.Transform.Parent != Transform) yield break;
        item.Transform.Children.FirstOrDefault(part => part.Name == shadow)?.GameObject.IsActiveSelf = false;
    }
}
