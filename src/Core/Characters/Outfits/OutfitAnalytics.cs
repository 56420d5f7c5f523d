using System.Text.RegularExpressions;

namespace Framework.Extensions;

/// <summary>Tells the analytics service, where one runs, which garments are played with.</summary>
internal static partial class OutfitAnalytics
{
    private const int LONGEST_NAME = 40;

    public static void Report(string objectName)
    {
        if (ServicesManager.IsAnalyticsReady) ServicesManager.SendEvent("outfit", new AnalyticsParameter("name", PlainName(objectName)));
    }

    private static string PlainName(string objectName)
    {
        string name = objectName.ToLowerInvariant().Replace("outfit", "").Replace("'", "");
        name = InParentheses().Replace(name, "", count: 1).Replace(' ', '_').Trim('_');
        return name[..Math.Min(name.Length, LONGEST_NAME)];
    }

    [GeneratedRegex(@"\([^)]*\)")]
    private static partial Regex InParentheses();
}
