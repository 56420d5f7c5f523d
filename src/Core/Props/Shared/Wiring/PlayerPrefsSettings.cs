namespace Framework.Custom;

/// <summary>A choice that the device remembers, whatever becomes of the room. Wiring reads it.</summary>
[Saved]
public class PlayerPrefsSettings : Prop
{
    public string? key;
    public string? value;
    public string? keyInt;
    public int valueInt;
    public int defaultValue;
    public bool setOnPointerDown = true;
    public bool isString = true;
    public bool isInt;

    [NotSaved] public Clickable? clickable; // by default its own

    protected override void Start()
    {
        clickable = GetComponent<Clickable>() ?? clickable;
        if (setOnPointerDown) WhenPressed(clickable, WriteDown);
    }

    public void SetValue(string text)
    {
        value = text;
        if (key is not null) Preferences.SetText(key, text);
    }

    /// <summary>Empty if none was ever written.</summary>
    public string GetValue() => key is null ? "" : Preferences.GetText(key);

    public void SetValueInt(int number)
    {
        valueInt = number;
        if (keyInt is not null) Preferences.SetInt(keyInt, number);
    }

    public int GetValueInt() => keyInt is null ? defaultValue : Preferences.GetInt(keyInt, defaultValue);

    private void WriteDown()
    {
        if (isString && key is not null && value is not null) Preferences.SetText(key, value);
        if (isInt && keyInt is not null) Preferences.SetInt(keyInt, valueInt);
    }
}
