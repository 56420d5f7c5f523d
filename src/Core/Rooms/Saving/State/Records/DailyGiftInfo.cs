namespace Framework.Core;

/// <summary>Records which daily gift one game gave last, and on which day.</summary>
public class DailyGiftInfo(string bundleId, int currentIndex, string giftTimer)
{
    public string bundleId = bundleId;
    public int currentIndex = currentIndex; // of the last gift; -1 before the first
    public string giftTimer = giftTimer; // the day of the last gift, as a text

    public DailyGiftInfo() : this("", 0, "") { }
}
