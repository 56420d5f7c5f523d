using Framework.Custom;

namespace Core.Tests;

/// <summary>Tests the shop that sells other goods each day. It has four sets of goods.</summary>
public class DailySkinChangerTests : SocketTest
{
    private const int SET_COUNT = 4;
    private const int NONE = -1; // no set is chosen, so that the date decides

    [Theory]
    [InlineData(NONE, NONE)]
    [InlineData(1, 1)]
    [InlineData(7, SET_COUNT - 1)] // there is no set 7, so the last one counts
    public void It_shows_the_set_of_the_day_or_the_one_that_is_chosen_for_all_days(int chosen, int expectedChoice)
    {
        DailySkinChanger shop = Build(() =>
        {
            DailySkinChanger built = new GameObject("Shop").AddComponent<DailySkinChanger>();
            built.sets = [.. Enumerable.Range(0, SET_COUNT).Select(day => new GameObject($"Day {day}", built.Transform).Transform)];
            built.overideSet = chosen;
            return built;
        });

        int setOfTheDay = Time.LocalNow.DayOfYear % SET_COUNT;
        Assert.Equal(expectedChoice, shop.overideSet);
        Assert.Equal(setOfTheDay, shop.currentSetIndex);

        int shown = expectedChoice == NONE ? setOfTheDay : expectedChoice;
        Assert.All(shop.sets.Index(), set =>
        {
            bool isShown = set.Index == shown;
            Assert.Equal(isShown, set.Item.GameObject.IsActiveSelf);
            Assert.Equal(isShown, set.Item.LocalY == 0); // the other sets are above the room
        });
    }
}
