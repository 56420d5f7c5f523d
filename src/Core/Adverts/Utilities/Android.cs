namespace Framework.Ads;

/// <summary>The tablet's system, by the names that it has for itself.</summary>
public static class Android
{
    public static class Version
    {
        public static int SDK_INT => Platform.Current.AndroidLevel;
    }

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
