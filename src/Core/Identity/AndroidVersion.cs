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
        public const int Kitkat = 19;
        public const int Lollipop = 21;
        public const int Marshmallow = 23;
        public const int Nougat = 24;
        public const int Oreo = 26;
        public const int Pie = 28;
        public const int Q = 29;
        public const int R = 30;
    }
}
