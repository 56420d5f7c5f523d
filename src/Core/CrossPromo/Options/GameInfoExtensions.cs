namespace Framework.Core;

/// <summary>
/// Finds the pictures of a promoted game. The web host can publish several versions of each, to find out which is tapped most.
/// </summary>
public static partial class GameInfoExtensions
{
    // Keys of pictures in a game's description.
    public const string ICON = "game_icon";
    public const string BANNER = "game_banner";
    public const string HORIZONTAL_BANNER = "horizontal_banner_icon";

    /// <summary>Finds the version of a picture that this installation shows.</summary>
    /// <param name="key">The key of the picture's option in the game's description.</param>
    /// <param name="value">The key of the picture on the web host.</param>
    /// <param name="index">The number of the version, from 0.</param>
    /// <param name="multiple">Whether there are other versions.</param>
    /// <returns>False if the game has no such picture.</returns>
    public static bool TryGetAbTexture(this GameInfo gameInfo, string key, out string? value, out int index, out bool multiple)
    {
        value = null;
        index = 0;
        multiple = false;
        if (!gameInfo.TryGetProperty(key, out ABTextureAssetDynamicProperty? versions)) return false;
        ABTextureAssetDynamicProperty.Entry? shown = versions.GetEntry(CrossPromoUtils.ABIdentifier, out int shownIndex);
        if (shown is null) return false;

        value = shown.Value;
        index = shownIndex;
        multiple = versions.Values.Length > 1;
        return true;
    }

    /// <inheritdoc cref="TryGetAbTexture"/>
    public static bool TryGetIcon(this GameInfo gameInfo, out string? value, out int index, out bool multiple) =>
        gameInfo.TryGetAbTexture(ICON, out value, out index, out multiple);

    /// <inheritdoc cref="TryGetAbTexture"/>
    public static bool TryGetGameBanner(this GameInfo gameInfo, out string? value, out int index, out bool multiple) =>
        gameInfo.TryGetAbTexture(BANNER, out value, out index, out multiple);

    /// <inheritdoc cref="TryGetAbTexture"/>
    public static bool TryGetHorizontalBanner(this GameInfo gameInfo, out string? value, out int index, out bool multiple) =>
        gameInfo.TryGetAbTexture(HORIZONTAL_BANNER, out value, out index, out multiple);
}
