namespace Content;

/// <summary>
/// The switches and lists of the developer page that have to do with the other games of the family, and with services on the internet.
/// </summary>
internal static class FamilySwitches
{
    public static readonly DeveloperSwitch Internet = new(
        "Internet",
        IsOn: device => device.Reachability != Reachability.None,
        Turn: (device, on) => device.Reachability = on ? Reachability.Local : Reachability.None);

    /// <summary>Whether the other games reach the files of the game at home, which is the "core app".</summary>
    public static readonly DeveloperSwitch CoreAppFiles = new(
        "Files of the core app",
        IsOn: _ => FileServiceSwitch.IsOn(App.HOME),
        Turn: (_, on) => FileServiceSwitch.Turn(App.HOME, on));

    /// <summary>Whether the game believes that it runs on an Android tablet. Elsewhere, it can't know which apps are installed.</summary>
    public static readonly DeveloperSwitch Tablet = new(
        "Tablet, which knows other apps",
        IsOn: device => device.Kind == PlatformKind.Android,
        Turn: (device, on) => device.Kind = on ? PlatformKind.Android : PlatformKind.Other);

    // The game asks for the analytics service only when it starts.
    public static readonly DeveloperSwitch Analytics = new(
        "Analytics, from the next start on",
        IsOn: device => device.Analytics.Status == AnalyticsStatus.Available,
        Turn: (device, on) => device.Analytics.Status = on ? AnalyticsStatus.Available : AnalyticsStatus.Unavailable,
        IsKept: true);

    /// <summary>Whether the service says at all if it is available. The text continues that of the switch above.</summary>
    public static readonly DeveloperSwitch AnalyticsAnswer = new(
        "… which answer at all",
        IsOn: device => device.Analytics.CheckCompletes,
        Turn: (device, on) => device.Analytics.CheckCompletes = on,
        IsKept: true);

    public static readonly DeveloperSwitch Reviews = new(
        "Ratings in the store",
        IsOn: device => device.Reviews.Error == ReviewError.None,
        Turn: (device, on) => device.Reviews.Error = on ? ReviewError.None : ReviewError.NotAvailable);

    /// <summary>The banner at the lower edge of the main menu, in which pictures of other games take turns.</summary>
    public static readonly DeveloperSwitch WideBanner = new(
        "Wide banner",
        IsOn: _ => CrossPromoSystem.Instance.HorizontalBannerSystem!.Show,
        Turn: (_, on) => CrossPromoSystem.Instance.HorizontalBannerSystem!.Show = on);

    /// <summary>The picture in the left corner of the main menu. A tap on it opens a carousel: pages about other games.</summary>
    public static readonly DeveloperSwitch Carousel = new(
        "Corner that leads to pages",
        IsOn: _ => CrossPromoSystem.Instance.CarouselBannerSystem!.Show,
        Turn: (_, on) => CrossPromoSystem.Instance.CarouselBannerSystem!.Show = on);

    public static readonly DeveloperList Pages = new("Pages opened", (device, add) => device.PageOpened += page => add($"{page}"));

    public static readonly DeveloperList Events = new("Events sent", (device, add) => device.Analytics.Sent += add);

    /// <summary>
    /// Makes a switch that pretends that a game of the family is installed. Only games that really are can then be opened.
    /// </summary>
    public static DeveloperSwitch Installed(GamesData.MinimalGameData game) => new(
        $"{game.name} installed",
        IsOn: device => device.InstalledApps?.Contains(game.identifier) == true,
        Turn: (device, on) => device.InstalledApps = on
            ? [.. device.InstalledApps ?? [], game.identifier]
            : [.. (device.InstalledApps ?? []).Where(app => app != game.identifier)],
        IsKept: true);
}
