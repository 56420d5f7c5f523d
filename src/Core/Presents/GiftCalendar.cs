using System.Globalization;

namespace Framework.Core;

/// <summary>
/// Counts the days since the last gift. Its day is saved as a short date, such as 12/31/2025, in the format of whatever language the device
/// had at the time.
/// </summary>
internal static class GiftCalendar
{
    // A date that is read in the wrong format has its day and month swapped, or belongs to another calendar. Either way, it is at least 27
    // days off. So a day that is further ahead than this was misread. A day that is a little ahead is right: the device's clock was set
    // back.
    private const int MOST_DAYS_AHEAD = 26;

    public static DateTime Today => Time.LocalNow.Date;

    public static string TodayAsText => Today.ToShortDateString();

    /// <summary>Returns how many days ago a saved day was.</summary>
    /// <returns>A negative number if the device's clock was set back since, or null if the text can't be read.</returns>
    public static int? DaysSince(string day) =>
        DaysSince(day, CultureInfo.CurrentCulture) ?? DaysSince(day, CultureInfo.InvariantCulture);

    private static int? DaysSince(string day, CultureInfo culture)
    {
        if (!DateTime.TryParse(day, culture, DateTimeStyles.None, out DateTime date)) return null;
        int days = (Today - date.Date).Days;
        return days >= -MOST_DAYS_AHEAD ? days : null;
    }
}
