using Framework.Custom;

namespace Core.Tests;

/// <summary>Tests the shop that sells other goods each day. It has four sets of goods.</summary>
public class DailySkinChangerTests : SocketTest
{
    [Theory]
    [InlineData(-1, -1)] // none is chosen
    [InlineData(1, 1)]
    [InlineData(7, 3)] // there is no set 7, so the last one counts
    public void It_shows_the_set_of_the_day_or_the_one_that_is_chosen_for_all_days(int chosen, int kept)
    {
        const int SET_COUNT = 4;
        DailySkinChanger shop = Build(() =>
        {
            DailySkinChanger built = new GameObject("Shop").AddComponent<DailySkinChanger>();
            built.sets = [.. Enumerable.Range(0, SET_COUNT).Select(day => new GameObject($"Day {day}", built.Transform).Transform)];
            built.overideSet = chosen;
            return built;
        });

        Assert.Equal((kept, Time.LocalNow.DayOfYear % SET_COUNT), (shop.overideSet, shop.currentSetIndex));
        int shown = kept < 0 ? shop.currentSetIndex : kept;
        Assert.All(shop.sets.Index(), set =>
        {
            bool isShown = set.Index == shown;
            Assert.Equal((isShown, isShown), (set.Item.GameObject.IsActiveSelf, set.Item.LocalY == 0));
        });
    }
}
