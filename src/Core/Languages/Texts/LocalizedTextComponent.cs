namespace LanguageLocalization.Core;

/// <summary>
/// Shows a text in the selected language, and changes it when the language does. Each subclass writes into another kind of component.
/// </summary>
public abstract class LocalizedTextComponent<T> : Behaviour, ILocalize where T : Component
{
    public T Text = null!; // the component that shows the text
    public bool InLine; // whether the text is shown in one line, without its line breaks
    public LocalizedTextException? format; // another size or place in some languages
    [Saved] private string? _key;

    /// <summary>The key of the text in <see cref="Localization"/>. Setting it shows that text.</summary>
    public string? Key
    {
        get => _key;
        set
        {
            _key = value;
            OnLocalize();
        }
    }

    protected override void WhenCreated() => format = GetComponent<LocalizedTextException>() ?? format;

    protected override void WhenEnabled()
    {
        if (Localization.Instance is { } settings) settings.AddOnLocalizeEvent(this); // also shows the text now
        else OnLocalize();
    }

    /// <summary>Unsubscribes only now, and not when the text is hidden: a hidden text follows the language too.</summary>
    protected override void WhenDestroyed()
    {
        if (Localization.HasInstance) Localization.Instance!.RemoveOnLocalizeEvent(this);
    }

    /// <summary>Shows the text in the selected language.</summary>
    public virtual void OnLocalize() => SetText(Text, Localization.Get(_key));

    /// <summary>Writes a text into the component that shows it.</summary>
    protected abstract void SetText(T component, string value);

    /// <summary>Returns whether there is a component to write into, and logs a warning if not.</summary>
    protected bool CheckComponent(T component)
    {
        if (component == null) Debug.LogWarning($"Missing {typeof(T).Name} component for {this}");
        return component != null;
    }

    /// <summary>Removes the line breaks from a text if <see cref="InLine"/> is set.</summary>
    protected string ApplyInLine(string value)
    {
        if (!InLine) return value;

        // In a language that is read from right to left, the first line belongs to the right end.
        string[] lines = value.Split('\n');
        return string.Join(' ', DisplayOrder.ReadsFromTheRight(value) ? Enumerable.Reverse(lines) : lines);
    }
}
