namespace Framework.Custom;

/// <summary>
/// Remembers a choice on the device when its button is pressed, such as the position of a lever. The choice is kept even if a new world is
/// begun. It is a text, a number or both, each under a key of its own. What has no key is never remembered.
/// </summary>
[Saved]
public class PlayerPrefsSettings : Prop
{
    public string? key; // of the text
    public string? value; // the text that is remembered
    public string? keyInt; // of the number
    public int valueInt; // the number that is remembered
    public int defaultValue; // the number that is read if none was remembered yet
    public bool setOnPointerDown = true; // if false, a press does nothing, and other code calls the methods below
    public bool isString = true; // whether a press remembers the text
    public bool isInt; // whether a press remembers the number

    [NotSaved] public Clickable? clickable; // the button; if this object is a button itself, that one is taken

    protected override void Start()
    {
        clickable = GetComponent<Clickable>() ?? clickable;
        if (setOnPointerDown) WhenPressed(clickable, RememberChoice);
    }

    /// <summary>Remembers a text, which is also the choice of the next presses.</summary>
    public void SetValue(string text)
    {
        value = text;
        if (key is not null) Preferences.SetText(key, text);
    }

    /// <summary>Returns the remembered text, or an empty one if there is none.</summary>
    public string GetValue() => key is null ? "" : Preferences.GetText(key);

    /// <summary>Remembers a number, which is also the choice of the next presses.</summary>
    public void SetValueInt(int number)
    {
        valueInt = number;
        if (keyInt is not null) Preferences.SetInt(keyInt, number);
    }

    /// <summary>Returns the remembered number, or the default one if there is none.</summary>
    public int GetValueInt() => keyInt is null ? defaultValue : Preferences.GetInt(keyInt, defaultValue);

    private void RememberChoice()
    {
        if (isString && key is not null && value is not null) Preferences.SetText(key, value);
        if (isInt && keyInt is not null) Preferences.SetInt(keyInt, valueInt);
    }
}
