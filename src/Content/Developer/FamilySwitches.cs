namespace Content;

/// <summary>
/// The switches and lists of the developer page that have to do with the other games of the family, and with services on the internet.
/// </summary>
internal static class FamilySwitches
{
    public static readonly DeveloperSwitch Internet = new(
        "Internet", device => device.Reachability != Reachability.None,
        (device, on) => device.Reachability = on ? Reachability.Local : Reachability.None);

    public static readonly DeveloperSwitch CoreAppFiles = new(
        "Files of the core app", _ => FileServiceSwitch.IsOn(App.HOME), (_, on) => FileServiceSwitch.Turn(App.HOME, on));

    public static readonly DeveloperSwitch Tablet = new(
        "Tablet, which knows other apps", device => device.Kind == PlatformKind.Android,
        (device, on) => device.Kind = on ? PlatformKind.Android : PlatformKind.Other);

    public static readonly DeveloperSwitch Analytics = new(
        "Analytics, from the next start on", device => device.Analytics.Status == AnalyticsStatus.Available,
        (device, on) => device.Analytics.Status = on ? AnalyticsStatus.Available : AnalyticsStatus.Unavailable, IsKept: true);

    public static readonly DeveloperSwitch AnalyticsAnswer = new(
        "… which answer at all", device => device.Analytics.CheckCompletes,
        (device, on) => device.Analytics.CheckCompletes = on, IsKept: true);

    public static readonly DeveloperSwitch Reviews = new(
        "Ratings in the store", device => device.Reviews.Error == ReviewError.None,
        (device, on) => device.Reviews.Error = on ? ReviewError.None : ReviewError.NotAvailable);

    public static readonly DeveloperSwitch WideBanner = new(
        "Wide banner", _ => CrossPromoSystem.Instance.HorizontalBannerSystem!.Show,
        (_, on) => CrossPromoSystem.Instance.HorizontalBannerSystem!.Show = on);

    public static readonly DeveloperSwitch Carousel = new(
        "Corner that leads to pages", _ => CrossPromoSystem.Instance.CarouselBannerSystem!.Show,
        (_, on) => CrossPromoSystem.Instance.CarouselBannerSystem!.Show = on);

    public static readonly DeveloperList Pages = new("Pages opened", (device, add) => device.PageOpened += page => add($"{page}"));

    public static readonly DeveloperList Events = new("Events sent", (device, add) => device.Analytics.Sent += add);

    /// <summary>
    /// Makes a switch that pretends that a game of the family is installed. Only games that really have a program can then be opened.
    /// </summary>
    public static DeveloperSwitch Installed(GamesData.MinimalGameData game) => new(
        $"{game.name} installed", device => device.InstalledApps?.Contains(game.identifier) == true,
        (device, on) => device.InstalledApps = on
            ? [.. device.InstalledApps ?? [], game.identifier]
            : [.. (device.InstalledApps ?? []).Where(app => app != game.identifier)],
        IsKept: true);
}
