namespace LanguageLocalization;

/// <summary>Whatever shows a translated text.</summary>
public interface ILocalize
{
    /// <summary>Shows it anew, in the selected language.</summary>
    void OnLocalize();
}
