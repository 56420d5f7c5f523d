namespace Framework.Utility;

/// <summary>The version of Android on which the game runs. On any other system, the number is -1 and the texts are empty.</summary>
public static class AndroidVersion
{
    /// <summary>The number by which programs know the version, such as those in <see cref="VersionCodes"/>.</summary>
    public static int SDK_INT => Platform.Current.AndroidLevel;

    public static string SDK => IsAndroid ? $"{SDK_INT}" : "";

    /// <summary>"REL", as on every version that was released.</summary>
    public static string CODENAME => IsAndroid ? "REL" : "";

    public static string BASE_OS => IsAndroid ? Platform.Current.SystemVersion : "";

    private static bool IsAndroid => SDK_INT >= 0;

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
