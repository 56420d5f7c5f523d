namespace Engine;

/// <summary>A button of the interface.</summary>
public class Button : Selectable, IClickHandler
{
    /// <summary>Raised when a finger taps the button.</summary>
    public ClickEvent Clicked = new();

    public virtual void OnClick(PointerEvent pointer)
    {
        if (IsInteractable && IsActiveAndEnabled) Clicked.Invoke();
    }

    public class ClickEvent : EngineEvent;
}
