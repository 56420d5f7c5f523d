namespace LanguageLocalization.Core;

/// <summary>Keeps a text showing the translation of a key, also while it is switched off.</summary>
public abstract class LocalizedTextComponent<T> : Behaviour, ILocalize where T : Component
{
    public T Text = null!;
    public bool InLine; // line breaks become blanks
    public LocalizedTextException? format;
    [Saved] private string? _key;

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
        if (Localization.Instance is { } settings) settings.AddOnLocalizeEvent(this);
        else OnLocalize();
    }

    protected override void WhenDestroyed()
    {
        if (Localization.HasInstance) Localization.Instance!.RemoveOnLocalizeEvent(this);
    }

    public virtual void OnLocalize() => SetText(Text, Localization.Get(_key));

    protected abstract void SetText(T component, string value);

    /// <summary>Whether there is a text to write to; a warning if not.</summary>
    protected bool IsThere(T component)
    {
        if (component == null) Debug.LogWarning($"Missing {typeof(T).Name} component for {this}");
        return component != null;
    }

    /// <summary>The translation as <see cref="InLine"/> wants it.</summary>
    protected string Lined(string value)
    {
        if (!InLine) return value;
        // Lines in display order: on one line, the first of them belongs at the right end.
        string[] lines = value.Split('\n');
        return string.Join(' ', DisplayOrder.ReadsFromTheRight(value) ? Enumerable.Reverse(lines) : lines);
    }
}
