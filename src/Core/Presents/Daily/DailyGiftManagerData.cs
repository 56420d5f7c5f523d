namespace Framework.Core;

/// <summary>The seven daily gifts, and when and where they are offered.</summary>
public class DailyGiftManagerData : DataAsset
{
    public const int DAY_COUNT = 7;

    public string bundleId = ""; // of the app that gives them
    public DailyGiftMenu? menuPrefab;
    public Gift? day1;
    public Gift? day2;
    public Gift? day3;
    public Gift? day4;
    public Gift? day5;
    public Gift? day6;
    public Gift? day7;
    public float primalDelay = 120; // seconds of play before the first popup of a run
    public float secondaryDelay = 3; // and before each later one
    public bool triggerInAllRooms; // off: only where the next gift waits
    public Room[]? roomsWithGifts = [];

    public Gift?[] dailyGifts => [day1, day2, day3, day4, day5, day6, day7];

    /// <param name="dayIndex">From 0; one outside the week is its nearest day.</param>
    public Gift? GetDailyGift(int dayIndex)
    {
        Gift? gift = RecordOf(dayIndex);
        if (gift?.reference is null)
            Debug.LogError($"{GetType().FullName} didn't have a Gift reference associated to a day.", this);
        return gift;
    }

    public Gift? GetDailyGift(int dayIndex, out Sprite? icon)
    {
        Gift? gift = GetDailyGift(dayIndex);
        icon = gift?.icon;
        return gift;
    }

    /// <summary>The day's gift in its room; none, and an error, unless that room is loaded.</summary>
    public DailyGiftBase? GetDailyGiftBase(int dayIndex)
    {
        Gift? record = RecordOf(dayIndex);
        if (record?.reference?.GameObject?.GetComponent<DailyGiftBase>() is { } gift) return gift;

        string missing = record is null ? "Gift" : "Gift reference";
        string where = record?.reference is null ? "" : " in this scene";
        Debug.LogError($"{GetType().FullName} did not find a {missing} for day {dayIndex}{where}!", this);
        return null;
    }

    /// <summary>The gift's day from 0, or −1 if it is that of none.</summary>
    public int GetDailyGiftIndex(DailyGiftBase gift) =>
        Array.FindIndex(dailyGifts, record => record?.reference?.GameObject == gift.GameObject);

    private Gift? RecordOf(int dayIndex) => dailyGifts[Math.Clamp(dayIndex, 0, DAY_COUNT - 1)];
}
