namespace Framework.Utility;

/// <summary>The release of Android that the game runs on; -1 and empty texts anywhere else.</summary>
public static class AndroidVersion
{
    public static int SDK_INT => Platform.Current.AndroidLevel;

    public static string SDK => IsAndroid ? $"{SDK_INT}" : "";

    /// <summary>"REL" on every finished release.</summary>
    public static string CODENAME => IsAndroid ? "REL" : "";

    public static string BASE_OS => IsAndroid ? Platform.Current.SystemVersion : "";

    private static bool IsAndroid => SDK_INT >= 0;

    /// <summary>The values of <see cref="SDK_INT"/>.</summary>
    public static class VersionCodes
    {
        public const int Kitkat = 19, Lollipop = 21, Marshmallow = 23, Nougat = 24, Oreo = 26, Pie = 28, Q = 29, R = 30;
    }
}
