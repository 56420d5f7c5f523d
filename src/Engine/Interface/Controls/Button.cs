namespace Engine;

/// <summary>Does something when it is tapped.</summary>
public class Button : Selectable, IClickHandler
{
    public ClickEvent Clicked = new();

    public virtual void OnClick(PointerEvent pointer)
    {
        if (IsInteractable && IsActiveAndEnabled) Clicked.Invoke();
    }

    public class ClickEvent : EngineEvent;
}
