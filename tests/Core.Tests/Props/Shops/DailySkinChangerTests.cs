using Framework.Custom;

namespace Core.Tests;

public class DailySkinChangerTests : SocketTest
{
    [Theory]
    [InlineData(-1, -1)]
    [InlineData(1, 1)]
    [InlineData(7, 3)]
    public void It_shows_the_set_of_the_day_or_the_one_that_is_chosen_for_all_days(int chosen, int kept)
    {
        DailySkinChanger stall = Build(() =>
        {
            DailySkinChanger it = new GameObject("Stall").AddComponent<DailySkinChanger>();
            it.sets = [.. Enumerable.Range(0, 4).Select(day => new GameObject($"Day {day}", it.Transform).Transform)];
            it.overideSet = chosen;
            return it;
        });

        Assert.Equal((kept, Time.LocalNow.DayOfYear % 4), (stall.overideSet, stall.currentSetIndex));
        int shown = kept < 0 ? stall.currentSetIndex : kept;
        Assert.All(stall.sets.Index(), set =>
            Assert.Equal((set.Index == shown, set.Index == shown), (set.Item.GameObject.IsActiveSelf, set.Item.LocalY == 0)));
    }
}
