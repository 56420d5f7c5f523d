namespace Framework.Core;

/// <summary>How far one app's daily gifts have come, and the day of the last.</summary>
public class DailyGiftInfo(string bundleId, int currentIndex, string giftTimer)
{
    public string bundleId = bundleId;
    public int currentIndex = currentIndex;
    public string giftTimer = giftTimer;

    public DailyGiftInfo() : this("", 0, "") { }
}
