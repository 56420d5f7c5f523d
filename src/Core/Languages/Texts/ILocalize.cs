namespace LanguageLocalization;

/// <summary>Something that shows a text in the selected language.</summary>
public interface ILocalize
{
    /// <summary>Called when the language has changed. Shows the text in the new one.</summary>
    void OnLocalize();
}
