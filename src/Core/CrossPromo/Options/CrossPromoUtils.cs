namespace Framework.Core;

public static partial class CrossPromoUtils
{
    private const string KEY = "CrossPromoABIdentifier";

    private static double? _identifier;

    /// <summary>From 0 to 1, the same for as long as the game is installed: it decides which values this install sees.</summary>
    public static double ABIdentifier => _identifier ??= ReadOrDraw() / (double)int.MaxValue;

    private static int ReadOrDraw()
    {
        if (!Preferences.Has(KEY)) Preferences.SetInt(KEY, new Random(Environment.TickCount).Next());
        return Preferences.GetInt(KEY);
    }

    [WhenGameEnds]
    private static void Reset() => _identifier = null;
}
