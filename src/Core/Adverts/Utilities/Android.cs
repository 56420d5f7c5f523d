namespace Framework.Ads;

/// <summary>Tells which release of Android the device has. Some advert networks need a recent one.</summary>
public static class Android
{
    public static class Version
    {
        /// <summary>The number of the device's release, which can be compared with <see cref="VersionCodes"/>.</summary>
        public static int SDK_INT => Platform.Current.AndroidLevel;
    }

    /// <summary>The numbers of some releases (Android's "API levels").</summary>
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
