namespace Framework.Core;

/// <summary>The address that a click on a promoted app leads to, which the published documents give as a template.</summary>
internal static class PromotionLink
{
    /// <summary>The template of the innermost level that has one.</summary>
    public static string? FindTemplate(string key, params ReadOnlySpan<IDynamicProperties?> levels)
    {
        foreach (IDynamicProperties? level in levels)
        {
            if (level is not null && level.TryGetProperty(key, out StringDynamicProperty? template)) return template.Value;
        }
        return null;
    }

    /// <param name="sender">The place in which the app was shown.</param>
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
