namespace Framework.Core;

/// <summary>
/// Helps with A/B tests of pictures, in which each installation of the game shows one of several versions, and with reports of what was
/// tapped.
/// </summary>
public static partial class CrossPromoUtils
{
    private const string PREFERENCE = "CrossPromoABIdentifier";

    private static double? _identifier; // read at the first use

    /// <summary>
    /// A random number from 0 to 1 that stays the same until the game is uninstalled. It decides which version of a picture this
    /// installation shows.
    /// </summary>
    public static double ABIdentifier => _identifier ??= LoadOrCreateNumber() / (double)int.MaxValue;

    private static int LoadOrCreateNumber()
    {
        if (!Preferences.Has(PREFERENCE)) Preferences.SetInt(PREFERENCE, new Random(Environment.TickCount).Next());
        return Preferences.GetInt(PREFERENCE);
    }

    [WhenGameEnds]
    private static void Reset() => _identifier = null;
}
