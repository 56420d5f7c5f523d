namespace Engine;

/// <summary>A switch of the interface, such as a box to tick. Each tap turns it on or off.</summary>
public class Toggle : Selectable, IClickHandler
{
    /// <summary>The graphic that is visible only while the toggle is on.</summary>
    public Graphic? Checkmark;

    [Saved] private bool _isOn;

    /// <summary>Raised with the new value when a finger or code has changed it.</summary>
    public event Action<bool>? ValueChanged;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value) return;
            SetWithoutEvent(value);
            Guarded.CallEach(ValueChanged, value, this);
        }
    }

    /// <summary>Sets the value without raising <see cref="ValueChanged"/>.</summary>
    public void SetWithoutEvent(bool isOn)
    {
        _isOn = isOn;
        UpdateCheckmark();
    }

    public virtual void OnClick(PointerEvent pointer)
    {
        if (IsInteractable && IsActiveAndEnabled) IsOn = !IsOn;
    }

    protected override void LateUpdate(float seconds)
    {
        base.LateUpdate(seconds);
        UpdateCheckmark();
    }

    private void UpdateCheckmark()
    {
        if (Checkmark != null) Checkmark.IsEnabled = _isOn;
    }
}
