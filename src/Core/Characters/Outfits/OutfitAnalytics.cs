using System.Text.RegularExpressions;

namespace Framework.Extensions;

/// <summary>Reports to the analytics service which clothes children put on people. Nothing happens if there is no such service.</summary>
internal static partial class OutfitAnalytics
{
    private const int LONGEST_NAME = 40; // characters

    public static void Report(string objectName)
    {
        if (ServicesManager.IsAnalyticsReady) ServicesManager.SendEvent("outfit", new AnalyticsParameter("name", PlainName(objectName)));
    }

    /// <summary>Makes a name such as "Outfit Red Coat (1)" into "red_coat".</summary>
    private static string PlainName(string objectName)
    {
        string name = objectName.ToLowerInvariant().Replace("outfit", "").Replace("'", "");
        name = InParentheses().Replace(name, "", count: 1).Replace(' ', '_').Trim('_');
        return name[..Math.Min(name.Length, LONGEST_NAME)];
    }

    [GeneratedRegex(@"\([^)]*\)")]
    private static partial Regex InParentheses();
}
