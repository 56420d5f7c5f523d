namespace Framework.Core;

/// <summary>Records which daily gift one game gave last, and on which day. The names of the fields are part of the save format.</summary>
public class DailyGiftInfo(string bundleId, int currentIndex, string giftTimer)
{
    public string bundleId = bundleId; // the identifier of the game
    public int currentIndex = currentIndex; // the number of the last gift, from 0 up; -1 before the first
    public string giftTimer = giftTimer; // the day of the last gift, as GiftCalendar.TodayAsText writes it; empty before the first

    // For reading a file, whose values replace these.
    public DailyGiftInfo() : this("", 0, "") { }
}
