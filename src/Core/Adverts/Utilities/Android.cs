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
        public const int Kitkat = 19, Lollipop = 21, Marshmallow = 23, Nougat = 24, Oreo = 26, Pie = 28, Q = 29, R = 30;
    }
}
