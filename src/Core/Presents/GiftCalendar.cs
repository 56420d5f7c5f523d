using System.Globalization;

namespace Framework.Core;

/// <summary>
/// Counts the days since the last gift. The day of the gift is saved as a short date, such as 12/31/2025, in the format of whatever
/// language the device had at the time.
/// </summary>
internal static class GiftCalendar
{
    // A date may be read with its day and month swapped, which moves it by 27 days or more: 3 February becomes 2 March. So a day that is
    // further ahead than this was misread. A day that is a little ahead is right: the device's clock was set back. A day that is misread
    // into the past isn't noticed. The next gift then comes a little early.
    private const int MAX_DAYS_AHEAD = 26;

    public static DateTime Today => Time.LocalNow.Date;

    public static string TodayAsText => Today.ToShortDateString();

    /// <summary>
    /// Returns how many days ago a saved day was. The text is read in the format of the present language or, if that fails, as month, day
    /// and year.
    /// </summary>
    /// <returns>A negative number if the device's clock was set back since, or null if the text can't be read.</returns>
    public static int? DaysSince(string day) =>
        DaysSince(day, CultureInfo.CurrentCulture) ?? DaysSince(day, CultureInfo.InvariantCulture);

    private static int? DaysSince(string day, CultureInfo culture)
    {
        if (!DateTime.TryParse(day, culture, DateTimeStyles.None, out DateTime date)) return null;
        int days = (Today - date.Date).Days;
        return days >= -MAX_DAYS_AHEAD ? days : null;
    }
}
