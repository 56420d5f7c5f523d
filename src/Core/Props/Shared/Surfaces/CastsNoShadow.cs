namespace Framework.Extensions;

/// <summary>Water: what comes down on it has no shadow there, until it is next put on firm ground.</summary>
public class CastsNoShadow : Behaviour
{
    public string shadow = ""; // how that part of a thing is called

    protected override void WhenTouched(Contact2D contact)
    {
        if (contact.Collider.OrNone()?.GetComponent<Draggable>() is { } item) StartRoutine(IE_Hide(item));
    }

    // Its own landing, which it hears of next, shows it.
    private IEnumerator IE_Hide(Draggable item)
    {
        yield return Wait.EndOfFrame;
        if (item == null || item.Transform.Parent != Transform) yield break;
        item.Transform.Children.FirstOrDefault(part => part.Name == shadow)?.GameObject.IsActiveSelf = false;
    }
}
