namespace Framework.Core;

public static partial class GameInfoExtensions
{
    /// <summary>The picture under that key which this install sees.</summary>
    /// <param name="multiple">Other installs may see another.</param>
    public static bool TryGetAbTexture(this GameInfo gameInfo, string key, out string? value, out int index, out bool multiple)
    {
        value = null;
        index = 0;
        multiple = false;
        if (!gameInfo.TryGetProperty(key, out ABTextureAssetDynamicProperty? option)) return false;
        if (option.GetEntry(CrossPromoUtils.ABIdentifier, out int picked) is not { } entry) return false;
        value = entry.Value;
        index = picked;
        multiple = option.Values.Length > 1;
        return true;
    }

    public const string ICON = "game_icon";
    public const string BANNER = "game_banner";

    public static bool TryGetIcon(this GameInfo gameInfo, out string? value, out int index, out bool multiple) =>
        gameInfo.TryGetAbTexture(ICON, out value, out index, out multiple);

    public static bool TryGetGameBanner(this GameInfo gameInfo, out string? value, out int index, out bool multiple) =>
        gameInfo.TryGetAbTexture(BANNER, out value, out index, out multiple);

    public static bool TryGetHorizontalBanner(this GameInfo gameInfo, out string? value, out int index, out bool multiple) =>
        gameInfo.TryGetAbTexture("horizontal_banner_icon", out value, out index, out multiple);
}
