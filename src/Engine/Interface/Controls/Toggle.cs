namespace Engine;

/// <summary>A switch that each tap turns on or off.</summary>
public class Toggle : Selectable, IClickHandler
{
    /// <summary>Seen only while the toggle is on.</summary>
    public Graphic? Checkmark;

    [Saved] private bool _isOn;

    /// <summary>Raised with the new value, whether a finger or code changed it.</summary>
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
        ShowValue();
    }

    public virtual void OnClick(PointerEvent pointer)
    {
        if (IsInteractable && IsActiveAndEnabled) IsOn = !IsOn;
    }

    protected override void LateUpdate(float seconds)
    {
        base.LateUpdate(seconds);
        ShowValue();
    }

    private void ShowValue()
    {
        if (Checkmark != null) Checkmark.IsEnabled = _isOn;
    }
}
