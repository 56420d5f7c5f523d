using Framework.Extensions;

namespace Core.Tests;

/// <summary>Tests the row of digits of a kitchen timer, which has room for three.</summary>
public class IntToSpritesConverterTests : FrameworkTest
{
    [Theory]
    [InlineData(7, "007")]
    [InlineData(1234, "234")]
    [InlineData(-1, "000")]
    public void It_shows_as_many_digits_as_there_is_room_for(int number, string shown)
    {
        IntToSpritesConverter timer = BuildTimer();
        timer.ShowNumber(number);
        Assert.Equal(shown, ShownDigits(timer));
    }

    [Fact]
    public void It_counts_down_shows_the_0_for_a_second_and_after_a_pause_begins_its_second_anew()
    {
        IntToSpritesConverter timer = BuildTimer();
        int timesFinished = 0;
        timer.CountDownFinished += () => timesFinished++;
        timer.StartCountDown(2);
        WaitSeconds(0.9f);
        Assert.Equal(2, timer.PauseCountDown()); // the seconds that are left

        // From here on, 2 is shown for a second, then 1, and then 0.
        timer.ResumeCountDown();
        WaitSeconds(0.5f);
        Assert.Equal("002", ShownDigits(timer));

        WaitSeconds(2.4f); // 2.9 seconds since the pause
        Assert.Equal("000", ShownDigits(timer));
        Assert.Equal(0, timesFinished);

        WaitSeconds(0.2f); // 3.1 seconds since the pause
        Assert.Equal(1, timesFinished);
    }

    private IntToSpritesConverter BuildTimer() => Build(() =>
    {
        Sprite[] digits = [.. Enumerable.Range(0, 10).Select(_ => Sprite.Create(new Texture2D(8, 8)))];
        SpriteRenderer[] places = [.. Enumerable.Range(0, 3).Select(_ => new GameObject("Place").AddComponent<SpriteRenderer>())];
        return new IntToSpritesConverter(digits, places, places[0].GameObject.AddComponent<Socket>());
    });

    // The places are listed from the right to the left.
    private static string ShownDigits(IntToSpritesConverter timer) => string.Concat(timer.digitalNumberSpriteRenderers.Reverse()
        .Select(place => Array.IndexOf(timer.digitalNumberSprites, place.Sprite)));
}
