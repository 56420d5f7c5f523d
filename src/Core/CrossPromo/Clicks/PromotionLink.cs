namespace Framework.Core;

/// <summary>
/// Builds the address of a promoted game's web page. The web host publishes a template with placeholders, such as
/// "https://example.com/{TARGET_IDENTIFIER_URL_SAFE}?s={SENDER}".
/// </summary>
internal static class PromotionLink
{
    /// <summary>Finds the template in the first of several documents that has one.</summary>
    /// <param name="key">The key of the template's option.</param>
    /// <param name="documents">The most specific first: what a group says counts more than what the whole configuration says.</param>
    /// <returns>Null if no document has one.</returns>
    public static string? FindTemplate(string key, params ReadOnlySpan<IDynamicProperties?> documents)
    {
        foreach (IDynamicProperties? document in documents)
        {
            if (document is not null && document.TryGetProperty(key, out StringDynamicProperty? template)) return template.Value;
        }
        return null;
    }

    /// <summary>Replaces the placeholders of a template.</summary>
    /// <param name="target">The game whose page it is. Its description can add placeholders.</param>
    /// <param name="sender">The view that showed the game, such as "verticalbanner.element".</param>
    public static string Fill(string template, GameInfo target, string sender)
    {
        var replacer = new SimpleVarReplacer();
        AddIdentifier("APPLICATION_IDENTIFIER", Platform.Current.AppIdentifier);
        AddIdentifier("TARGET_IDENTIFIER", target.BundleIdentifier ?? "");
        replacer.AddEntry("SENDER", sender);
        target.AddDynamicReplacements(replacer);
        return replacer.Replace(template);

        void AddIdentifier(string key, string identifier)
        {
            replacer.AddEntry(key, identifier);
            replacer.AddEntry($"{key}_URL_SAFE", identifier.Replace(".", ""));
        }
    }
}
