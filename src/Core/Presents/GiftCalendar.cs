using System.Globalization;

namespace Framework.Core;

/// <summary>Reads the day of the last gift, which is stored as the short date of whatever language the device had then.</summary>
internal static class GiftCalendar
{
    // Read with day and month swapped, or in another calendar, a day lies at least 27 days off.
    private const int FURTHEST_AHEAD = 26;

    public static DateTime Today => Time.LocalNow.Date;

    public static string TodayAsText => Today.ToShortDateString();

    /// <summary>Negative after the clock was set back; none if the text cannot be that day.</summary>
    public static int? DaysSince(string day) =>
        DaysSince(day, CultureInfo.CurrentCulture) ?? DaysSince(day, CultureInfo.InvariantCulture);

    private static int? DaysSince(string day, CultureInfo culture)
    {
        if (!DateTime.TryParse(day, culture, DateTimeStyles.None, out DateTime date)) return null;
        int days = (Today - date.Date).Days;
        return days >= -FURTHEST_AHEAD ? days : null;
    }
}
