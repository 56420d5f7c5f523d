namespace Framework.Utility;

/// <summary>
/// The version of Android on which the game runs, under the names that Android itself has for these values. On any other system, the number
/// is -1 and the texts are empty.
/// </summary>
public static class AndroidVersion
{
    /// <summary>The API level, such as those in <see cref="VersionCodes"/>.</summary>
    public static int SDK_INT => Platform.Current.AndroidLevel;

    /// <summary>The API level as a text.</summary>
    public static string SDK => IsAndroid ? $"{SDK_INT}" : "";

    /// <summary>"REL", as on every version that was released.</summary>
    public static string CODENAME => IsAndroid ? "REL" : "";

    /// <summary>The version as the system names it.</summary>
    public static string BASE_OS => IsAndroid ? Platform.Current.SystemVersion : "";

    private static bool IsAndroid => SDK_INT >= 0;

    /// <summary>The API levels of some versions.</summary>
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
