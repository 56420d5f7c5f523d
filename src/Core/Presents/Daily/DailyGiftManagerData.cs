namespace Framework.Core;

/// <summary>The seven daily gifts of one game of the family, and when and where the child is asked to collect them.</summary>
public class DailyGiftManagerData : DataAsset
{
    public const int DAY_COUNT = 7;

    public string bundleId = ""; // of the game
    public DailyGiftMenu? menuPrefab; // the template of the window that offers the gifts

    // The gift of each day.
    public Gift? day1;
    public Gift? day2;
    public Gift? day3;
    public Gift? day4;
    public Gift? day5;
    public Gift? day6;
    public Gift? day7;

    public float primalDelay = 120; // seconds of play until the window opens for the first time since the game was started
    public float secondaryDelay = 3; // seconds of play until it opens again
    public bool triggerInAllRooms; // the window opens in any room; otherwise only in the room of the next gift
    public Room[]? roomsWithGifts = []; // in any order

    /// <summary>The gifts in the order of their days. Each call makes a new list.</summary>
    public Gift?[] dailyGifts => [day1, day2, day3, day4, day5, day6, day7];

    /// <summary>Returns the gift of a day. If it doesn't name its object, this is logged as an error.</summary>
    /// <param name="dayIndex">The day, from 0. Any number before or after the week stands for its first or last day.</param>
    public Gift? GetDailyGift(int dayIndex)
    {
        Gift? gift = FindGift(dayIndex);
        if (gift?.reference is null)
            Debug.LogError($"{GetType().FullName} didn't have a Gift reference associated to a day.", this);
        return gift;
    }

    /// <inheritdoc cref="GetDailyGift(int)"/>
    public Gift? GetDailyGift(int dayIndex, out Sprite? icon)
    {
        Gift? gift = GetDailyGift(dayIndex);
        icon = gift?.icon;
        return gift;
    }

    /// <summary>Finds the gift's object in its room.</summary>
    /// <param name="dayIndex">See <see cref="GetDailyGift(int)"/>.</param>
    /// <returns>Null if that room isn't loaded. This is logged as an error.</returns>
    public DailyGiftBase? GetDailyGiftBase(int dayIndex)
    {
        Gift? gift = FindGift(dayIndex);
        if (gift?.reference?.GameObject?.GetComponent<DailyGiftBase>() is { } found) return found;

        string missing = gift is null ? "Gift" : "Gift reference";
        string where = gift?.reference is null ? "" : " in this scene";
        Debug.LogError($"{GetType().FullName} did not find a {missing} for day {dayIndex}{where}!", this);
        return null;
    }

    /// <returns>The day on which the gift is given, from 0, or -1 if it doesn't belong to this week.</returns>
    public int GetDailyGiftIndex(DailyGiftBase gift) =>
        Array.FindIndex(dailyGifts, day => day?.reference?.GameObject == gift.GameObject);

    private Gift? FindGift(int dayIndex) => dailyGifts[Math.Clamp(dayIndex, 0, DAY_COUNT - 1)];
}
